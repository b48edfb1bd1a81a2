/*
 * Turns dotted version text into a TargetVersion and decides whether the build counts as the
 * global release.
 */
#include "game/boot/VersionManager.h"

#include "engine/platform/Device.h"
#include "game/data/config/ConfigurationContainer.h"

void VersionManager::SetGlobalVersion(bool isGlobal, bool inReview) {
    // Review builds count as global, even when isGlobal is false.
    IsGlobalVersion = isGlobal || inReview;
    Log::Info(std::string("====IsGlobalVersion: ") + (IsGlobalVersion ? "True" : "False"));
}

TargetVersion VersionManager::Own() { return ParseVersionString(engine::Device::applicationVersion); }

TargetVersion VersionManager::ParseVersionString(const std::string& version) {
    // Empty text gives a default version instead of an error.
    if (version.empty()) return {};
    auto parts = Split(version, '.');
    auto part = [&](int index) {
        auto number = index < parts.Count() ? ParseInt(parts[index]) : std::nullopt;
        return number ? int(*number) : throw Error("no version: " + version);
    };
    return {part(0), part(1), part(2)};
}
