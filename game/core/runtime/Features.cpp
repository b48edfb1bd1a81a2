#include "game/core/runtime/Features.h"

Features::Features() : FPS(New<FpsCounter>()) { UNBUILT; }
