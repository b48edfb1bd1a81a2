#pragma once
#include "game/ui/windows/UIWindow.h"

class GemRollEventData;
class SimpleUITimer;
class UIBriefcaseRewardItem;
class UIGameButton;
class UIGemRollEventView;
struct EventDataModels_Event;
struct GemRollItem;
struct HandledNetworkResponse;
namespace EventDataModels {
struct GemRollMeta;
}
namespace engine {
class VideoPlayer;
}

// A few rolls a day, each dearer than the last.
class UIWindowGemRollEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;

    UIWindowGemRollEvent() { viewAssetPath = "ui/events/UIGemRollEventView"; }
    Ptr<UIWindowGemRollEvent> Init(const Shared<EventDataModels_Event>& data) {
        _data = data;
        return this;
    }
    void Open() override;
};

class UIGemRollEventView : public UIView {
public:
    Ref<GemRollEventData> _localDataNormal;
    Ref<Label> _title, _bestReward, _rollPrice, _remainingChances;
    Ref<SimpleUITimer> _endTime, _newChanceTime;
    Ref<UIGameButton> _rollButton;
    Ref<SceneObject> FreeText, ParentPriceContainer, bestRewardContainer1, bestRewardContainer2Christmas;
    Ref<SceneObject> _videoContainer;
    Ref<CanvasGroup> _videoImage;
    Ref<engine::VideoPlayer> videoPlayer;
    Ref<CanvasGroup> _glow;
    Ref<UIBriefcaseRewardItem> _reward;
    float _hideVideoAfter = 0;  // seconds
    Shared<EventDataModels_Event> _data;
    Shared<EventDataModels::GemRollMeta> _eventMetadata;
    int rollPriceValue = 0;
    bool rollCompleted = false;

    Ptr<GemRollEventData> _localData() const;
    bool IsSpecialEvent() const;
    std::string API() const;
    void Init(const Shared<EventDataModels_Event>& data);
    void Refresh();
    void SetRollButtonState(const Shared<GemRollItem>& rollData);
    void Roll();
    void OnGemRollResponse(const HandledNetworkResponse& obj);
    void ShowInfo();
    void ShowChances();
    void ReleaseCurrentTexture();
    void OnDoTheMagic();
    void HandleExternalInput(int receivedKeyCode);

    void OnClose() override;
};
