#pragma once
#include "game/Game.h"

enum class EasterEggType { CitizenBriefcase = 0 };

class EasterEgg : public Component, public PointerClick {
public:
    EasterEggType _type = EasterEggType::CitizenBriefcase;

    void OnPointerClick(PointerEvent& event) override;
};
