/*
 * Declares what a big event needs on screen: a schedule with its dates and rewards, a button with
 * a countdown made from that schedule, and a window with its view. The window holds the shared
 * event data and metadata, while the view holds the widgets, the leaderboard data and the handlers
 * for buying, claiming and opening further screens. The window finds its view through an asset
 * path, not through a member.
 */
#pragma once
#include "game/events/kinds/RewardTrack.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"

class RiseEventData;
class SimpleUITimer;
class UINewPlayerEventEventView;
class UINewPlayerEventLeader;
struct ShowdownLeaderboardResponse;

struct BigEventStructureUpdateStructure {  // a push
    std::string key;
    int totalValue = 0;
    int lastLevel = 0;
    int value = 0;
    bool claimed = false;
    List<Shared<HolidayEventReward>> levels;
};

// The events for new players: a reward track with a premium pass from the store.
class UIWindowBigEvent : public UIWindow {
public:
    using ResponseData = UIWindowBigEvent_ResponseData;
    using Item = UIWindowBigEvent_Item;
    using Building = UIWindowBigEvent_Building;

    Shared<EventDataModels_Event> _eventData;
    Shared<EventDataModels::HolidayEventMeta> _metadata;
    int currentLevel = 0;

    UIWindowBigEvent() {
        // The view is chosen by this path alone, so the text has to change together with the asset
        // it names.
        viewAssetPath = "ui/events/UINewPlayerEventEventView";
        _showResouceBar = false;
    }
    void Init(const Shared<EventDataModels_Event>& event);
    void Open() override;
    void OnUpdateReceived(const Json& json);
    void RefreshForChanges() override;
};

class UINewPlayerEventEventView : public UIView {
public:
    Ref<SceneObject> eventHasEnded;
    Ref<UIBigEventRewardList> rewardList;
    Ref<Label> bigEventStatusText, purchasePremiumTitle;
    Ref<UIGameButton> purchasePremiumButton, families;
    Ref<SimpleUITimer> _eventEndsIn;
    Ref<Label> powerText, bigEventTitle, bigEventPremiumPrice;
    List<Ref<UINewPlayerEventLeader>> _leaders;
    Ref<Label> _price;
    Ref<RiseEventData> _localData;
    Shared<ShowdownLeaderboardResponse> _currentLeaderboardData;
    float secondsSinceOpenView = 0;

    void BuyPremium();
    void OpenRewards();
    void OpenLeadrboard();
    void OpenFamilies();
    void OnButtonClaimRewards(int level, Ptr<SceneObject> target);
    void Refresh(bool doAnimation);

    void OnOpen() override;
    void OnFrame() override;
};

struct BigEventStructure {  // when a big event runs
    std::string key;
    std::string title;
    std::string description;
    // Any of these four dates that is not filled in stays 0, so 0 stands for unset and not for a
    // real moment.
    int64_t prepStartDate = 0;
    int64_t startDate = 0;
    int64_t endDate = 0;
    int64_t removeDate = 0;
    std::string trackedValue;
    int premiumPassPrice = 0;
    bool hasPremium = false;
    int totalValue = 0;
    List<Shared<HolidayEventReward>> rewards;

    bool ShouldShowOnMainUI() const;
    bool HasStarted() const;
    bool HasEnded() const;
};

class UIBigEvent : public UIGameButton {
public:
    Ref<SimpleUITimer> simpleTimer;
    Ref<Label> title;
    // Kept after Initialize so that the button can be built again later without the code that
    // first supplied it.
    Shared<BigEventStructure> schedule;

    void Initialize(bool state, const Shared<BigEventStructure>& bigEvent);
    // Feeds the button's present active state and stored schedule back into Initialize, so a
    // language change needs nothing from outside.
    void ShowInNewLanguage() { Initialize(Object()->IsSelfActive(), schedule); }
    void OnTimerEnded();
};
