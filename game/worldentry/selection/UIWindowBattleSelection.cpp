#include "game/worldentry/selection/UIWindowBattleSelection.h"

#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowBattleSelection, BASE(UIWindow))
FIELDS(UISearchProcessBackground, rect, target, defaultOffset, activeOffset, background, objTip, txtSearchProcess)
FIELDS(UIViewBattleSelection, BASE(UIView), searchBackground, objectsToHideDuringMatchmaking, tabs, rectTabs,
       rectContents, fadeGroup)
OPERATIONS(UIViewBattleSelection, OpenTabContent, OnBtnCloseClicked, OnShowComingSoon, AddCoins, AddShield, OnGoHome)

void UISearchProcessBackground::SetState(bool state, const std::string& searchText) { UNBUILT; }
void UISearchProcessBackground::BackgroundAnimation() { UNBUILT; }

void UIViewBattleSelection::OpenTabContent(int index) { UNBUILT; }
void UIViewBattleSelection::OnBtnCloseClicked() { UNBUILT; }
void UIViewBattleSelection::OnShowComingSoon() { UNBUILT; }
void UIViewBattleSelection::AddCoins() { UNBUILT; }
void UIViewBattleSelection::AddShield() { UNBUILT; }
void UIViewBattleSelection::OnGoHome() { UNBUILT; }
void UIViewBattleSelection::OnLoadingDoneGoHome() { UNBUILT; }
void UIViewBattleSelection::DoShow(float duration) { UNBUILT; }
void UIViewBattleSelection::DoHide(float duration, std::function<void()> onComplete) { UNBUILT; }
void UIViewBattleSelection::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
void UIViewBattleSelection::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
