#pragma once
#include "game/Game.h"

class UIItemInfo;
struct ChestItem;

class UICarousellSlotItem : public Component {
public:
    Ref<CanvasGroup> _backLight, _pingPongGlow;
    Ref<UIRect> _rect;

    Ptr<CanvasGroup> BackLight() const { return _backLight; }
    Ptr<CanvasGroup> PingPongGlow() const { return _pingPongGlow; }
    Ptr<UIRect> Rect() const { return _rect; }
};

class UICarousell : public Component {
public:
    Ref<UICarousellSlotItem> _slot;
    Ref<UIRect> _slotHolder;
    Ref<CanvasGroup> _spinContainer, _rewardContainer;
    Ref<GridLayout> _rewardParent;
    Ref<UIRect> _backGlow;
    std::string _chestId;
    Ref<UIItemInfo> _rewardItem;
    float _spinTime = 0, _scaleUpItemTime = 0, _hideContainerTime = 0;  // seconds
    int _finalSlot = 0;
    List<Curve> _speedCurves;
    bool _hide1Amount = false;

    List<Ref<UICarousellSlotItem>> _slots;
    List<Shared<ChestItem>> _rewards;
    List<Ref<UIItemInfo>> _instantiatedRewards;
    bool _isMoving = false;
    float _parentWidth = 0;
    bool _hideCarousellWhenDone = false;
    List<Ref<UICarousellSlotItem>> _seenSlots;
    float _rectLossySize = 0;

    void Init(const List<Shared<ChestItem>>& rewards, bool checkForLootboxes);
    float TotalShowTime() const;
    void OnDisabled() override;
    void OnFrame() override;
    void ShowRewards();
    void CheckForLootbox(const Shared<ChestItem>& item);
    void RecheckLootboxes();
    void InitSlotData(Ptr<UIItemInfo> slot, const std::string& itemId, int amount, int level);
    void DoMovement();
    void OnStoppedMoving();
    void ResetAll();
    void JustClear();
    void FakeInit();
};
