/*
 * Writes the settings to disk as one record and keeps the shared copy in memory in step with it.
 * The FIELDS lists name the members that belong to the record. A setter changes its flag and then
 * saves the complete object, so the other listed fields are written along with it.
 */
#include "game/core/storage/SimpleUserSettingsClass.h"

#include "game/boot/SystemController.h"
#include "game/core/storage/FileSaveManager.h"

FIELDS(SimpleUserSettingsClass::Notifications, troopTrainingDone, constructionFinished, shieldEnd, idleBuilders,
       researchDone, baseAttacks, allianceWarStarted, resourcesReady, upgradeSignal)
FIELDS(SimpleUserSettingsClass, didSeeDailyDeliveryTutorial, didSeeTheNewDailyDelivery,
       allowNotificationsPopupShowTimes, allowNotificationsPopupCooldown, allowNotificationsResult,
       didFinishTutorialOnce, unlockedDistrict, seenUnlockedDistrict, reviewPopupSessionCount,
       tournamenStartNotificationSeen, soundLevel, musicLevel, screenShake, matchmakingZoom, idleBaseTroops,
       idleBaseBuildings, vibration, graphics, antiAliasing, fps, shadows, renderScale, soundEffects, music,
       battleVFXEnable, bloomFXEnable, colorGradingEnable, unitsLimit, notifications, _gameLinkDealSeen,
       _legendaryDealTutorSeen)

void SimpleUserSettingsClass::Save() const {
    FileSaveManager::SaveRecord(*this, "SimpleUserSettings");
    // The record that is kept in memory must not write old values back.
    auto& kept = SystemController::Settings;
    // Skipped when no record is kept or when this object is itself the kept one. Otherwise the
    // whole object is copied over it, not just the field that changed.
    if (kept && kept.Get() != this) *kept = *this;
}

void SimpleUserSettingsClass::SetGameLinkDealSeen(bool seen) {
    _gameLinkDealSeen = seen;
    Save();
}

void SimpleUserSettingsClass::SetLegendaryDealTutorSeen(bool seen) {
    _legendaryDealTutorSeen = seen;
    Save();
}
