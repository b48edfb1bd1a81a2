#include "game/data/config/ConfigurationContainer.h"

ENUM(TargetServer, Stage, Custom, Production, Dev)
FIELDS(TargetVersion, major, minor, maintanance)
FIELDS(ConfigurationContainer, BASE(DataAsset), CustomServerIP, EditorLoginPlatformType, TutorialEnabled, LoginKey,
       LoginDelay, TargetServer, SkipLogin, targetVersion, gameURL, chatURL, fileURL, fileURLFallback, assetURLFallback,
       dataReady, buildNumber, currentGitHEADHash)

std::string ConfigurationContainer::ProductionUrl() { return UNBUILT; }
std::string ConfigurationContainer::StageUrl() { return UNBUILT; }
std::string ConfigurationContainer::DevUrl() { return UNBUILT; }
std::string ConfigurationContainer::CurrentUserID() const { return UNBUILT; }
std::string ConfigurationContainer::GetFallBackURLLastHope() const { return UNBUILT; }
std::string ConfigurationContainer::GetBulletinBoardUrl() const { return UNBUILT; }
