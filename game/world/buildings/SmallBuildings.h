/*
 * Names the plain kinds of building, most of them Building with little or nothing added, and a
 * side bar component beside them. Their few behaviours hang on the creation, first frame and touch
 * of the building.
 */
#pragma once
#include "game/world/objects/Building.h"

class DummyBuilding : public Velmo::Building {};
class Armory : public Velmo::Building {};
class Decor : public Velmo::Building {};  // a decoration on the grid

class ArtilleryBase : public Velmo::Building {
public:
    void OnFinished() { InitAmountIndicator(); }
    // Does nothing here, and neither do the two below, so callers may use them freely.
    void ShowProcess(const Any& process, float time, float maxTime) {}
    void FinishHealingProcess() {}
    void OnShowAssignedArtillery(int artilleryId) {}
};

// Nobody aims at it.
class FlagBase : public Velmo::Building {
public:
    void OnCreated() override;
};

// Stands outside the plot. A tap tells its kind and place.
class MissionBuilding : public Velmo::Building {
public:
    // Cast to EnviromentOutType when the tap is reported.
    int envType = 0;

    void OnTouched();
    void OnFirstFrame() override;
};

class AltarDynamicSideBar : public Component {
public:
    Ref<Image> backgroundColor;
    // Heights for the long and the short bar; Initialize leaves the width alone.
    float bigSize = 0;
    float smallSize = 0;
    Ref<Label> headerObj;

    void Initialize(bool isGreen, bool isLong, const std::string& header, bool hideCompletely = false);
    void TestBigRed() { Initialize(false, true, "test1"); }
    void TestSmallGreen() { Initialize(true, false, "test2"); }
};
