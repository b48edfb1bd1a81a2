/*
 * Splits a ranking window into four layers: the window keeps the arguments of its opening, the
 * view gets hold of the data, the list merges the player into it, and a row shows one entry.
 * Arguments travel down these layers when the window opens, while the answer to a request enters
 * at the view and goes down from there.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class LeaderFastScrollAlternate;
class UIGatherTopItem;
class UILoadingUtility;
class UIPlayerBanner;
enum class PopupThemeType;
struct HandledNetworkResponse;
struct ShowdownLeaderboardResponse;
struct ShowdownLeaderboardResponse_Item;

class UIGatherLeaders : public Component {
public:
    Ref<LeaderFastScrollAlternate> _scroll;
    Ref<SceneObject> _userHolder;
    Ref<UIGatherTopItem> _user;  // when the player isn't among the first

    void Init(const Shared<ShowdownLeaderboardResponse>& data, Ptr<Sprite> eventIcon, const Color& highlight,
              int userValue, const std::string& leaderboardID);
    Shared<ShowdownLeaderboardResponse_Item> GetUserData(int val);
};

class UIGatherTopItem : public Component {
public:
    Ref<UIPlayerBanner> _player;
    Ref<Label> _place, _value;
    Ref<SceneObject> _username;
    Ref<Image> _valueIcon, _placeIcon, _bckg;
    Shared<ShowdownLeaderboardResponse_Item> _data;

    void Init(int place, const Shared<ShowdownLeaderboardResponse_Item>& data, Ptr<Sprite> icon, const Color& highlight,
              const std::string& leaderboardID);
    // Overwrites the place that Init has set, so it must come second. Another Init on the same row
    // brings the number back.
    void SetOutOfBounds() { _place->SetText("100+"); }
    void ShowInfo();
};

class UIWindowEventLeaderboard : public UIWindow {
public:
    std::string eventId;
    Ref<Sprite> icon;  // of what is counted
    Shared<ShowdownLeaderboardResponse> _preloadedData;
    int _userValue = 0;
    // The enum is merely declared here, so the braces give it the value 0 without naming one of
    // its entries.
    PopupThemeType _theme{};

    UIWindowEventLeaderboard() {
        viewAssetPath = "ui/events/UIEventLeaderboardView";
        _showResouceBar = false;
    }
    void Open() override { Open(eventId, icon, _preloadedData, _userValue, _theme); }  // who comes back to it
    void Open(const std::string& event, Ptr<Sprite> eventIcon, const Shared<ShowdownLeaderboardResponse>& preloadedData,
              int userValue, PopupThemeType theme);
};

class UIEventLeaderboardView : public UIView {
public:
    Ref<UILoadingUtility> _loadingScreen;
    Ref<UIGatherLeaders> _leaderContent;
    Ref<Label> _textGather;
    Ref<ScrollView> _itemScrollRect;
    // Null means that nothing was loaded yet; RefreshLeaderContent chooses between drawing and
    // asking by it.
    Shared<ShowdownLeaderboardResponse> _leaderboardData;
    Color _highlight;
    // Held apart from the list, so that a list arriving later can still be compared with it.
    int _userValue = 0;

    void Init(const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue, PopupThemeType theme);
    void LoadAndToggleContent();
    void RefreshLeaderContent();
    void OnGetTopSquadsResponse(HandledNetworkResponse& obj);
};
