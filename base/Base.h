#pragma once
// The language's ground: everything that is used everywhere. It is the precompiled header of base, simulation and
// server, and part of the engine's and the game's.
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <cstring>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/Bound.h"
#include "base/Curve.h"
#include "base/Error.h"
#include "base/Event.h"
#include "base/Fields.h"
#include "base/Guard.h"
#include "base/Json.h"
#include "base/List.h"
#include "base/Log.h"
#include "base/MainThread.h"
#include "base/Map.h"
#include "base/Numbers.h"
#include "base/Random.h"
#include "base/Ref.h"
#include "base/Session.h"
#include "base/Shared.h"
#include "base/Text.h"
#include "base/Vector.h"
#include "base/VectorFields.h"
