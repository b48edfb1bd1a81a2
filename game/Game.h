#pragma once
// The precompiled header of the game: base, engine, and the engine's common names without their namespace.
#include "engine/Engine.h"

using engine::App;
using engine::Component;
using engine::EndOfFrame;
using engine::EventList;
using engine::NextFixedTick;
using engine::NextFrame;
using engine::RealSeconds;
using engine::Result;
using engine::Routine;
using engine::SceneObject;
using engine::Scenes;
using engine::Seconds;
using engine::Templates;
using engine::Time;
using engine::Until;
using engine::While;
