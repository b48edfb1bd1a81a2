#pragma once
#include "game/ui/windows/UIWindow.h"

class EdgeFade;
class GatheringEventData;
class ProgressBarWithReward;
class SimpleUITimer;
class UIEventCard;
class UINewPlayerEventLeader;
struct EventDataModels_Event;
struct ShowdownLeaderboardResponse;
namespace EventDataModels {
struct GatherEventMeta;
}  // namespace EventDataModels

// A race: who gathers most of one thing, and a ladder of rewards on the way.
class UIPopupGatherEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> data;
    Shared<EventDataModels::GatherEventMeta> metaData;
    Ref<GatheringEventData> localData;
    Ref<UIEventCard> cardReference;

    UIPopupGatherEvent() {
        viewAssetPath = "ui/events/UIGatherEventView";
        _showResouceBar = false;
    }
    void Init(const Shared<EventDataModels_Event>& data, Ptr<UIEventCard> _card);
    void Open() override;                    // without an event it is the race that runs
    std::string OnCollectReward(int level);  // the id of the event's kind
    void OnClaimed(const std::string& event, int level);
    void OnClaimRefused(int level);
    void RefreshForChanges() override;
};

class UIGatherEventView : public UIView {
public:
    Ref<Label> textEventDesc, textGatherHeader, textTotalGather, textEvent;
    Ref<Image> titleIcon, iconEvent, iconEventUnknownHero, iconTotalGather;
    Ref<SceneObject> backgroundBlue, backgroundRed;
    Ref<EdgeFade> fadeLeft, fadeRight;  // where the ladder leaves the window
    Ref<Panel> fadeLooksForThisColor;
    Ref<SimpleUITimer> eventTimer;
    Ref<SceneObject> holderEventOn, holderEventOver;
    Ref<SceneObject> stepsParent;
    Ref<ProgressBarWithReward> _stepTemplate;
    List<Ref<UINewPlayerEventLeader>> listOfLeaderboardPlayers;
    int valueExtraParam = 1;
    int currentPoints = 0;
    List<Ref<ProgressBarWithReward>> listOfRewards;
    Shared<ShowdownLeaderboardResponse> currentLeaderboardData;

    void OnOpen() override;
    void Init();
    void Refresh(bool doAnimation);
    void OpenRewards();
    void OnButtonGetEventLeaderboardUser();
};
