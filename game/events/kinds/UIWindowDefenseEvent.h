/*
 * Declares the main screen of a defense event: a window, its view, and the rows the view shows.
 * The window holds the event twice, as Shared server data and as a Ref to its local definition,
 * and the view's Init takes the same pair. Checkpoint steps likewise join a local reward with a
 * server one. The leaderboard row and the two functions at the end serve the separate window of
 * best players as well, which builds its list from them.
 */
#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

// Handles and references are all this header needs of these types, so declarations are enough.
// Code that reads their members has to include the definitions itself.
class DefenseEventData;
class NotificationTarget;
class SimpleUITimer;
class UIDefenseEventProgressStep;
class UIDefenseTopItem;
class UIGameButton;
class UIItemInfo;
class UIProgress;
struct DefenseEventRewards;
struct DefenseLeaderboardResponse_Item;
struct EventDataModels_Event;
namespace EventDataModels {
struct DefenseEventMeta;
struct DefenseEventMetaRewards;
}  // namespace EventDataModels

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

    UIWindowDefenseEvent() {
        viewAssetPath = "ui/events/UIDefenseEventView";
        _showResouceBar = false;
    }
    void Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData);
    void Open() override;
    void OnSoftOpen() override;
    void RefreshForChanges() override;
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

    std::string API() const;  // the prefix of its requests
    void Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData);
    void Show();  // all but the best players
    void OnChallange();
    void OnAddToken();
    void ShowRefill();
    // Handlers count from one and packs from zero, so OnRefill3 asks for pack 2.
    void OnRefill1() { Refill(0); }
    void OnRefill2() { Refill(1); }
    void OnRefill3() { Refill(2); }
    void OnFreeTokenReady();
    void ClaimReward(int wave);
    void OpenInfo();
    void OpenRewards();
    void OpenLeaderboard();
    void Refresh();
    void RequestLeaders();

private:
    void Refill(int pack);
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
    Ref<Image> _avatar, _avatarFrame, _background;
    std::string _playerId;

    using UITopItem::Init;
    // Declaring an Init here hides those of UITopItem, which is why the using line brings them
    // back. The leaderboard passes place counted from 1 and sets usePlus from place 101 on.
    void Init(int place, const DefenseLeaderboardResponse_Item& entry, bool usePlus);
};

// Builds the entry for a player whom the received list lacks. It takes wave before time, while
// DefenseLeaderboardValue stores time first; both are int, so a swap would compile unnoticed.
Shared<DefenseLeaderboardResponse_Item> OwnDefenseResult(int wave, int time);
// Sorts the caller's list in place. Places come from the index, so sort before numbering rows.
void SortDefenseResults(List<Shared<DefenseLeaderboardResponse_Item>>& items);  // the best first
