/*
 * Lists the family's requests for help that the player can answer, and answers all requests with
 * one button. Opening the window and refreshing it both end in Init, which throws the old rows
 * away and builds new ones from Player::Family().
 */
#include "game/alliance/UIPopupFamilyHelp.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRows.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIPopupFamilyHelp, BASE(UIWindow))
FIELDS(UIFamilyHelpView, BASE(UIView), itemTemplate, itemHolder, holderNothing, holderSomething, helpButton)
OPERATIONS(UIFamilyHelpView, OnHelp)

void UIPopupFamilyHelp::Open() {
    UIWindow::Open();
    RefreshForChanges();
}
void UIPopupFamilyHelp::RefreshForChanges() {
    if (auto shown = ViewInstance<UIFamilyHelpView>()) shown->Init();
}

void UIFamilyHelpView::Init() {
    for (auto& row : listOfHelpRequests) row->Object()->Destroy();
    listOfHelpRequests.Clear();
    itemTemplate->Object()->SetActive(false);
    auto family = Player::Family();
    for (auto& request : family->helpRequests) {
        // Also drops a request whose sender is no longer found among the members.
        if (!request->UserCanHelp() || !family->GetMemberById(request->userId)) continue;
        auto row = SceneObject::CopyOf(itemTemplate, itemHolder);
        row->Object()->SetActive(true);
        row->Initialize(request);
        listOfHelpRequests.Add(row);
    }
    bool any = !listOfHelpRequests.Empty();
    // Skipped requests don't count here: the notifications are reset as soon as no row is left,
    // even if helpRequests still has entries.
    if (!any) family->ResetHelpNotifications();
    holderNothing->SetActive(!any);
    holderSomething->SetActive(any);
    helpButton->SetInteractionState(any, any ? 1 : 0.5f, any ? "" : Words("you_helped_everybody"));
}
void UIFamilyHelpView::OnHelp() {
    Player::Family()->RespondToAllHelpRequests();
    controller->Back();
}
