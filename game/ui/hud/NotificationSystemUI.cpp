/*
 * Queues notices and shows them one at a time. ShowNotifySingle adds to innerNotify and starts the
 * panel only if none is showing; Countdown then takes entries off the front until the queue is
 * empty, and DoHide slides the panel out. isShow stays true until that slide has ended, so a
 * notice arriving meanwhile is queued and begun from the slide's completion.
 */
#include "game/ui/hud/NotificationSystemUI.h"

ENUM(E_NotificationSystem, Notify_EarnRuby, Notify_EarnSapphire, Notify_EarnCoin, Notify_EarnOil, None)
ENUM(E_StatusPanel, show, hide, remove, off)
FIELDS(NotificationSystemUI, BASE(WorldBaseUI), NotifyPanel, panelPos, panelPosOff, panelPosRemove, txtContent,
       txtCount, imgType, slTime, waitTime, animateTime, offTime, lstSprite)
OPERATIONS(NotificationSystemUI, DoHideUICallBack, OnClickNotify)

void NotificationSystemUI::ShowNotifySingle(E_NotificationSystem type, const std::string& desc, int count) {
    // Notices that come while the panel is off or inactive are dropped, not kept for later.
    if (typePanel == E_StatusPanel::off || !Object()->IsActive()) return;
    int kind = int(type);
    innerNotify.Add({type, desc, kind < lstSprite.Count() ? lstSprite[kind] : Ref<Sprite>(), count});
    if (!isShow) Begin();  // otherwise its turn comes
}
void NotificationSystemUI::Begin() {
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
            // The entry on display stays at the front until its time is up, since UpdateText reads
            // the first one.
            innerNotify.RemoveAt(0);
            if (innerNotify.Empty()) break;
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
    // One tween at a time moves the panel, or a slide in and a slide out would pull against each
    // other.
    _tween.Cancel();
    return _tween = Tweens::Move(NotifyPanel->Object(), place->Object()->Position(), animateTime);
}

// Below the counters, the jobs and a short message.
static void Place(UIRect& place) {
    const Vector2 screen = place.GetRootCanvas()->Rect()->Area().Size();
    // A 1920 by 1080 screen gets 0.755 of the height, a 1080 by 1920 one 0.66.
    const float height = screen.y < screen.x ? 0.755f : 0.66f;
    place.SetAnchors({0.5f, height}, {0.5f, height});
}

void NotificationSystemUI::DoShow() {
    // Comes before SlideTo, which reads the target's position at once.
    Place(*panelPos);  // the screen may have turned meanwhile
    NotifyPanel->Object()->SetPosition(panelPosOff->Object()->Position());
    typePanel = E_StatusPanel::show;
    SlideTo(panelPos);
}

void NotificationSystemUI::DoHide() {
    SlideTo(panelPosOff).OnComplete([this] {
        typePanel = E_StatusPanel::hide;
        NotificationReset();
        // OnDisabled also leads here, perhaps with entries still queued; those must not start a
        // routine on an inactive object.
        if (!innerNotify.Empty() && !coCountDown.IsRunning() && Object()->IsActive())
            Begin();  // it came while the last one left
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
