#pragma once
// The precompiled header of the engine and the game.
#include "base/Base.h"
#include "engine/scene/App.h"
#include "engine/scene/EventList.h"
#include "engine/scene/Result.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Time.h"
