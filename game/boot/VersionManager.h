#pragma once
#include "game/core/generic/Singleton.h"

struct TargetVersion;

// Reads versions, and knows whether this build is the global release.
class VersionManager : public Singleton<VersionManager> {
public:
    bool IsGlobalVersion = false;

    void SetGlobalVersion(bool isGlobal, bool inReview);
    static TargetVersion Own();                                           // of this program
    static TargetVersion ParseVersionString(const std::string& version);  // fails without three whole numbers
};
