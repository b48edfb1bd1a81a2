#pragma once
#include "game/Game.h"

enum class EasterEggType { CitizenBriefcase = 0 };

// Something hidden in the player's land. The game remembers who found it.
class EasterEgg : public Component {
public:
    EasterEggType _type = EasterEggType::CitizenBriefcase;

    void OnPress();
};
