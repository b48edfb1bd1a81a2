/*
 * Shows two leaderboards under tabs, the best families and the best members, with one list visible
 * at a time. Choosing a tab hides everything, then shows the stored answer or asks the server and
 * shows the answer if that tab is still chosen. Opening only sets the tab, and the change of tab
 * starts the loading. The lists number their rows themselves, in the order of the answer.
 */
#include "game/events/kinds/UIWindowAllianceShowdownTop.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(UIWindowAllianceShowdownTop, BASE(UIWindow))
FIELDS(UIAllianceShowdownLeadersView, BASE(UIView), tabs, _loadingScreen, _leaderContent, _contributorContent, nobody)
FIELDS(UIAllianceShowdownLeaders, _itemTemplate)
FIELDS(UIAllianceShowdownContributors, _itemTemplate)
FIELDS(UIAllianceContributorItem, BASE(UITopItem), _bckg, _avatar, _avatarFrame)
OPERATIONS(UIAllianceContributorItem, ShowInfo)

void UIWindowAllianceShowdownTop::Open(int section) {
    UIWindow::Open();
    // The base has to open first, as the section is handed to the view it brings up.
    if (auto view = ViewInstance<UIAllianceShowdownLeadersView>()) view->Open(section);
}

// ---- Both lists ----------------------------------------------------------------------------------------------------

void UIAllianceShowdownLeadersView::Open(int section) {
    // Set before the first tab is chosen, because it is this call that loads the first list.
    tabs->OnTabChange = [this](int index) { LoadAndToggleContent(index); };
    tabs->SetActiveTabByIndex(section);
}

// Each is asked for once, while the window is open.
void UIAllianceShowdownLeadersView::LoadAndToggleContent(int index) {
    bool isFamilies = index == 0;
    // The window keeps its own copy, so opening it without a section comes back to this tab;
    // shown_ tells late answers what is on the screen.
    shown_ = As<UIWindowAllianceShowdownTop>(controller)->section = index;
    _leaderContent->Object()->SetActive(false);
    _contributorContent->Object()->SetActive(false);
    nobody->SetActive(false);
    // An empty answer is stored too, so an empty list isn't asked for again.
    if (auto& known = isFamilies ? _leaderboardData : _contributorsData) return Show(index, *known);
    _loadingScreen->Show(Words("refreshingData") + "...");
    auto take = [this, index, isFamilies](HandledNetworkResponse& answer) {
        // Hidden before the check, or a refusal would leave the loading screen standing.
        _loadingScreen->Hide();
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        auto& known = isFamilies ? _leaderboardData : _contributorsData;
        // Only a good answer is stored; after a refusal, choosing the tab asks again.
        known = New<ShowdownLeaderboardResponse>(answer.GetData<ShowdownLeaderboardResponse>());
        // The player may have changed tabs while waiting: an answer for tab 0 that comes while tab
        // 1 is chosen is kept but not shown.
        if (shown_ == index) Show(index, *known);
    };
    Network::Ask(isFamilies ? "AllianceEvent/GetTopSquads" : "AllianceEvent/GetTopMembers", {}, Bound(this, take),
                 false);
}
void UIAllianceShowdownLeadersView::Show(int index, const ShowdownLeaderboardResponse& data) {
    nobody->SetActive(data.items.Empty());
    // Both lists were hidden by the caller and stay so.
    if (data.items.Empty()) return;
    _leaderContent->Object()->SetActive(index == 0);
    _contributorContent->Object()->SetActive(index != 0);
    index == 0 ? _leaderContent->Init(data) : _contributorContent->Init(data);
}

void UIAllianceShowdownLeaders::Init(const ShowdownLeaderboardResponse& data) {
    int place = 0;
    GameUtility::ShowCachedViews(_itemTemplate, data.items, rows_, [&](auto row, auto& item) {
        // The place isn't read from the item but counted here, so the rows have to be filled in
        // the answer's order.
        row->Init(++place, item->meta->name, item->value, item->meta->flag, item->foreignId);
    });
}
void UIAllianceShowdownContributors::Init(const ShowdownLeaderboardResponse& data) {
    int place = 0;
    GameUtility::ShowCachedViews(_itemTemplate, data.items, rows_, [&](auto row, auto& item) {
        row->Init(++place, item->meta->name, item->value, item->meta->AvatarId(), item->meta->avatarFrame,
                  item->foreignId);
    });
}

// ---- A member ------------------------------------------------------------------------------------------------------

void UIAllianceContributorItem::Init(int place, const std::string& title, int value, const std::string& avatar,
                                     const std::string& frame, const std::string& playerId) {
    UITopItem::Init(place, title, value, false);
    AvatarManager::OnSetAvatar(_avatar, avatar);
    AvatarManager::OnSetAvatarFrame(_avatarFrame, frame);
    _playerId = playerId;
    _name = title;
    auto colors = Database::Colors();
    GameUtility::SafeImgColor(
        _bckg, Player::HasThisId(playerId) ? colors->leaderboardHighlightPurple : colors->leaderboardDefault);
}
void UIAllianceContributorItem::ShowInfo() {
    HoveringPopups::User()->Init(_playerId, "", _name)->Open(HoveringPopups::Touch());
}
