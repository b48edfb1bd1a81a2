/*
 * Runs the layer of controls over the tournament board: title, timer, standings, loot and the
 * panel of the selected player. The window decides between the start animation and a selected node
 * on opening, and unloads the board on closing. The view fills itself once when it opens and then
 * follows the controller's events until it closes. The player panel has no events of its own: it
 * reads the board's selected node when it is shown. Tournament state lives in the controller, so
 * the methods here fetch it anew instead of keeping it.
 */
#include "game/events/tournament/UISoloTournamentWindow.h"

#include "engine/files/Settings.h"
#include "game/account/Audio.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UIReplaysWindow.h"
#include "game/events/tournament/UIResultsWindow.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

namespace SoloTournament {
FIELDS(UISoloTournamentWindow, BASE(UIWindow), alwaysShowAnimation)
FIELDS(UISoloTournamentView, BASE(UIView), _title, _cashLoot, _energyLoot, _timerLabel, _nodeInfo, _lootContainer,
       _noResults, _timerBackground, _timer, _leaderboardItem, _timerBattle, _timerResults, controls)
OPERATIONS(UISoloTournamentView, OpenResults, OpenReplays, NextNode, PreviousNode, OpenChat)
FIELDS(UIPlayerNode, BASE(BoardBaseInfo), _lootLabel, _progressHolder)
OPERATIONS(UIPlayerNode, Scout)

using Controller = TournamentController;

// ---- The window ----------------------------------------------------------------------------------------------------

// The board builds itself once for each tournament.
static bool IsNew(const TournamentModel& tournament) {
    // A tournament is recognised by its end time. Asking also marks it as seen, so a second call
    // for the same tournament answers false.
    std::string seen = "SOLO_TOURNAMENT_TIMESTAMP", now = ToText(tournament.endsAt);
    if (engine::Settings::Text(seen) == now) return false;
    engine::Settings::SetText(seen, now);
    return true;
}
void UISoloTournamentWindow::Open() {
    if (!Controller::Data()) return;
    UIWindow::Open();
    auto board = Controller::Board();
    if (!board) return;
    Controller::TournamentEndedEvent.Add(this, &UISoloTournamentWindow::OnTournamentEnded);
    std::string chosen = Controller::CachedOpponentId;
    // With alwaysShowAnimation set, IsNew isn't called and the stored end time stays as it was.
    // The animation path returns without selecting a node here.
    if (alwaysShowAnimation || IsNew(*Controller::Data())) return board->TournamentStartAnimation();
    // Without a remembered opponent the player's own node is selected.
    board->SetNodeSelection(chosen.empty() ? Player::Current()->id : chosen);
}
void UISoloTournamentWindow::OnTournamentEnded() { GameUI::CloseAllWindows(false); }
void UISoloTournamentWindow::Close() {
    // Open can return before the window is open, when there is no tournament. Then there is no
    // board to unload and no music to change, so the base does the rest alone.
    if (!isOpen()) return UIWindow::Close();
    // Pairs with the Add in Open, so that a closed window no longer reacts to the tournament's
    // end.
    Controller::TournamentEndedEvent.Remove(this, &UISoloTournamentWindow::OnTournamentEnded);
    BoardScene::Unload();
    // A window to fall back to means the alliance war's music, otherwise the home music returns.
    fallbackWindow ? MusicManager::PlayNewBackground(MusicType::AllianceWarBall) : MusicManager::PlayHomeMusic();
    UIWindow::Close();
}

// ---- Over the board ------------------------------------------------------------------------------------------------

void UISoloTournamentView::OnOpen() {
    UIView::OnOpen();
    // OnClose removes these same two handlers, so a new one has to be added in both places. The
    // events tell only of later changes, which is why SetTimer and SetData are also called by hand
    // below.
    Controller::BattlePhaseEnded.Add(this, &UISoloTournamentView::SetTimer);
    Controller::DataUpdateEvent.Add(this, &UISoloTournamentView::SetData);
    _title->SetText(Words(Controller::Name(Controller::Data()->paid)));
    ToggleNodeInfo(false);
    SetTimer();
    SetData();
}
void UISoloTournamentView::OnClose() {
    UIView::OnClose();
    Controller::BattlePhaseEnded.Remove(this, &UISoloTournamentView::SetTimer);
    Controller::DataUpdateEvent.Remove(this, &UISoloTournamentView::SetData);
}

void UISoloTournamentView::SetTimer() {
    // The phase may end when the tournament's data is already gone, so the handler checks for it
    // itself.
    if (!Controller::Data()) return;
    _timerLabel->SetText(Named(Words(Controller::PhaseLabel())));
    _timer->Initialize(Controller::PhaseEnd());
    // States other than Battle share the results background.
    _timerBackground->SetSprite(Controller::CurrentState() == State::Battle ? _timerBattle : _timerResults);
}
void UISoloTournamentView::SetData() {
    auto tournament = Controller::Data();
    if (!tournament) return;
    List<std::pair<Shared<TournamentModel_User>, int>> fighters;
    // Keeps the order of the standings but leaves out players who are unknown or haven't attacked
    // yet.
    for (auto& entry : Controller::Standings())
        if (auto user = Controller::GetUserData(entry->userId); user && user->attacksMade > 0)
            fighters.Add({user, entry->stars});
    int place = 0;
    // Places are counted over the rows shown, not over the standings: if the second of three
    // hasn't attacked, the third gets place 2. The counter is raised before use, so the first row
    // gets 1.
    GameUtility::ShowCachedViews(_leaderboardItem, fighters, rows_, [&](auto row, auto& fighter) {
        row->Init(++place, fighter.first->name, fighter.second, false);
    });
    // Depends on the filtered list, so the note also appears when there are standings but nobody
    // has attacked.
    GameUtility::SafeActive(_noResults, fighters.Empty());
    auto share = Controller::LootShare();
    _cashLoot->SetText(GameUtility::ShortNumber(share->cash));
    _energyLoot->SetText(GameUtility::ShortNumber(share->energy));
}
void UISoloTournamentView::ToggleNodeInfo(bool visible) {
    _nodeInfo->Object()->SetActive(visible);
    // Filled only on showing, since Init needs a selected node on the board. OnOpen hides the
    // panel before there has to be one.
    if (visible) _nodeInfo->Init();
}
void UISoloTournamentView::OpenResults() { GameUI::OpenWindow<UIResultsWindow>(); }
void UISoloTournamentView::OpenReplays() { GameUI::OpenWindow<UIReplaysWindow>(); }
void UISoloTournamentView::NextNode() { Controller::Board()->NextNode(); }
void UISoloTournamentView::PreviousNode() { Controller::Board()->PreviousNode(); }
void UISoloTournamentView::OpenChat() {
    auto chat = ChatManager::Instance;
    auto room = chat->simpleManager->GetContainer(RoomType::custom, Controller::ChatRoomID());
    // The chat takes its section from the tab's place among its siblings, so this has to be set
    // before ShowChat. If the room or its tab isn't there, the chat keeps its last section.
    if (room && room->TabButton) chat->_lastSection = room->TabButton->Object()->SiblingIndex();
    chat->ShowChat();
}

// ---- The chosen player ---------------------------------------------------------------------------------------------

void UIPlayerNode::Init() {
    // Needs a board with a selected node that has data, as none of them is checked here.
    auto node = Controller::Board()->SelectedNode;
    auto& user = *node->Data;
    bool isPlayer = node->IsThisPlayer();
    Show(user, user.name, isPlayer);
    // The limit is the number of opponents, the player not counted: with 8 players and 3 attacks
    // made it reads 3/7.
    _attacksSpent->SetText(Format("{0}/{1}", Controller::AttacksMade(), Controller::ConfigData()->config->players - 1));
    _progressHolder->SetActive(!isPlayer && user.attacked);
    _lootLabel->SetText(Named(Words(user.attacked ? "loot" : "loot_available")));
    auto loot = Controller::GetLootForCoreLevel(user.hqLevel);
    // An attacked player shows the loot recorded for them, and the others what their headquarters
    // level offers.
    if (user.attacked)
        ShowLoot(user.cash, user.energy);
    else if (loot)
        ShowLoot(loot->cash, loot->energy);
}
void UIPlayerNode::Scout() {
    Managers::WorldLoader()->VisitSoloTournament(Controller::Board()->SelectedNode->Data->id, true);
}
}  // namespace SoloTournament
