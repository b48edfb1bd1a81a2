/*
 * Fixes the target store and the developer console state at compile time. Both values are
 * constants, so the checks give the same answer for the whole run.
 */
#pragma once
#include "game/Game.h"

// The store that this build is made for.
class BuildPlatform {
public:
    enum class BuildPlatformType {
        Default = 0,
        AppStore = 1,
        GooglePlay = 2,
        StandaloneMacOS = 3,
        StandaloneWindows = 4,
        StandaloneLinux = 5
    };
    enum class DevConsoleState { Removed = 0, Added = 1 };

    static constexpr const char* BUILD_APPSTORE = "BUILD_APPSTORE";
    static constexpr const char* BUILD_GOOGLEPLAY = "BUILD_GOOGLEPLAY";

    static BuildPlatformType Current() { return _current; }
    static DevConsoleState IsDevBuild() { return _isDevBuild; }
    static bool IsAppStore() { return _current == BuildPlatformType::AppStore; }
    static bool IsGooglePlay() { return _current == BuildPlatformType::GooglePlay; }

private:
    // The one value behind Current, IsAppStore and IsGooglePlay; changing it switches all three
    // together.
    static constexpr BuildPlatformType _current = BuildPlatformType::GooglePlay;
    static constexpr DevConsoleState _isDevBuild = DevConsoleState::Removed;
};
