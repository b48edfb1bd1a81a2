#include "game/combat/presentation/effects/EffectSound.h"

FIELDS(EffectSound, begins, lasts)

// Not at once: some effects are hidden again in the call that takes them from their pool.
void EffectSound::OnEnabled() {
    Tweens::After(0, this, [this] {
        begins.Post(Object());
        playing_ = lasts.Post(Object());
    });
}
void EffectSound::OnDisabled() {
    Tweens::Cancel(this);
    if (playing_) engine::Sound::Stop(std::exchange(playing_, 0));
}
