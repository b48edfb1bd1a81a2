#pragma once
#include "game/Game.h"

class UIBasicItem;

// Turns through what a shop's briefcase may hold: each item moves one place on, and the first comes back as a new one.
class UIItemWheel : public Component {
public:
    struct StateData {
        Vector2 anchoredPosition;
        Vector3 localScale;
        float alpha = 0;
    };

    List<Ref<UIBasicItem>> itemSlots;
    float pauseTime = 1.5f, animationTime = 0.5f;
    List<StateData> _states;
    List<std::string> _items;
    int _nextIdx = 0;

    void Init(const List<std::string>& items);

    void OnFrame() override;

private:
    void ShowNext(UIBasicItem& slot);
    void Turn();

    float untilTurn_ = 0;
};
