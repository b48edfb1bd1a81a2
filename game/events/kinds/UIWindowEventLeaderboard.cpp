/*
 * Shows the ranking of an event with the player's own score worked in. The window stores what it
 * was opened with and passes it to the view. The view draws a preloaded list if it was given one;
 * otherwise it asks the server and comes back through the same refresh when the answer is in. The
 * list then corrects, adds or sets apart the player's entry, sorts by value and fills the
 * scroller. The player's latest score travels separately from the list all the way down, because
 * the list may lag behind it.
 */
#include "game/events/kinds/UIWindowEventLeaderboard.h"

#include "engine/input/Input.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/localization/Words.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(UIGatherLeaders, _scroll, _userHolder, _user)
FIELDS(UIGatherTopItem, _player, _place, _value, _username, _valueIcon, _placeIcon, _bckg)
OPERATIONS(UIGatherTopItem, SetOutOfBounds, ShowInfo)
FIELDS(UIWindowEventLeaderboard, BASE(UIWindow))
FIELDS(UIEventLeaderboardView, BASE(UIView), _loadingScreen, _leaderContent, _textGather, _itemScrollRect)
OPERATIONS(UIEventLeaderboardView, LoadAndToggleContent, RefreshLeaderContent)

// ---- The list ------------------------------------------------------------------------------------------------------

void UIGatherLeaders::Init(const Shared<ShowdownLeaderboardResponse>& data, Ptr<Sprite> eventIcon,
                           const Color& highlight, int userValue, const std::string& leaderboardID) {
    // The entries are shared pointers, so a value raised for the player below is raised in the
    // response as well.
    auto items = data->items;
    auto own = items.Find([](auto& item) { return Player::HasThisId(item->foreignId); });
    // Missing from the list means behind only if the list is full. With 40 entries and none of his
    // own the player is added as the 41st; with 100 the list stays as it is and he gets the
    // separate row below it.
    bool isBehind = !own && items.Count() >= 100;
    // The larger value wins whichever side is older: 120 in the list and 150 from the caller give
    // 150, and so does the reverse.
    if (own)
        (*own)->value = std::max((*own)->value, userValue);  // the list may be older
    else if (!isBehind)
        items.Add(GetUserData(userValue));
    // Has to follow the step above, since a raised value or an added entry can break the order.
    // Equal values have no order of their own here.
    items.Sort([](auto& a, auto& b) { return a->value > b->value; });
    _scroll->leaderboardId = leaderboardID;
    _scroll->Init();
    _scroll->AddData(items, eventIcon, highlight);
    _scroll->Refresh(true);
    _userHolder->SetActive(isBehind);
    if (!isBehind) return;
    // Init writes the plain number 100 as the place, which is why SetOutOfBounds comes after it.
    _user->Init(100, GetUserData(userValue), eventIcon, highlight, leaderboardID);
    _user->SetOutOfBounds();
}
// Makes an entry for the player from local data, in the shape the server uses for the others. It
// must carry the player's own id, because UIGatherTopItem::Init picks the highlighted background
// by it.
Shared<ShowdownLeaderboardResponse_Item> UIGatherLeaders::GetUserData(int val) {
    auto& player = *Player::Current();
    auto own = New<ShowdownLeaderboardResponse_Item>();
    own->foreignId = player.id;
    own->value = val;
    own->meta = New<ShowdownLeaderboardResponse_Meta>();
    own->meta->name = player.name;
    // Both avatar fields get the same value, so it doesn't matter which of them a reader prefers.
    own->meta->avatarId = own->meta->avatar = player.avatar;
    own->meta->avatarFrame = player.avatarFrame;
    own->meta->vipLevel = Player::Vip()->vipLevel;
    own->meta->hasPremium = Player::Vip()->hasPremium;
    return own;
}

void UIGatherTopItem::Init(int place, const Shared<ShowdownLeaderboardResponse_Item>& data, Ptr<Sprite> icon,
                           const Color& highlight, const std::string& leaderboardID) {
    // Kept for ShowInfo, which needs the id and the name long after this call.
    _data = data;
    const auto& who = *data->meta;
    _place->SetText(GameUtility::NumberToString(place));
    _player->SetUserDetails(who.name, data->foreignId, who.AvatarId(), who.avatarFrame, who.vipLevel, who.hasPremium);
    GameUtility::SafeActive(_username, true);
    // The id of the leaderboard decides the unit. With "speed_up" in it the value is divided by 60
    // as a whole number, so 150 is shown as 2 and 59 as 0.
    bool isTime = Contains(leaderboardID, "speed_up");
    _value->SetText(GameUtility::NumberToString(isTime ? data->value / 60 : data->value));
    GameUtility::SafeSprite(_valueIcon, icon);
    ShowRankBadge(_placeIcon, place);
    // Of the highlight only red, green and blue are used. Its alpha gives way to a fixed 0.75 for
    // the player's own row, against a faint black for the rest.
    _bckg->SetColor(Player::HasThisId(data->foreignId) ? Color{highlight.r, highlight.g, highlight.b, 0.75f}
                                                       : Color{0, 0, 0, 0.15f});
}
void UIGatherTopItem::ShowInfo() {
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::User()->Init(_data->foreignId, "", _data->meta->name)->Open({finger.x, finger.y, 0});
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIWindowEventLeaderboard::Open(const std::string& event, Ptr<Sprite> eventIcon,
                                    const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue,
                                    PopupThemeType theme) {
    // Stored before the window opens, because the view reads eventId and icon back from here, and
    // the Open without arguments repeats the last opening from these fields.
    eventId = event;
    icon = eventIcon;
    _preloadedData = preloadedData;
    _userValue = userValue;
    _theme = theme;
    UIWindow::Open();
    // The view can be filled only once UIWindow::Open has run, and only if there is an instance by
    // then.
    if (auto view = ViewInstance<UIEventLeaderboardView>()) view->Init(preloadedData, userValue, theme);
}

void UIEventLeaderboardView::Init(const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue,
                                  PopupThemeType theme) {
    SetTheme(int(theme));
    // Replaces the list of an earlier opening. A null one makes RefreshLeaderContent ask the
    // server.
    _leaderboardData = preloadedData;
    auto colors = Database::UI()->GetThemeByType(theme);
    // A theme without colours falls back to black, so the rows still get a highlight.
    _highlight = colors ? colors->gradientColor2 : Color::Black;
    // The text is looked up by event, for instance "halloween_holo_gather" for the id
    // "halloween_holo".
    _textGather->SetText(Words(As<UIWindowEventLeaderboard>(controller)->eventId + "_gather"));
    _userValue = userValue;
    LoadAndToggleContent();
}
void UIEventLeaderboardView::LoadAndToggleContent() {
    // Hidden until there is data, so a pending or failed request doesn't leave the rows of an
    // earlier event on show.
    _leaderContent->Object()->SetActive(false);
    RefreshLeaderContent();
}
// Runs once with a list at hand and twice without. The first pass then sends the request and
// returns; OnGetTopSquadsResponse stores the list and calls again, which takes the first branch.
void UIEventLeaderboardView::RefreshLeaderContent() {
    auto window = As<UIWindowEventLeaderboard>(controller);
    if (_leaderboardData) {
        _leaderContent->Object()->SetActive(true);
        return _leaderContent->Init(_leaderboardData, window->icon, _highlight, _userValue, window->eventId);
    }
    _loadingScreen->Show(Words("refreshingData") + "...");
    // The limit goes with the 100 in UIGatherLeaders::Init. If 50 were asked for, a player missing
    // from a full answer would be added to it as a row instead of being shown as behind.
    Network::HandledRequest()->GetGatherLeaderboard(
        window->eventId, 100, Bound(this, &UIEventLeaderboardView::OnGetTopSquadsResponse), false);
}
void UIEventLeaderboardView::OnGetTopSquadsResponse(HandledNetworkResponse& obj) {
    // Hidden before the result is looked at, or a failed request would leave the loading screen
    // up.
    _loadingScreen->Hide();
    if (!obj.IsSuccessfull) return SystemMessages::AddWarningMessage(obj.errorMessage());
    _leaderboardData = New<ShowdownLeaderboardResponse>(obj.GetData<ShowdownLeaderboardResponse>());
    RefreshLeaderContent();
}
