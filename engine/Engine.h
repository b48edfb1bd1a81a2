#pragma once
// The precompiled header of the engine.
#include "base/Base.h"
