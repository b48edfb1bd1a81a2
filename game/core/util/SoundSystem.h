#pragma once
#include "game/Game.h"

namespace engine {
class AudioClip;
class AudioSource;
}  // namespace engine

struct SoundEmitter {
    Ref<engine::AudioSource> source;
    bool playing = false;
    int seqId = 0;
    void Kill();
};

// A fixed number of voices for short sounds; when all are busy a sound is dropped.
class SoundSystem : public Component {
public:
    int maxAudioSources = 20;
    List<SoundEmitter> m_Emitters;
    Ref<SceneObject> m_SourceHolder;
    int m_SequenceId = 0;

    void OnPlaySound(Ptr<engine::AudioClip> clip, float pitch = 1);
    void OnCreated() override;
};
