#pragma once
#include "game/Game.h"

enum class GameMessageType { Info = 0, Warning = 1, Yellow = 2 };

// Short notices for the player. The text is shown as given, so translate it first. During the tutorial only the forced
// ones appear.
struct SystemMessages {
    static void AddMessage(const std::string& message, bool force = false, std::function<void()> onHide = {});
    static void AddWarningMessage(const std::string& message, bool force = false, bool dontIngoreDublicates = false,
                                  Ptr<SceneObject> fixedParent = nullptr);
    static void AddYellowMessage(const std::string& message);
    static void AddNetworkWarning(const std::string& key);  // translates it itself
    static void AddMessageFeatureNotAvailable();
    static void AddRewardMessage(const std::string& itemType, const std::string& itemId, int amount,
                                 const std::string& realItemId);
};
