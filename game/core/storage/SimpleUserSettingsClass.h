/*
 * Holds the player's choices, together with some counters and flags for what was seen, as plain
 * fields with defaults. Loading fills a newly made object, so the initial values here are what a
 * missing or partial file yields: a file with nothing but an fps of 0 still gives shadows 1. An
 * assignment to a plain field reaches the disk with the next Save(), while the two setters save at
 * once.
 */
#pragma once
#include "game/Game.h"

// What the player has set, in the file "SimpleUserSettings". Whoever keeps a record in memory sees what was saved
// through another one.
class SimpleUserSettingsClass {
public:
    bool didSeeDailyDeliveryTutorial = false;
    bool didSeeTheNewDailyDelivery = false;
    int allowNotificationsPopupShowTimes = 0;
    int allowNotificationsPopupCooldown = -1;
    bool allowNotificationsResult = false;
    bool didFinishTutorialOnce = false;
    std::string unlockedDistrict;
    bool seenUnlockedDistrict = false;
    int reviewPopupSessionCount = 0;
    bool tournamenStartNotificationSeen = false;
    int soundLevel = 3;
    int musicLevel = 3;
    int screenShake = 1;
    int matchmakingZoom = 1;
    int idleBaseTroops = 1;
    int idleBaseBuildings = 1;
    int vibration = 1;
    int graphics = 1;
    int antiAliasing = 0;
    int fps = 1;  // 30, 60 or 120 frames a second
    int shadows = 1;
    int renderScale = 1;
    float soundEffects = 1;
    float music = 1;
    bool battleVFXEnable = true;
    bool bloomFXEnable = false;
    bool colorGradingEnable = false;
    int unitsLimit = 1;
    struct Notifications {  // 1 on, 0 off
        int troopTrainingDone = 1;
        int constructionFinished = 1;
        int shieldEnd = 1;
        int idleBuilders = 1;
        int researchDone = 1;
        int baseAttacks = 1;
        int allianceWarStarted = 1;
        int resourcesReady = 1;
        int upgradeSignal = 1;
    };
    // Stored inside the same record through its own field list. After a switch is changed, Save()
    // must be called on the outer object.
    Notifications notifications;
    // Assigning this directly changes this object alone until the next Save(); the setter also
    // writes the file.
    bool _gameLinkDealSeen = false;
    bool _legendaryDealTutorSeen = false;

    void Save() const;
    bool GameLinkDealSeen() const { return _gameLinkDealSeen; }
    void SetGameLinkDealSeen(bool seen);  // and saves
    bool LegendaryDealTutorSeen() const { return _legendaryDealTutorSeen; }
    void SetLegendaryDealTutorSeen(bool seen);

    struct ConnectionHistoryItem {
        std::string key;
    };
    struct ConnectionHistory {
        int index = 0;
        List<ConnectionHistoryItem> list;
    };
};
