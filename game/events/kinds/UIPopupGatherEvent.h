#pragma once
#include "game/ui/windows/UIWindow.h"

class GatheringEventData;
class ProgressBarWithReward;
class SimpleUITimer;
class UIEventCard;
class UINewPlayerEventLeader;
class UIProgress;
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

    UIPopupGatherEvent() { viewAssetPath = "ui/events/UIGatherEventView"; }
    void Init(const Shared<EventDataModels_Event>& data, Ptr<UIEventCard> _card);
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
