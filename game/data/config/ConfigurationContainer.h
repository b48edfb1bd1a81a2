/*
 * Holds the connection settings as open fields, with small setters for changing them one at a
 * time. The chosen server decides which named link the helpers look up, while the user's id
 * depends on the login key. Versions compare by their three numbers.
 */
#pragma once
#include "game/core/runtime/BuildPlatform.h"

enum class TargetServer { Stage = 0, Custom = 1, Production = 2, Dev = 3 };

struct TargetVersion {
    int major = 0;
    int minor = 0;
    int maintanance = 0;

    // Compares in the order of declaration, so 1.10.0 is higher than 1.9.5. Moving a field would
    // change which version wins.
    auto operator<=>(const TargetVersion&) const = default;
    std::string GetReadableVersion() const { return Format("{0}.{1}.{2}", major, minor, maintanance); }
    bool IsHigherThan(const TargetVersion& version) const { return *this > version; }
};

// Where the game connects to and how it starts. Login fills the addresses, the developer panel may change the rest.
class ConfigurationContainer : public DataAsset {
public:
    static constexpr bool DefenseMissionsEnabled = true;
    static constexpr bool BonusHoveringsEnabled = true;

    std::string CustomServerIP;
    BuildPlatform::BuildPlatformType EditorLoginPlatformType{};
    bool TutorialEnabled = false;
    std::string LoginKey;
    float LoginDelay = 0;  // seconds
    ::TargetServer TargetServer = ::TargetServer::Stage;
    bool SkipLogin = false;
    TargetVersion targetVersion;  // the server's last word
    std::string gameURL;
    std::string chatURL;
    std::string fileURL;
    std::string fileURLFallback;
    std::string assetURLFallback;
    bool dataReady = false;
    std::string buildNumber;
    std::string currentGitHEADHash;

    static std::string Link(const std::string& name);  // an address of content/links.json
    static std::string ProductionUrl() { return Link("production"); }
    static std::string StageUrl() { return Link("stage"); }
    static std::string DevUrl() { return Link("dev"); }
    bool ProductionBuild() const { return TargetServer == ::TargetServer::Production; }
    std::string CurrentUserID() const;  // the login key, else the device's id
    // Writes the same field as SetConnectionLoginKey; an empty id lets CurrentUserID fall back to
    // the device's.
    void SetCurrentUserID(const std::string& id) { LoginKey = id; }
    // Everything but Production, so Custom and Dev too, gets the stage address.
    std::string GetFallBackURLLastHope() const { return Link(ProductionBuild() ? "assets" : "stageAssets"); }
    std::string GetBulletinBoardUrl() const { return Link(ProductionBuild() ? "board" : "stageBoard"); }

    void SetConnectionIP(const std::string& text) { CustomServerIP = text; }
    void SetConnectionLoginKey(const std::string& text) { LoginKey = text; }
    void SetConnectionPlatformType(BuildPlatform::BuildPlatformType type) { EditorLoginPlatformType = type; }
    void SetConnectionTutorial(bool flag) { TutorialEnabled = flag; }
    // The member bears the name of its enum, so within the class the type needs the leading
    // colons.
    void SetConnectionTargetServer(::TargetServer server) { TargetServer = server; }
};
