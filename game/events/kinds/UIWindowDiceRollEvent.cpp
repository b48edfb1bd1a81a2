#include "game/events/kinds/UIWindowDiceRollEvent.h"

FIELDS(UIWindowDiceRollEvent_DiceRollEventMetaBonus, active, startedAt, cards)
FIELDS(UIWindowDiceRollEvent_DiceRollEventMeta, currentPosition, bonus, totalCards, rolls)
FIELDS(UIWindowDiceRollEvent_DiceRollResponse, meta, value, item, bonusItem)
FIELDS(UIWindowDiceRollEvent, BASE(UIWindow))
OPERATIONS(UIWindowDiceRollEvent, RemoveBonusGameFromData)
FIELDS(UIDiceRollEventView, BASE(UIView), Placeholders, _bonusGameTemplate, _doublePrizeTemplate, _freeSpinsTemplate,
       _prizeTemplate, MiniGame, rollButton, extraRollButton, rollPrice, rollFree, _goldRollPrice, _endTime,
       GoldenOverlay, GridColorBase, GridColorNormal, GridColorGolden, DiceMeshes, DiceMatNormal, DiceMatGolden,
       SpecialWeaponImage, holderArmorCard, holderNotArmorCard, _itemIcon, _itemName, middleText, IntroAnimator,
       ClickBlocker, DefaultDice, RollingDice, rollingDiceAnimator, wrapper)
OPERATIONS(UIDiceRollEventView, OnRoll, OnGoldenRoll, OnRollEnded, SetRollBtn, CheckForRollLimits, OnShowAnimations,
           OnIntroFinished, ShowInfo, OnDoTheMagic, HandleExternalInput, SetGraphics, OnClickedOnSpecialWeaponInfo,
           DoRollAnimation, ResumeGame, DiceRollTest, DefaultDiceTest, TestBonusGame)

void UIWindowDiceRollEvent::Init(const Shared<EventDataModels_Event>& data) { UNBUILT; }
void UIWindowDiceRollEvent::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowDiceRollEvent::RemoveBonusGameFromData() { UNBUILT; }

int UIDiceRollEventView::RollPrice() const { return UNBUILT; }
int UIDiceRollEventView::DoubleRollPrice() const { return UNBUILT; }
void UIDiceRollEventView::Init(const Shared<EventDataModels_Event>& data, bool withAnimations) { UNBUILT; }
void UIDiceRollEventView::OnRoll() { UNBUILT; }
void UIDiceRollEventView::OnGoldenRoll() { UNBUILT; }
void UIDiceRollEventView::RollResponse(const HandledNetworkResponse& response) { UNBUILT; }
Routine UIDiceRollEventView::OnRollRoutine(int rolledNumber, int oldPosition) {
    UNBUILT;
    co_return;
}
void UIDiceRollEventView::OnRollEnded() { UNBUILT; }
void UIDiceRollEventView::SetRollBtn() { UNBUILT; }
void UIDiceRollEventView::CheckForRollLimits() { UNBUILT; }
void UIDiceRollEventView::UpdateMetadata(bool isActive, const Shared<DiceRollEventData_BonusCard>& newCard) { UNBUILT; }
void UIDiceRollEventView::Refresh(const Json& json, bool ignoreRefresh) { UNBUILT; }
Routine UIDiceRollEventView::BonusCasinoGame() {
    UNBUILT;
    co_return;
}
void UIDiceRollEventView::OnShowAnimations() { UNBUILT; }
void UIDiceRollEventView::OnIntroFinished() { UNBUILT; }
void UIDiceRollEventView::ShowInfo() { UNBUILT; }
void UIDiceRollEventView::OnDoTheMagic() { UNBUILT; }
void UIDiceRollEventView::HandleExternalInput(int receivedKeyCode) { UNBUILT; }
void UIDiceRollEventView::TypeSomething(const std::string& text, float speed) { UNBUILT; }
void UIDiceRollEventView::SetGraphics(bool isGolden) { UNBUILT; }
void UIDiceRollEventView::OnClickedOnSpecialWeaponInfo() { UNBUILT; }
void UIDiceRollEventView::DoRollAnimation() { UNBUILT; }
void UIDiceRollEventView::ResumeGame() { UNBUILT; }
void UIDiceRollEventView::DiceRollTest() { UNBUILT; }
void UIDiceRollEventView::DefaultDiceTest() { UNBUILT; }
void UIDiceRollEventView::TestBonusGame() { UNBUILT; }
void UIDiceRollEventView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
