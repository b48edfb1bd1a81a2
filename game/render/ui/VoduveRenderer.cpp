/*
 * Shows the guide by switching on the dialogue object for an emotion and filming it into a
 * texture, which StateChanged then hands to whoever listens. PlayCharacter picks the dialogue
 * first, because ToggleState takes the camera from the last one opened.
 */
#include "game/render/ui/VoduveRenderer.h"

#include "game/ui/effects/GraphicEffects.h"

ENUM(EmotionEnum, Default)
FIELDS(CharacterDialogRenderer, useCustomCamera, customCamera, emotion)
FIELDS(VoduveRenderer, BASE(ObjectRenderer), DialogueRenderers)

void VoduveRenderer::PlayCharacter(EmotionEnum animIndex) {
    for (auto& dialogue : DialogueRenderers) {
        bool shown = dialogue->emotion == animIndex;
        dialogue->Object()->SetActive(shown);
        // Stays set after the guide is hidden, so a bare ToggleState(true) films with the same
        // camera again.
        if (shown) _lastOpenRenderer = dialogue;
    }
    ToggleState(true);
}
void VoduveRenderer::StopVoduve() {
    for (auto& dialogue : DialogueRenderers) dialogue->Object()->SetActive(false);
    ToggleState(false);
}

void VoduveRenderer::ClearTextures() {
    for (auto& dialogue : DialogueRenderers) ClearMemory(dialogue->customCamera);
    ClearMemory(renderCamera);
}
void VoduveRenderer::ToggleState(bool state) {
    // Done when switching on as well, so that a change of camera leaves no target behind on the
    // previous one.
    ClearTextures();
    Ptr<Texture> texture = nullptr;
    if (state) {
        bool hasOwn = _lastOpenRenderer && _lastOpenRenderer->useCustomCamera && _lastOpenRenderer->customCamera;
        Ptr<Camera> camera = hasOwn ? _lastOpenRenderer->customCamera : renderCamera;
        // The shared camera rests while a dialogue films with its own.
        renderCamera->Object()->SetActive(!hasOwn);
        FilmInto(camera, targetTextureSize, targetTextureDepth > 0);
        texture = camera->target;
    }
    if (content) content->SetActive(state);
    StateChanged.Raise(RenderImageType::voduve, state, texture);
}
void VoduveRenderer::iOSFix() {
    bool isShown = content && content->IsActive();  // a popup of the first seconds may need it
    // Goes through switching on once even if nobody sees the guide, then restores the hidden
    // state.
    ToggleState(true);
    if (!isShown) ToggleState(false);
}
void VoduveRenderer::OnCreated() { Instance = this; }
void VoduveRenderer::OnDestroyed() {
    ClearTextures();
    ObjectRenderer::OnDestroyed();
}
