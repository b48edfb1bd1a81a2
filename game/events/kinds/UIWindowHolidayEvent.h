/*
 * Declares the window of a holiday event, the view that belongs to it and the burst for a redeem's
 * multiplier. The window is started with Init for a given event or with Open for the running one,
 * and it keeps the shared event beside its typed meta. The view has its own reference to the
 * event's definition, which carries the token's id, the premium price and the multiplier chances.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class HolidayEventData;
class SimpleUITimer;
class UIBigEventRewardList;
class UIGameButton;
class UIMultiplierEffect;
class UINewPlayerEventLeader;
enum class PopupThemeType;
struct EventDataModels_Event;
struct ShowdownLeaderboardResponse;
namespace EventDataModels {
struct HolidayEventMeta;
}  // namespace EventDataModels

// A holiday: tokens are redeemed for points, and the points fill a reward track.
class UIWindowHolidayEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _eventData;
    Shared<EventDataModels::HolidayEventMeta> _metadata;
    int currentLevel = 0;

    // Both fields belong to UIWindow, so they are assigned in the body; a member initializer list
    // could not name them.
    UIWindowHolidayEvent() {
        viewAssetPath = "ui/events/UIHolidayEventView";
        _showResouceBar = false;
    }
    void Init(const Shared<EventDataModels_Event>& event);
    void Open() override;  // without one it is the holiday that runs
    virtual void Refresh(bool doAnimation);
    void RefreshForChanges() override;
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
    Ref<Image> _tokenIcon;
    Ref<UIMultiplierEffect> _multiplierEffect;
    Ref<UIGameButton> _redeemButton;
    Ref<SceneObject> _timeContainer;
    Ref<HolidayEventData> _localData;
    // The enum is only declared here, so the empty braces are used to get its zero value, whatever
    // name that has.
    PopupThemeType _popupTheme{};
    Shared<ShowdownLeaderboardResponse> _currentLeaderboardData;

    virtual void OpenRewards();
    virtual void OnRedeem(int modifier);
    virtual void OnButtonClaimRewards(int level, Ptr<SceneObject> animationTarget);
    void Redeem();
    void BuyPremium();
    void OpenLeadrboard();
    void Refresh(bool doAnimation);

    void OnOpen() override;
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
