/*
 * Looks up addresses by name in a JSON file and chooses the id that stands for the user.
 */
#include "game/data/config/ConfigurationContainer.h"

#include "engine/content/Content.h"
#include "engine/platform/Device.h"

ENUM(TargetServer, Stage, Custom, Production, Dev)
FIELDS(TargetVersion, major, minor, maintanance)
FIELDS(ConfigurationContainer, BASE(DataAsset), CustomServerIP, EditorLoginPlatformType, TutorialEnabled, LoginKey,
       LoginDelay, TargetServer, SkipLogin, targetVersion, gameURL, chatURL, fileURL, fileURLFallback, assetURLFallback,
       dataReady, buildNumber, currentGitHEADHash)

std::string ConfigurationContainer::Link(const std::string& name) {
    // Asks Content for the file at each call and keeps nothing here, so hold on to a result that
    // is needed often.
    return engine::Content::ReadJson("links.json")[name].Text();
}

std::string ConfigurationContainer::CurrentUserID() const { return LoginKey.empty() ? engine::Device::Id() : LoginKey; }
