/*
 * Asks the server for the tournament's results and shows them as ranked rows. The window opens
 * only after a successful answer has been stored, because its view reads the list straight from
 * the window. A row joins the result's stars, destruction and rewards with the name and avatar
 * from the tournament's user data.
 */
#include "game/events/tournament/UIResultsWindow.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/events/tournament/TournamentController.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"

namespace SoloTournament {
FIELDS(UIResultsWindow, BASE(UIWindow))
FIELDS(UIResultsView, BASE(UIView), _noContent, _item)
FIELDS(UIResultsPlayer, BASE(UITopItem), _avatar, _avatarFrame, _avgDestruction, _rewardCash, _rewardEnergy)

void UIResultsWindow::Open() {
    isAwaited = true;
    auto show = [this](HandledNetworkResponse& answer) {
        // Lowers the flag and goes on only if it was up. An answer that arrives after Close is
        // dropped, and so is the second of two answers when Open was called twice.
        if (!std::exchange(isAwaited, false)) return;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        data = New<Results>(answer.GetData<Results>());
        UIWindow::Open();
    };
    Network::Ask("SoloTournament/GetResults", {}, Bound(this, show));
}
void UIResultsWindow::Close() {
    isAwaited = false;
    UIWindow::Close();
}

void UIResultsView::OnOpen() {
    UIView::OnOpen();
    auto& places = controller->As<UIResultsWindow>()->data->list;
    GameUtility::SafeActive(_noContent, places.Empty());
    int place = 0;
    GameUtility::ShowCachedViews(_item, places, rows_, [&](auto row, auto& result) { row->Init(place++, result); });
}

void UIResultsPlayer::Init(int place, const Shared<Results_Item>& data) {
    // A player without user data still gets a row, with the defaults of an empty user. That user
    // lives out here because the reference below may bind to it.
    auto known = TournamentController::GetUserData(data->id);
    TournamentModel_User unknown;
    const TournamentModel_User& user = known ? *known : unknown;
    UITopItem::Init(place + 1, user.name, data->stars, false);
    AvatarManager::OnSetAvatar(_avatar, user.avatar);
    AvatarManager::OnSetAvatarFrame(_avatarFrame, user.avatarFrame);
    // Halves go to the even neighbour: 62.5 shows as 62%, 63.5 as 64%.
    _avgDestruction->SetText(Format("{0}%", ToInt(RoundHalfEven(data->percent))));
    _rewardCash->SetText(GameUtility::ShortNumber(data->cash));
    _rewardEnergy->SetText(GameUtility::ShortNumber(data->energy));
}
}  // namespace SoloTournament
