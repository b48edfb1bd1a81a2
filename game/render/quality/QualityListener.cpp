/*
 * Gives a listener the current state of the battle effects switch in its first frame, then
 * subscribes it to later changes, waiting if no manager exists yet.
 */
#include "game/render/quality/QualityListener.h"

#include "game/boot/SystemController.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/render/quality/QualityLevelManager.h"

FIELDS(QualityListener, BASE(BaseBehaviour))

bool QualityListener::VFXEnabled() {
    auto& settings = SystemController::Settings;
    return settings && settings->battleVFXEnable;
}
void QualityListener::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    // Needed because the event reports changes only; a listener would otherwise not learn the
    // starting state.
    OnVFXSettingChanged(VFXEnabled());
    if (QualityLevelManager::Instance)
        FollowSwitch();
    else
        StartRoutine(WaitForManager());
}
void QualityListener::FollowSwitch() {
    QualityLevelManager::Instance->OnVfxSettingChanged.Add(this, &QualityListener::OnVFXSettingChanged);
}
Routine QualityListener::WaitForManager() {
    co_await Until([] { return QualityLevelManager::Instance != nullptr; });
    FollowSwitch();
}
