/*
 * Pairs a window that holds the event with a view that follows its rolls. Refresh derives the
 * labels, the price and the state of the button from the metadata; a roll changes that metadata
 * through the server's answer and ends in another Refresh.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class GemRollEventData;
class SimpleUITimer;
class UIGameButton;
class UIItemInfo;
struct EventDataModels_Event;
struct HandledNetworkResponse;
namespace EventDataModels {
struct GemRollMeta;
}

// A few rolls a day, each dearer than the last.
class UIWindowGemRollEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;

    UIWindowGemRollEvent() {
        viewAssetPath = "ui/events/UIGemRollEventView";
        _hierarchyPriority = 1;
    }
    // Returns the window so that a call to Open can be chained to it. An event set here is used
    // instead of one searched for.
    Ptr<UIWindowGemRollEvent> Init(const Shared<EventDataModels_Event>& data) {
        _data = data;
        return this;
    }
    void Open() override;
    void RefreshForChanges() override;
};

class UIGemRollEventView : public UIView {
public:
    Ref<Label> _title, _bestReward, _rollPrice, _remainingChances;
    Ref<SimpleUITimer> _endTime, _newChanceTime;
    Ref<UIGameButton> _rollButton;
    Ref<SceneObject> FreeText, ParentPriceContainer;
    Ref<SceneObject> bestRewardContainer1, bestRewardContainer2Christmas;  // of usual events, and of the base's
    Ref<Label> _case;
    Ref<Image> _chest;
    Ref<CanvasGroup> _glow;
    Ref<UIItemInfo> _reward;
    // Read again from the event after each successful roll. Refresh also writes to it when a reset
    // is due.
    Shared<EventDataModels::GemRollMeta> _eventMetadata;
    // Written by Refresh for the roll to come and read by Roll, where 0 means that no agreement is
    // asked.
    int rollPriceValue = 0;
    // False from the sending of a roll until its prize is shown or the request has failed.
    bool rollCompleted = true;

    void Refresh();
    void OnNewChances();
    void Roll();
    // Concerns the display alone: by the time it is called, a successful roll is already in the
    // inventory.
    void OnGemRollResponse(const HandledNetworkResponse& obj);
    void ShowInfo();
    void ShowChances();

    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

private:
    Ptr<GemRollEventData> Definition() const;
    bool IsSpecialEvent() const;  // that of the base
    void ShowPrize(const std::string& item, int amount, int level);
};
