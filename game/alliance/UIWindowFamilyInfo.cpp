/*
 * Shows the page of a family, the player's own or another, and leads from there to the other
 * family windows. OpenWithData stores the family and opens the window, and OnSquadDataUpdated
 * hands it to the view, both on opening and when the own family changes. The view asks the server
 * for fresh data when it opens, keeps the take-over button up to date and redraws the unit
 * requests whenever they change. The assigned family decides whether the page counts as the
 * player's own, which governs the updates, the closing message and the part for members.
 */
#include "game/alliance/UIWindowFamilyInfo.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIChatRequest.h"
#include "game/alliance/UIPopupFamilyBenefits.h"
#include "game/alliance/UIPopupFamilyGifts.h"
#include "game/alliance/UIPopupFamilyHelp.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/alliance/UIWindowBenefitTree.h"
#include "game/alliance/UIWindowFamilyBounties.h"
#include "game/alliance/UIWindowFamilyDonations.h"
#include "game/alliance/UIWindowFamilyMemberTree.h"
#include "game/alliance/UIWindowFamilyMembers.h"
#include "game/alliance/UIWindowFamilyShop.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/alliance/UIwindowFamilyLeaderboard.h"
#include "game/alliance/UnitDonations.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatRecords.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowFamilyInfo, BASE(UIWindow))
FIELDS(UIFamilyView, BASE(UIView), details, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime, ownFamily,
       unitRequest, nobodyNeedsUnits)
OPERATIONS(UIFamilyView, OnButtonTakeOver, OnButtonMembers, OnButtonRoles, OnShowMemberInvite, OnShowMemberAccept,
           OnButtonHelp, OnButtonPrivileges, OnButtonBenefits, OnButtonProjects, OnButtonGifts, OnButtonShop,
           OnButtonBounties, OnButtonLeaders, OnButtonAskForUnits)

void UIWindowFamilyInfo::OpenFamily() {
    // Without a family there is no page to show, so the player is led to the window for joining
    // one.
    if (!Player::hasFamily()) return void(GameUI::OpenWindow<UIWindowJoinFamily>());
    GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), false);
}
void UIWindowFamilyInfo::OpenWithData(const Shared<FamilyInfo>& family, bool) {
    // Closed before the family is replaced, because Close looks at the old one to decide whether
    // the server must hear that another family's page was left.
    if (isOpen()) Close();
    assignedData = family;
    Open();
}
void UIWindowFamilyInfo::Open() {
    // Opened without data, the window shows the player's own family; one assigned earlier stays.
    if (!assignedData) assignedData = Player::Family();
    UIWindow::Open();
    // Comes after the base Open, since OnSquadDataUpdated does nothing until the window is open
    // and has its view.
    OnSquadDataUpdated(assignedData, false);
}
void UIWindowFamilyInfo::Close() {
    // Sent for another family's page only. It has to stand before the base Close, as isOpen would
    // no longer hold afterwards; the same test keeps a second Close from sending it again.
    if (isOpen() && !isMySquadOpen() && Network::Connector()) Network::Connector()->Send("CloseExternal");
    UIWindow::Close();
}
void UIWindowFamilyInfo::RefreshForChanges() {
    // A change in the own family must not replace another family's page that is open at the
    // moment.
    if (isMySquadOpen()) OnSquadDataUpdated(Player::Family(), true);
}
void UIWindowFamilyInfo::OnSquadDataUpdated(const Shared<FamilyInfo>& family, bool) {
    auto shown = ViewInstance<UIFamilyView>();
    // Without a view the assigned family stays as it was too, so data and page do not drift apart.
    if (!isOpen() || !shown) return;
    assignedData = family;
    shown->SetSquadData(family);
}
// Also false as long as no family is assigned.
bool UIWindowFamilyInfo::isMySquadOpen() const { return assignedData && Player::HasThisSquad(assignedData->id); }

static AllianceUnitDonations& Donations() { return *Velmo::Game::Instance->Features->AllianceUnitDonations; }

void UIFamilyView::OnOpen() {
    UIView::OnOpen();
    // Requests can change while the page is open, and this redraws the list without waiting for
    // new family data.
    Donations().OnChanged.Add(this, &UIFamilyView::ShowUnitRequests);
    if (auto connector = Network::Connector()) connector->Send("SquadUpdated");
}
void UIFamilyView::OnFrame() {
    // The take-over state is worked out about once a second rather than each frame, in real time
    // whatever the game's clock does.
    _takeOverTimer -= Time::UnscaledDelta();
    if (_takeOverTimer > 0) return;
    _takeOverTimer = 1;
    Alliance::ShowTakeOver(details->_data, buttonTakeOver, buttonTakeOverPrice, buttonTakeOverTime);
}
void UIFamilyView::SetSquadData(const Shared<FamilyInfo>& family) {
    details->Initialize(family);
    // Shown for members only; on another family's page this part is hidden.
    GameUtility::SafeActive(ownFamily, Player::HasThisSquad(family->id));
    ShowUnitRequests();
}
void UIFamilyView::ShowUnitRequests() {
    // Each request is turned into its chat line, so it can be drawn with the same row as in a
    // chat. If no donation data has arrived yet the list stays empty, which hides the rows and
    // shows the note that nobody needs units.
    List<Shared<ServerChatResponse>> lines;
    if (auto& all = Donations().AllData)
        for (auto& request : all->requests) lines.Add(Donations().GetResponseMsg(request));
    GameUtility::ShowCachedViews(unitRequest, lines, _unitRequests, [](Ptr<UIChatRequest> row, auto& line) {
        row->Init(line);
        // The banner is optional in the row, so a layout without one still works.
        if (auto who = row->Object()->GetBelow<UIPlayerBanner>()) who->SetUserDetailsForChat(line);
    });
    GameUtility::SafeActive(nobodyNeedsUnits, lines.Empty());
}

// ---- Where it leads ------------------------------------------------------------------------------------------------

void UIFamilyView::OnButtonTakeOver() { Alliance::TakeOver(); }
void UIFamilyView::OnButtonMembers() { controller->GoTo(GameUI::GetWindow<UIWindowFamilyMembers>(), controller); }
void UIFamilyView::OnButtonRoles() { controller->GoTo(GameUI::GetWindow<UIWindowFamilyMemberTree>(), controller); }
void UIFamilyView::OnShowMemberInvite() {
    // One popup serves both inviting and approving, so the action passed to GoTo picks the page.
    // It captures the popup by value, because the local variable is gone once this handler
    // returns.
    auto options = GameUI::GetWindow<UIPopupFamilyOptions>();
    controller->GoTo(options, controller, [options] { options->OpenInvite(); });
}
void UIFamilyView::OnShowMemberAccept() {
    auto options = GameUI::GetWindow<UIPopupFamilyOptions>();
    controller->GoTo(options, controller, [options] { options->OpenApprove(); });
}
void UIFamilyView::OnButtonHelp() { controller->GoTo(GameUI::GetWindow<UIPopupFamilyHelp>(), controller); }
void UIFamilyView::OnButtonPrivileges() {
    auto privileges = GameUI::GetWindow<UIWindowFamilyDonations>();
    // The donations view closes itself from its Refresh when every privilege is at its top level,
    // so whether it stayed open can be tested only after GoTo.
    controller->GoTo(privileges, controller);
    if (!privileges->isOpen()) privileges->Back();  // there is none left to give for
}
void UIFamilyView::OnButtonBenefits() { controller->GoTo(GameUI::GetWindow<UIWindowBenefitTree>(), controller); }
void UIFamilyView::OnButtonProjects() { controller->GoTo(GameUI::GetWindow<UIPopupFamilyBenefits>(), controller); }
void UIFamilyView::OnButtonGifts() { controller->GoTo(GameUI::GetWindow<UIPopupFamilyGifts>(), controller); }
void UIFamilyView::OnButtonShop() { controller->GoTo(GameUI::GetWindow<UIWindowFamilyShop>(), controller); }
void UIFamilyView::OnButtonBounties() { controller->GoTo(GameUI::GetWindow<UIWindowFamilyBounties>(), controller); }
void UIFamilyView::OnButtonLeaders() { controller->GoTo(GameUI::GetWindow<UIwindowFamilyLeaderboard>(), controller); }
void UIFamilyView::OnButtonAskForUnits() { Donations().AskForUnits(); }
