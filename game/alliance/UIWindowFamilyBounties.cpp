/*
 * Shows the family's bounties: a row for the one that runs, a row for each pack, and a chest that
 * opens when enough progress is made. The window keeps a pointer to the family's bounty container,
 * and the view reads everything through it. A full update from the server replaces the container,
 * tells the reward if a running bounty has ended in time, and redraws. Rows are made or removed to
 * fit the packs before they are refreshed.
 */
#include "game/alliance/UIWindowFamilyBounties.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyBounties.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/UIWindowBountyLeaderboard.h"
#include "game/hud/PendingPopups.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWheel.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowFamilyBounties, BASE(UIWindow))
FIELDS(UIFamilyBountiesView, BASE(UIView), ListItemTemplate, ListParent, chestProgress, resetTimer, buttonChest)
OPERATIONS(UIFamilyBountiesView, OnCollectBountyChest, OnHighScores, OnDayEnded)

Ref<ListItemBountyPack> UIWindowFamilyBounties::activeItem;

// The server tells everything about the family's tasks when somebody looks at the family.
static void AskForNewOnes() {
    // Without a connector nothing is sent.
    if (auto connector = Network::Connector()) connector->Send("SquadUpdated");
}

void UIWindowFamilyBounties::Open() {
    UIWindow::Open();
    Alliance::Teach("Window/Bounties");
    // Has to be set before Create, which reads the packs through the window.
    data = Player::Family()->bounties;
    ViewInstance<UIFamilyBountiesView>()->Create();
    Refresh(true);
    // Less than a second left means that the old tasks are over, so new ones are asked for at
    // once.
    if (TimeUtility::SecondsUntil(data->resetTime) < 1) AskForNewOnes();
}
// The family may have come anew from the server.
void UIWindowFamilyBounties::RefreshForChanges() {
    // OnReceivedFullUpdate puts a new container into the family, so the pointer has to be fetched
    // again, or the window would go on showing the old one.
    data = Player::Family()->bounties;
    if (auto shown = ViewInstance<UIFamilyBountiesView>(); shown && isOpen()) shown->OnReceivedFullUpdate();
    Refresh(true);
}
void UIWindowFamilyBounties::Refresh(bool isFirstInit) {
    if (auto shown = ViewInstance<UIFamilyBountiesView>(); shown && isOpen()) shown->Refresh(isFirstInit);
}
void UIWindowFamilyBounties::ReinitializeActiveBounty() {
    Shared<FamilyBountyData> running;
    for (auto& pack : data->list)
        if (pack->activeBounty && !pack->activeBounty->id.empty()) running = pack;
    // If nothing runs, the row is initialized with null. The row itself is missing until the view
    // has been created.
    if (activeItem) activeItem->Initialize(running, true);
}
void UIWindowFamilyBounties::OnDisableAllProcessPanels() {
    if (auto shown = ViewInstance<UIFamilyBountiesView>()) shown->OnDisableAllProcessPanels();
}
static Ptr<Shared<FamilyBountyData>> Running(const Shared<FamilyBountyContainer>& bounties) {
    if (!bounties) return nullptr;
    // An activeBounty without an id doesn't count as running. The result points into the list, so
    // the container has to outlive it.
    return bounties->list.Find([](auto& pack) { return pack->activeBounty && !pack->activeBounty->id.empty(); });
}
// Whoever has fulfilled one is told what it brought.
static void TellReward(const std::string& packId, const FamilyBountyProgress& bounty) {
    auto packs = Database::Family()->familyBounties;
    auto pack = packs ? packs->packs.Find([&](auto& each) { return each->id == packId; }) : nullptr;
    // A bounty that has run out also stops running, but brought nothing. The time left tells the
    // two apart.
    if (!pack || TimeUtility::SecondsUntil(bounty.expire) < 1) return;
    for (auto& reward : (*pack)->data->settings)
        if (reward->rarity == bounty.rarity) RewardItemUtility::Tell("4", reward->creditReward);
}
void UIWindowFamilyBounties::OnReceivedFullUpdate(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull || !Player::Family()) return;
    // A reference to the family's own field, so the assignment below changes the family itself.
    auto& bounties = Player::Family()->bounties;
    // This copy keeps the old container alive, as done points into its list.
    auto before = bounties;
    bounties = New<FamilyBountyContainer>(answer.GetData<FamilyBountyContainer>());
    // Something ran before and nothing runs now: only then is it taken as finished. If another
    // bounty runs already, no reward is told.
    if (auto done = Running(before); done && !Running(bounties)) TellReward((*done)->id, *(*done)->activeBounty);
    bounties->UpdateNotification();
    RefreshForChanges();
    JobManager::BountyProgressEvent.Raise();  // the home screen shows the one that runs
}

// ---- The packs -----------------------------------------------------------------------------------------------------

UIWindowFamilyBounties& UIFamilyBountiesView::Window() const { return *controller->As<UIWindowFamilyBounties>(); }

static Ref<ListItemBountyPack> AddRow(const UIFamilyBountiesView& view) {
    Ref<ListItemBountyPack> row = SceneObject::CopyOf(view.ListItemTemplate, view.ListParent);
    row->Object()->SetActive(true);
    return row;
}
void UIFamilyBountiesView::Create() {
    // Added before the rows of the packs and kept out of ListItems, so OnReceivedFullUpdate
    // neither counts nor removes it.
    UIWindowFamilyBounties::activeItem = AddRow(*this);
    UIWindowFamilyBounties::activeItem->isActiveTemplate = true;
    OnReceivedFullUpdate();
}
// A row for each pack, however many there are now.
void UIFamilyBountiesView::OnReceivedFullUpdate() {
    auto& packs = Window().data->list;
    while (ListItems.Count() < packs.Count()) ListItems.Add(AddRow(*this));
    // Rows are used again and only the surplus goes, from the end: with 5 rows and 3 packs the
    // last two are destroyed, and the loop below fills the other three anew.
    while (ListItems.Count() > packs.Count()) {
        ListItems.Last()->Object()->Destroy();
        ListItems.RemoveAt(ListItems.Count() - 1);
    }
    for (int i = 0; i < packs.Count(); i++) ListItems[i]->Initialize(packs[i], true);
}
void UIFamilyBountiesView::Refresh(bool isFirstInit) {
    // The pack that runs may have changed, so its row is set first.
    Window().ReinitializeActiveBounty();
    auto& bounties = *Window().data;
    // Progress can go past the goal; 12 of 10 is shown as 10 of 10.
    chestProgress->Set(std::min(bounties.chestProgress, bounties.chestGoal), bounties.chestGoal);
    Alliance::Allow(buttonChest, bounties.ChestAviable() ? "" : Words("bounty_chest_info"));
    resetTimer->Initialize(bounties.resetTime);
    for (auto& row : ListItems) row->Refresh(isFirstInit);
}
void UIFamilyBountiesView::OnDisableAllProcessPanels() {
    for (auto& row : ListItems) row->OnDisableActivePanel();
}

void UIFamilyBountiesView::OnCollectBountyChest() {
    auto& bounties = *Window().data;
    // Nothing is asked of the server for a chest that is already claimed or not yet full.
    if (bounties.chestClaimed || bounties.chestProgress < bounties.chestGoal) return;
    // Holds the container itself and not the view, because the answer may come after the window
    // has closed.
    auto opened = [data = Window().data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Json contents = answer.responseObject;
        PendingPopups::ClosedForBingo = true;
        // Noted locally before the windows close, so the chest can't be collected again from this
        // container.
        data->chestClaimed = true;
        data->SetChestProgress(0);
        GameUI::CloseAllWindows();
        Velmo::Game::Instance->OnContinueToBingo(contents, UIWheel_WheelType::Bounties);
    };
    Network::Ask("OpenBountyChest", {}, Free(opened));
}
// Waits a little before asking.
void UIFamilyBountiesView::OnDayEnded() { Tweens::After(2, this, AskForNewOnes); }
void UIFamilyBountiesView::OnHighScores() {
    controller->GoTo(GameUI::GetWindow<UIWindowBountyLeaderboard>(), controller);
}
