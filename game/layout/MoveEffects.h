#pragma once
#include "game/Game.h"

class AudioData;
class World;
namespace Velmo {
class Environment;
}

// What is seen and heard when something on the grid is carried to another place.
namespace MoveEffects {
void PlaySound(Ptr<AudioData> sound);
void PlayMoved(Velmo::Environment& environment);
void RefreshZone(World& world);
void HideOptions();  // of the selected object
void RefreshOptions();
void ResetRenderer(Velmo::Environment& environment);
void Bounce(Ptr<SceneObject> object);
}  // namespace MoveEffects
