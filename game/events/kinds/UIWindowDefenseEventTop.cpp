/*
 * Fetches the best results of a defense event and shows them as numbered rows. Opening the window
 * makes its view request the list; the answer is merged with the player's own wave and time,
 * sorted, and turned into fresh rows. The view reads the event and those two numbers from its
 * window, so they have to be set before Open.
 */
#include "game/events/kinds/UIWindowDefenseEventTop.h"

#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/UIWindowDefenseEvent.h"
#include "game/events/live/EventDataModels.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(DefenseLeaderboardResponse_Meta, name, flag, avatar, avatarFrame, vipLevel)
FIELDS(DefenseLeaderboardValue, time, wave)
FIELDS(DefenseLeaderboardResponse_Item, foreignId, meta, value)
FIELDS(DefenseLeaderboardResponse, items)
FIELDS(UIWindowDefenseEventTop, BASE(UIWindow))
FIELDS(UIDefenceEventLeadersView, BASE(UIView), _loadingScreen, _leaderContent, _itemParent, _itemTemplate, nobody)

void UIWindowDefenseEventTop::Open(int) {
    UIWindow::Open();
    if (auto view = ViewInstance<UIDefenceEventLeadersView>()) view->RefreshLeaderContent();
}

void UIDefenceEventLeadersView::RefreshLeaderContent() {
    auto window = As<UIWindowDefenseEventTop>(controller);
    // Without an event there is no request, and the loading screen stays untouched.
    if (!window->_data) return;
    bool zombies = window->_data->FormattedKey() == "zombie_defense_event";
    _loadingScreen->Show(Words("refreshingData") + "...");
    auto show = [this](HandledNetworkResponse& answer) {
        // Hidden before the success check, so a failed request does not leave the loading screen
        // up.
        _loadingScreen->Hide();
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        PrepareLeaderboard(answer.GetData<DefenseLeaderboardResponse>().items);
    };
    Network::Ask(zombies ? "ZombieDefenseEvent/GetLeaderboard" : "DefenseEvent/GetLeaderboard", {}, Bound(this, show),
                 false);
}

// The list is a copy, so adding and sorting stay local, but its entries are shared with the
// answer.
void UIDefenceEventLeadersView::PrepareLeaderboard(List<Shared<DefenseLeaderboardResponse_Item>> items) {
    auto window = As<UIWindowDefenseEventTop>(controller);
    // The window's numbers replace those in the player's listed entry. A player who is not listed
    // gets an entry only with a time other than 0, so someone without a result adds no row.
    auto own = items.Find([](auto& item) { return Player::HasThisId(item->foreignId); });
    if (own)
        (*own)->value = New<DefenseLeaderboardValue>(DefenseLeaderboardValue{window->_time, window->_wave});
    else if (window->_time != 0)
        items.Add(OwnDefenseResult(window->_wave, window->_time));
    // Has to follow the merge, since the own result may change its rank, and precede the numbering
    // below.
    SortDefenseResults(items);
    nobody->SetActive(items.Empty());
    _leaderContent->SetActive(!items.Empty());
    // Rows of an earlier refresh go first, or the new ones would be appended to them.
    for (auto& row : _items) row->Object()->Destroy();
    _items.Clear();
    for (int i = 0; i < items.Count(); i++) {
        Ref<UIDefenseTopItem> row = SceneObject::CopyOf(_itemTemplate, _itemParent);
        row->Object()->SetActive(true);
        // Index 0 becomes place 1; index 100, place 101, is the first with usePlus.
        row->Init(i + 1, *items[i], i >= 100);
        _items.Add(row);
    }
}
