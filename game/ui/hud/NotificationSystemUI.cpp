#include "game/ui/hud/NotificationSystemUI.h"

ENUM(E_NotificationSystem, Notify_EarnRuby, Notify_EarnSapphire, Notify_EarnCoin, Notify_EarnOil, None)
ENUM(E_StatusPanel, show, hide, remove, off)
FIELDS(NotificationSystemUI, BASE(WorldBaseUI), NotifyPanel, panelPos, panelPosOff, panelPosRemove, txtContent,
       txtCount, imgType, slTime, waitTime, animateTime, offTime, lstSprite)
OPERATIONS(NotificationSystemUI, DoHideUICallBack, OnClickNotify)

void NotificationSystemUI::ShowNotifySingle(E_NotificationSystem type, const std::string& desc, int count) {
    UNBUILT;
}
void NotificationSystemUI::DoHideUICallBack() {
    UNBUILT;
}
void NotificationSystemUI::OnCreated() {
    UNBUILT;
}
void NotificationSystemUI::OnFrame() {
    UNBUILT;
}
void NotificationSystemUI::OnDisabled() {
    UNBUILT;
}
void NotificationSystemUI::OnDestroyed() {
    UNBUILT;
}
