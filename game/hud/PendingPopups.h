#pragma once
#include "game/Game.h"

// What the home screen shows by itself once the player is there.
struct PendingPopups {
    static inline Session<List<std::string>> SpecialDeals;  // offers that were shown
    static inline Session<std::string> NewPatchUpdateURL;
    static inline Session<bool> ShowWheelOfFortune = false;
    static inline Session<bool> ClosedForBingo = false;
    static inline Session<bool> ShowDockTutorial = false;
    static inline Session<bool> ShowSocialPopup = false;
    static inline Session<bool> InitialPopupsClosed = false;

    static void CheckForPendingPopups();
    static bool IsPlayerFree();                            // at home, where the camera has arrived
    static void ShowOnceFree(std::function<void()> show);  // after what the player is doing, one after the other
    static void OnForceFlags() { InitialPopupsClosed = true; }
    static void OnParseOfflineDonations();
};
