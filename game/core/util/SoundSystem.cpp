/*
 * Plays short sounds through audio sources that are created once, under a holder kept across
 * scenes, and then reused.
 */
#include "game/core/util/SoundSystem.h"

#include "engine/sound/AudioSource.h"

FIELDS(SoundSystem, maxAudioSources)

void SoundEmitter::Kill() { source->Stop(); }

void SoundSystem::OnCreated() {
    m_SourceHolder = SceneObject::Make("SoundSystemSources");
    Scenes::Keep(m_SourceHolder);
    for (int i = 0; i < maxAudioSources; i++)
        m_Emitters.Add({SceneObject::MakeWith<engine::AudioSource>("SoundSystemSource", m_SourceHolder)});
}

void SoundSystem::OnPlaySound(Ptr<engine::AudioClip> clip, float pitch) {
    auto emitter = m_Emitters.Find([](auto& emitter) { return !emitter.source->IsPlaying(); });
    if (!emitter) return;
    // Numbers start at 1, so 0 marks a voice that has not played yet.
    emitter->seqId = ++m_SequenceId;
    emitter->source->clip = clip;
    emitter->source->pitch = pitch;
    emitter->source->Play();
}
