/*
 * Declares a component that can turn over the object it sits on.
 */
#pragma once
#include "game/Game.h"

class UITechTreeConnection : public Component {
public:
    void Flip();
};
