/*
 * Fetches the battles of the tournament and lists them, each with its attacker and defender. Open
 * only asks the server. The window appears when the answer is there, so the view finds its data in
 * OnOpen. Each row then looks up both players in the current tournament.
 */
#include "game/events/tournament/UIReplaysWindow.h"

#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/events/tournament/TournamentController.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/worldentry/loader/WorldLoader.h"

namespace SoloTournament {
FIELDS(UIReplaysWindow, BASE(UIWindow))
FIELDS(UIReplaysView, BASE(UIView), _noContent, _item)
FIELDS(UIReplay, BASE(FoughtBattleRow), left, right)
OPERATIONS(UIReplay, OnReplay)
FIELDS(UIReplayPlayer, BASE(AllianceWarReplaysListItemUser))

void UIReplaysWindow::Open() {
    isAwaited = true;
    auto show = [this](HandledNetworkResponse& answer) {
        // The first answer takes the flag. After Close, or after a second answer to a repeated
        // Open, it is already false and nothing opens.
        if (!std::exchange(isAwaited, false)) return;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // Must be stored before the window opens, since the view reads the list without testing
        // it.
        data = New<Replays>(answer.GetData<Replays>());
        UIWindow::Open();
    };
    Network::Ask("SoloTournament/GetReplays", {}, Bound(this, show));
}

void UIReplaysWindow::Close() {
    // Also calls off an Open that still waits for its answer.
    isAwaited = false;
    UIWindow::Close();
}

void UIReplaysView::OnOpen() {
    UIView::OnOpen();
    auto& battles = As<UIReplaysWindow>(controller)->data->list;
    GameUtility::SafeActive(_noContent, battles.Empty());
    GameUtility::ShowCachedViews(_item, battles, rows_, [](auto row, auto& battle) { row->Initialize(battle); });
}

void UIReplay::Initialize(const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data) {
    Show(data);
    Percentage->SetText(Format("{0}%", data->percent));
    left->Initialize(data->attacker, true, data);
    right->Initialize(data->defender, false, data);
}
void UIReplay::OnReplay() { Managers::WorldLoader()->RequestSoloTournamentBattleReplay(_data->id); }

void UIReplayPlayer::Initialize(const std::string& playerId, bool thisIsAttacker,
                                const Shared<PopupAllianceWarReplays_AllianceWarBattleReportDataList>& data) {
    auto tournament = Managers::SoloTournament()->data;
    // The tournament may be over, or the player not in it. Then a record with default values is
    // shown instead, and the row still appears.
    auto user = tournament ? tournament->users.Find([&](auto& each) { return each->id == playerId; }) : nullptr;
    TournamentModel_User unknown;
    const TournamentModel_User& shown = user ? **user : unknown;
    Show(shown, shown.name, thisIsAttacker, data);
    GameUtility::SafeActive(_vipMinIcon, false);
}
}  // namespace SoloTournament
