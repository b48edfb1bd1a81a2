#include "game/ui/hud/NotificationSystemUI.h"

ENUM(E_NotificationSystem, Notify_EarnRuby, Notify_EarnSapphire, Notify_EarnCoin, Notify_EarnOil, None)
ENUM(E_StatusPanel, show, hide, remove, off)
FIELDS(NotificationSystemUI, BASE(WorldBaseUI), NotifyPanel, panelPos, panelPosOff, panelPosRemove, txtContent,
       txtCount, imgType, slTime, waitTime, animateTime, offTime, lstSprite)
OPERATIONS(NotificationSystemUI, DoHideUICallBack, OnClickNotify)

void NotificationSystemUI::ShowNotifySingle(E_NotificationSystem type, const std::string& desc, int count) {
    if (typePanel == E_StatusPanel::off || !Object()->IsActive()) return;
    int kind = int(type);
    innerNotify.Add({type, desc, kind < lstSprite.Count() ? lstSprite[kind] : Ref<Sprite>(), count});
    if (isShow) return;  // its turn comes
    isShow = true;
    UpdateText();
    NotifyPanel->Object()->SetActive(true);
    DoShow();
    coCountDown = StartRoutine(Countdown());
}

void NotificationSystemUI::UpdateText() {
    if (innerNotify.Empty()) return;
    const NotifyData shown = isShow ? innerNotify[0] : NotifyData();
    txtContent->SetText(shown.txtContent);
    txtCount->SetText(isShow ? "+" + ToText(shown.count) : "");
    imgType->SetSprite(shown.spr);
    if (isShow) typeNotify = shown.type;
}

Routine NotificationSystemUI::Countdown() {
    float part = 0;
    while (!innerNotify.Empty()) {
        if (part >= 1) {
            innerNotify.RemoveAt(0);
            UpdateText();
            part = 0;
            slTime->SetValue(0);
        } else {
            part += Time::Delta() / waitTime;
            slTime->SetValue(part / waitTime);
        }
        co_await NextFrame();
    }
    DoHide();
}

Tween NotificationSystemUI::SlideTo(Ptr<UIRect> place) {
    _tween.Cancel();
    return _tween = Tweens::Move(NotifyPanel->Object(), place->Object()->Position(), animateTime);
}

void NotificationSystemUI::DoShow() {
    NotifyPanel->Object()->SetPosition(panelPosOff->Object()->Position());  // the screen may have turned meanwhile
    typePanel = E_StatusPanel::show;
    SlideTo(panelPos);
}

void NotificationSystemUI::DoHide() {
    SlideTo(panelPosOff).OnComplete([this] {
        typePanel = E_StatusPanel::hide;
        NotificationReset();
    });
}

void NotificationSystemUI::NotificationReset() {
    _tween.Cancel();
    NotifyPanel->Object()->SetPosition(panelPosOff->Object()->Position());
    NotifyPanel->Object()->SetActive(false);
    isShow = false;
    typeNotify = E_NotificationSystem::None;
}

void NotificationSystemUI::DoHideUICallBack() { DoHide(); }

void NotificationSystemUI::OnCreated() {
    WorldBaseUI::OnCreated();
    NotificationReset();
}
void NotificationSystemUI::OnDisabled() {
    coCountDown.Stop();
    DoHide();
}
void NotificationSystemUI::OnDestroyed() { _tween.Cancel(); }
