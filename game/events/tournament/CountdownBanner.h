#pragma once
#include "game/Game.h"

class SimpleUITimer;

namespace SoloTournament {
// Tells how long the running tournament goes on. There is nothing to see without one.
class CountdownBanner : public Component {
public:
    Ref<Label> timerLabel;
    Ref<SimpleUITimer> timer;
    Ref<SceneObject> content;

    void Initialize();
    void SetTimer();

    void OnEnabled() override;
    void OnDisabled() override;
};
}  // namespace SoloTournament
