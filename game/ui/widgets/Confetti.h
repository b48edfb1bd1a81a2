#pragma once
#include "game/Game.h"

// Coloured paper that falls through its rectangle when it is shown: for what is worth a celebration.
class Confetti : public engine::CustomGraphic {
public:
    int amount = 110;
    float seconds = 6;  // until the last one has fallen

    Confetti() { touchTarget_ = false; }
    void Fill(Triangles& triangles) override;
    void OnEnabled() override;
    void OnFrame() override;

private:
    float age_ = 0;
};
