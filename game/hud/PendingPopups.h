#pragma once
#include "game/Game.h"

// What the home screen shows by itself once the player is there.
struct PendingPopups {
    static inline List<std::string> SpecialDeals;  // offers that were shown
    static inline std::string NewPatchUpdateURL;
    static inline bool ShowWheelOfFortune = false;
    static inline bool ClosedForBingo = false;
    static inline bool ShowDockTutorial = false;
    static inline bool ShowSocialPopup = false;
    static inline bool InitialPopupsClosed = false;

    static void CheckForPendingPopups();
    static void OnForceFlags() { InitialPopupsClosed = true; }
    static void OnParseOfflineDonations();
};
