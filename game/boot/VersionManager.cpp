#include "game/boot/VersionManager.h"

#include "game/data/config/ConfigurationContainer.h"

void VersionManager::SetGlobalVersion(bool isGlobal, bool inReview) {
    IsGlobalVersion = isGlobal || inReview;
    Log::Info(std::string("====IsGlobalVersion: ") + (IsGlobalVersion ? "True" : "False"));
}

TargetVersion VersionManager::ParseVersionString(const std::string& version) { return UNBUILT; }
