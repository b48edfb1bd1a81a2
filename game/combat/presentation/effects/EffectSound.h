#pragma once
#include "game/Game.h"

// Lets an effect be heard for as long as it is shown.
class EffectSound : public Component {
public:
    engine::SoundEvent begins, lasts;

    void OnEnabled() override;
    void OnDisabled() override;

private:
    uint32_t playing_ = 0;
};
