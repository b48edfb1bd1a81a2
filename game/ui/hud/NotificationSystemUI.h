#pragma once
#include "game/ui/hud/WorldBaseUI.h"

enum class E_NotificationSystem {
    Notify_EarnRuby = 0,
    Notify_EarnSapphire = 1,
    Notify_EarnCoin = 2,
    Notify_EarnOil = 3,
    None = 4
};
enum class E_StatusPanel { show = 0, hide = 1, remove = 2, off = 3 };

struct NotifyData {
    E_NotificationSystem type = E_NotificationSystem::None;
    std::string txtContent;
    Ref<Sprite> spr;
    int count = 0;
};

// Tells what was just earned, one notice after the other, in a panel that slides in and out.
class NotificationSystemUI : public WorldBaseUI {
public:
    using E_NotificationSystem = ::E_NotificationSystem;

    Ref<UIRect> NotifyPanel;
    Ref<UIRect> panelPos, panelPosOff, panelPosRemove;
    Ref<Label> txtContent, txtCount;
    Ref<Image> imgType;
    Ref<Slider> slTime;
    float waitTime = 1;  // seconds for each notice
    float animateTime = 0.2f;
    float offTime = 5;
    List<Ref<Sprite>> lstSprite;  // one for each kind
    E_NotificationSystem typeNotify = E_NotificationSystem::None;
    E_StatusPanel typePanel = E_StatusPanel::hide;
    bool isShow = false;
    Routine coCountDown;
    List<NotifyData> innerNotify;  // first in, first out
    Tween _tween;

    void ShowNotifySingle(E_NotificationSystem type, const std::string& desc, int count);
    void DoHideUICallBack();
    void OnClickNotify() {}

    void OnCreated() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    void Begin();
    void UpdateText();
    Routine Countdown();
    Tween SlideTo(Ptr<UIRect> place);
    void DoShow();
    void DoHide();
    void NotificationReset();
};
