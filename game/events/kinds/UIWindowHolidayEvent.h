#pragma once
#include "game/ui/windows/UIWindow.h"

class HolidayEventData;
class SimpleUITimer;
class UIBigEventRewardList;
class UIGameButton;
class UIHalloweenHoloEventView;
class UIHolidayEventView;
class UIMultiplierEffect;
class UINewPlayerEventLeader;
struct EventDataModels_Event;
struct ShowdownLeaderboardResponse;
struct ShowdownLeaderboardResponse_Meta;
enum class PopupThemeType;
namespace EventDataModels {
struct HolidayEventMeta;
}

// A holiday: tokens are redeemed for points, and the points fill a reward track.
class UIWindowHolidayEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _eventData;
    Shared<EventDataModels::HolidayEventMeta> _metadata;
    int currentLevel = 0;

    UIWindowHolidayEvent() { viewAssetPath = "ui/windows/UIHolidayEventView"; }
    void Init(const Shared<EventDataModels_Event>& event);
    virtual void Refresh(bool doAnimation);
};

class UIWindowHalloweenHoloEvent : public UIWindowHolidayEvent {
public:
    UIWindowHalloweenHoloEvent() { viewAssetPath = "ui/windows/UIHalloweenHoloEventView"; }
    void Refresh(bool doAnimation) override;
};

class UIHolidayEventView : public UIView {
public:
    Ref<SceneObject> eventHasEnded;
    Ref<UIBigEventRewardList> rewardList;
    Ref<Label> bigEventStatusText;
    Ref<UIGameButton> purchasePremiumButton;
    Ref<SimpleUITimer> _eventEndsIn;
    Ref<Label> powerText, bigEventTitle, bigEventPremiumPrice;
    List<Ref<UINewPlayerEventLeader>> _leaders;
    Ref<Label> _price, _availableBalls;
    Ref<UIMultiplierEffect> _multiplierEffect;
    Ref<UIGameButton> _redeemButton;
    Ref<SceneObject> _timeContainer;
    Ref<HolidayEventData> _localData;
    PopupThemeType _popupTheme{};
    Shared<ShowdownLeaderboardResponse> _currentLeaderboardData;

    virtual void OpenRewards();
    virtual void OnRedeem(int modifier);
    virtual void OnButtonClaimRewards(int level, SceneObject* animationTarget);
    void Redeem();
    void BuyPremium();
    void OpenLeadrboard();
    void Refresh(bool doAnimation);

    void OnOpen() override;
};

class UIHalloweenHoloEventView : public UIHolidayEventView {
public:
    void OnButtonClaimRewards(int level, SceneObject* animationTarget) override;
};

class UINewPlayerEventLeader : public Component {
public:
    Ref<Label> _username;
    Ref<Image> _avatar, _avatarFrame, _vipIcon;
    Ref<Label> _vipValue;
    Shared<ShowdownLeaderboardResponse_Meta> _data;

    void Init(const Shared<ShowdownLeaderboardResponse_Meta>& meta);
    void ShowDetails() {}
};

// The burst that shows what a redeem was multiplied by.
class UIMultiplierEffect : public Component {
public:
    Ref<CanvasGroup> _glowCG;
    Ref<Label> _text;
    Ref<CanvasGroup> _textCG;

    void Init(int amount);

    void OnDisabled() override;
};
