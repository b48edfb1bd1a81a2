#pragma once
#include "game/render/ui/ObjectRenderer.h"

enum class EmotionEnum { Default = 0 };  // others are plain numbers

// The guide with one emotion.
class CharacterDialogRenderer : public Component {
public:
    bool useCustomCamera = false;
    Ref<Camera> customCamera;
    EmotionEnum emotion = EmotionEnum::Default;
};

// The guide who speaks in dialogues and windows.
class VoduveRenderer : public ObjectRenderer {
public:
    using ObjectRenderer::ToggleState;

    inline static Ref<VoduveRenderer> Instance;
    List<Ref<CharacterDialogRenderer>> DialogueRenderers;
    Ref<CharacterDialogRenderer> _lastOpenRenderer;

    void PlayCharacter(int animIndex) { PlayCharacter(EmotionEnum(animIndex)); }
    void PlayCharacter(EmotionEnum animIndex);
    void StopVoduve();
    void ToggleState(bool state);
    void iOSFix();

    void OnCreated() override;
    void OnDestroyed() override;

private:
    void ClearTextures();
};
