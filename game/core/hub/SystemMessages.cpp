#include "game/core/hub/SystemMessages.h"

ENUM(GameMessageType, Info, Warning, Yellow)

void SystemMessages::AddMessage(const std::string& message, bool force, std::function<void()> onHide) { UNBUILT; }
void SystemMessages::AddWarningMessage(const std::string& message, bool force, bool dontIngoreDublicates,
                                       SceneObject* fixedParent) {
    UNBUILT;
}
void SystemMessages::AddYellowMessage(const std::string& message) { UNBUILT; }
void SystemMessages::AddNetworkWarning(const std::string& key) { UNBUILT; }
void SystemMessages::AddMessageFeatureNotAvailable() { UNBUILT; }
void SystemMessages::AddRewardMessage(const std::string& itemType, const std::string& itemId, int amount,
                                      const std::string& realItemId) {
    UNBUILT;
}
