#pragma once
#include "game/Game.h"

// A part of a screen that follows the player's VIP state for as long as it is seen.
class VipSection : public Component {
public:
    virtual void OnRefresh() {}

    void OnEnabled() override;
    void OnDisabled() override;
};
