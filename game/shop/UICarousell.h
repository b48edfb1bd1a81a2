#pragma once
#include "game/Game.h"

class UIItemInfo;
struct ChestItem;

class UICarousellSlotItem : public Component {
public:
    Ref<UIItemInfo> item;
    Ref<CanvasGroup> _backLight;  // while it passes the middle

    bool wasSeen = false;
};

// Prizes that run past a light, and stop at one that was won; then at the next one.
class UICarousell : public Component {
public:
    Ref<UICarousellSlotItem> _slot;
    Ref<SceneObject> _slotHolder, _backGlow;
    Ref<CanvasGroup> _spinContainer;
    float _spinTime = 2, _scaleUpItemTime = 0.5f, _hideContainerTime = 0.2f;  // seconds
    int _finalSlot = 14;                                                      // what was won stands there

    List<Ref<UICarousellSlotItem>> _slots;
    List<Shared<ChestItem>> _rewards;  // those that it hasn't shown yet

    void Init(const List<Shared<ChestItem>>& rewards, std::function<void(const Shared<ChestItem>&)> onShown);
    void ShowRewards();  // all that are left, at once

    static void CheckForLootbox(const Shared<ChestItem>& reward, std::function<void()> onOpened);

    void OnFrame() override;

private:
    Routine Spin();
    void CreateSlots(ChestItem& reward);
    void DoMovement();
    void Give();

    std::function<void(const Shared<ChestItem>&)> onShown_;
    Routine spinning_;
};
