#include "game/shop/UICarousell.h"

FIELDS(UICarousellSlotItem, _backLight, _pingPongGlow, _rect)
FIELDS(UICarousell, _slot, _slotHolder, _spinContainer, _rewardContainer, _rewardParent, _backGlow, _chestId,
       _rewardItem, _spinTime, _scaleUpItemTime, _hideContainerTime, _finalSlot, _speedCurves, _hide1Amount)
OPERATIONS(UICarousell, ShowRewards, OnStoppedMoving)

void UICarousell::Init(const List<Shared<ChestItem>>& rewards, bool checkForLootboxes) { UNBUILT; }
float UICarousell::TotalShowTime() const { return UNBUILT; }
void UICarousell::OnDisabled() { UNBUILT; }
void UICarousell::OnFrame() { UNBUILT; }
void UICarousell::ShowRewards() { UNBUILT; }
void UICarousell::CheckForLootbox(const Shared<ChestItem>& item) { UNBUILT; }
void UICarousell::RecheckLootboxes() { UNBUILT; }
void UICarousell::InitSlotData(Ptr<UIItemInfo> slot, const std::string& itemId, int amount, int level) { UNBUILT; }
void UICarousell::DoMovement() { UNBUILT; }
void UICarousell::OnStoppedMoving() { UNBUILT; }
void UICarousell::ResetAll() { UNBUILT; }
void UICarousell::JustClear() { UNBUILT; }
void UICarousell::FakeInit() { UNBUILT; }
