#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class DefenseEventData;
class NotificationTarget;
class SimpleUITimer;
class UIDefenceEventLeadersView;
class UIDefenseEventProgressStep;
class UIDefenseEventView;
class UIDefenseTopItem;
class UIGameButton;
class UIItemInfo;
class UILoadingUtility;
class UIProgress;
class UITabs;
struct DefenseEventRewards;
struct EventDataModels_Event;
namespace EventDataModels {
struct DefenseEventMeta;
struct DefenseEventMetaRewards;
}

struct DefenseLeaderboardResponse_Meta {
    std::string name;
    std::string flag;
    std::string avatar;
    std::string avatarFrame;
    int vipLevel = 0;
};
struct DefenseLeaderboardValue {
    int time = 0;  // seconds
    int wave = 0;
};
struct DefenseLeaderboardResponse_Item {
    std::string foreignId;
    Shared<DefenseLeaderboardResponse_Meta> meta;
    Shared<DefenseLeaderboardValue> value;
};
struct DefenseLeaderboardResponse {
    using Item = DefenseLeaderboardResponse_Item;
    using Meta = DefenseLeaderboardResponse_Meta;

    List<Shared<DefenseLeaderboardResponse_Item>> items;
};
struct RewardResponseJson_Item {
    std::string item;
    int amount = 0;
};
struct RewardResponseJson {
    Shared<RewardResponseJson_Item> item;
};

// Waves attack; coins buy another try.
class UIWindowDefenseEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;
    Ref<DefenseEventData> _localData;

    UIWindowDefenseEvent() { viewAssetPath = "ui/windows/UIDefenseEventView"; }
    void Init(const Shared<EventDataModels_Event>& data, DefenseEventData* localData);
    void Open() override;
    void OnSoftOpen() override;
    void ResetInit();
};

class UIDefenseEventView : public UIView {
public:
    Ref<SceneObject> ClassicBackground;
    Ref<Image> WideBackground;
    Ref<Sprite> heloweenBack;
    List<Ref<Image>> defenseEventTokens;
    Ref<Label> _title, tokenAmount, challangePrice, bestWave, timeSurvived;
    Ref<UIProgress> _progress;
    Ref<SimpleUITimer> _timer;
    Ref<Label> _timerAlternative;
    Ref<SceneObject> _freeTokenTitle;
    Ref<SimpleUITimer> _freeTokenTimer;
    Ref<UIGameButton> challangeButton;
    List<Ref<UIDefenseTopItem>> _allianceTop;
    Ref<UIDefenseTopItem> _userAllinace;
    List<Ref<UIDefenseEventProgressStep>> _instantiatedSteps;
    Shared<EventDataModels_Event> _data;
    Ref<DefenseEventData> _localData;
    Shared<EventDataModels::DefenseEventMeta> _metadata;
    bool didInit = false;
    int _wave = 0;

    std::string API() const;  // the prefix of its requests
    void Init(const Shared<EventDataModels_Event>& data, DefenseEventData* localData);
    void OnChallange();
    void OnAddToken();
    void ShowRefill();
    void OnRefill1();
    void OnRefill2();
    void OnRefill3();
    void OnFreeTokenReady();
    void ClaimReward(int wave);
    void OpenInfo();
    void OpenRewards();
    void OpenLeaderboard();
    void Refresh();
    void RequestLeaders();
};

class UIDefenseEventProgressStep : public Component {
public:
    Ref<UIItemInfo> item;
    Ref<UIGameButton> collectButton;
    Ref<SceneObject> _activeDot, tick;
    Ref<Label> _checkpoint;
    Ref<NotificationTarget> target;
    Color currentColor;
    Ref<Image> Back;
    Ref<CanvasGroup> itemCanvasGroup;
    int _wave = 0;

    void Init(const Shared<DefenseEventRewards>& localData,
              const Shared<EventDataModels::DefenseEventMetaRewards>& serverData, int progress, int index);
    void OnCollect();
};

class UIDefenseTopItem : public UITopItem {
public:
    Ref<Label> _waves, _time;
    Ref<Image> _avatar, _avatarFrame;
    std::string _playerId;

    using UITopItem::Init;
    void Init(int place, const std::string& title, int value, const std::string& avatar, const std::string& frame,
              const std::string& playerId, int seconds, int waves, bool usePlus);
};

// ---- The whole leaderboard

class UIWindowDefenseEventTop : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;
    int _wave = 0;
    int _time = 0;

    UIWindowDefenseEventTop() { viewAssetPath = "ui/windows/UIDefenceEventLeadersView"; }
    Shared<EventDataModels_Event> Data() const { return _data; }
    int Wave() const { return _wave; }
    int Time() const { return _time; }
    UIWindowDefenseEventTop* SetData(const Shared<EventDataModels_Event>& data, int wave, int time) {
        _data = data;
        _wave = wave;
        _time = time;
        return this;
    }
    using UIWindow::Open;
    void Open(int section);
};

class UIDefenceEventLeadersView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<SceneObject> _leaderContent, _itemParent;
    Ref<UIDefenseTopItem> _itemTemplate;
    List<Ref<UIDefenseTopItem>> _items;
    Shared<DefenseLeaderboardResponse> _leaderboardData;

    void Open(int section);
    void LoadAndToggleContent(int index);
    void RefreshLeaderContent();
    void PrepareLeaderboard(const Shared<DefenseLeaderboardResponse>& data);
    void Init(const List<Shared<DefenseLeaderboardResponse_Item>>& items);
    void ClearItems();

    void OnClose() override;
};
