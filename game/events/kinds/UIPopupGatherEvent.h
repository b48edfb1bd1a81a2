#pragma once
#include "game/ui/windows/UIWindow.h"

class GatheringEventData;
class LeaderFastScrollAlternate;
class ProgressBarWithReward;
class SimpleUITimer;
class UIEventCard;
class UIEventLeaderboardView;
class UIGatherEventView;
class UIGatherTopItem;
class UILoadingUtility;
class UINewPlayerEventLeader;
class UIPlayerBanner;
class UIProgress;
struct EventDataModels_Event;
struct HandledNetworkResponse;
struct ShowdownLeaderboardResponse;
struct ShowdownLeaderboardResponse_Item;
enum class PopupThemeType;
namespace EventDataModels {
struct GatherEventMeta;
}

// A race: who gathers most of one thing, and a ladder of rewards on the way.
class UIPopupGatherEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> data;
    Shared<EventDataModels::GatherEventMeta> metaData;
    Ref<GatheringEventData> localData;
    Ref<UIEventCard> cardReference;

    UIPopupGatherEvent() { viewAssetPath = "ui/windows/UIGatherEventView"; }
    void Init(const Shared<EventDataModels_Event>& data, UIEventCard* _card);
    std::string OnCollectReward(int level);  // the id of the event's kind
};

class UIGatherEventView : public UIView {
public:
    Ref<Label> textEventDesc, textGatherHeader, textTotalGather, textEvent;
    Ref<Image> iconEvent, iconEventUnknownHero, iconTotalGather;
    Ref<SimpleUITimer> eventTimer;
    Ref<SceneObject> holderEventOn, holderEventOver, DefaultBack, BlueBack, RedBack;
    Ref<Image> fadeLeft, fadeRight, fadeLooksForThisColor;
    Ref<SceneObject> stepsParent;
    Ref<ProgressBarWithReward> _stepTemplate;
    Ref<LinearLayout> _pimpLayoutGroup;
    Ref<UIRect> _pimpBarRect;
    Ref<UIProgress> _pimpBar;
    List<Ref<UINewPlayerEventLeader>> listOfLeaderboardPlayers;
    int valueExtraParam = 1;
    int currentPoints = 0;
    List<Ref<ProgressBarWithReward>> listOfRewards;
    int _pimpItemCount = 0;
    float _pimpItemWidth = 0;
    int _pimpMaxValue = 0;
    bool didGetLeaderboard = false;
    Shared<ShowdownLeaderboardResponse> currentLeaderboardData;

    void OnOpen() override;
    void Init();
    void Refresh(bool doAnimation);
    void OpenRewards();
    void OnButtonGetEventLeaderboardUser();
    void OnClose() override;
};

// ---- The whole leaderboard

class UIGatherLeaders : public Component {
public:
    Ref<LeaderFastScrollAlternate> _scroll;
    Ref<SceneObject> _userHolder;
    Ref<UIGatherTopItem> _user;  // when the player isn't among the first

    void Init(const Shared<ShowdownLeaderboardResponse>& data, Sprite* eventIcon, const Color& highlight, int userValue,
              const std::string& leaderboardID);
    Shared<ShowdownLeaderboardResponse_Item> GetUserData(int val);
};

class UIGatherTopItem : public Component {
public:
    Ref<UIPlayerBanner> _player;
    Ref<Label> _place, _value;
    Ref<SceneObject> _username;
    Ref<Image> _valueIcon, _placeIcon, _bckg;
    Shared<ShowdownLeaderboardResponse_Item> _data;

    void Init(int place, const Shared<ShowdownLeaderboardResponse_Item>& data, Sprite* icon, const Color& highlight,
              const std::string& leaderboardID);
    void SetOutOfBounds() { _place->SetText("100+"); }
    void ShowInfo();
};

class UIWindowEventLeaderboard : public UIWindow {
public:
    Ref<GatheringEventData> currentEventData;
    Shared<ShowdownLeaderboardResponse> _preloadedData;
    int _userValue = 0;
    PopupThemeType _theme{};

    UIWindowEventLeaderboard() { viewAssetPath = "ui/windows/UIEventLeaderboardView"; }
    using UIWindow::Open;
    void Open(GatheringEventData* eventData, const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue,
              PopupThemeType theme);
};

class UIEventLeaderboardView : public UIView {
public:
    Ref<UILoadingUtility> _loadingScreen;
    Ref<UIGatherLeaders> _leaderContent;
    Ref<Label> _textGather;
    Ref<ScrollView> _itemScrollRect;
    Shared<ShowdownLeaderboardResponse> _leaderboardData;
    Color _highlight;
    int _userValue = 0;

    void Init(const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue, PopupThemeType theme);
    void LoadAndToggleContent();
    void RefreshLeaderContent();
    void OnGetTopSquadsResponse(const HandledNetworkResponse& obj);
};
