#pragma once
#include <deque>

#include "game/Game.h"

// Turns through what a shop's briefcase may hold.
class UIItemWheel : public Component {
public:
    struct StateData {
        Vector2 anchoredPosition;
        Vector3 localScale;
        float alpha = 0;
    };

    List<Ref<UIRect>> itemSlots;
    float pauseTime = 1, animationTime = 0.5f;
    List<StateData> _states;
    List<std::string> _items;
    std::deque<Ref<UIRect>> _slots;
    int _nextIdx = 0, _midIdx = 0;

    void Init(const List<std::string>& items);
    void InitItem(Ptr<UIRect> slot, const std::string& id);

    void OnEnabled() override;
    void OnDisabled() override;
};
