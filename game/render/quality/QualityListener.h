#pragma once
#include "game/Game.h"

// The base of what follows the player's switch for battle effects.
class QualityListener : public BaseBehaviour {
public:
    static bool VFXEnabled();

    virtual void OnVFXSettingChanged(bool val) {}

    void OnFirstFrame() override;

private:
    void FollowSwitch();
    Routine WaitForManager();
};
