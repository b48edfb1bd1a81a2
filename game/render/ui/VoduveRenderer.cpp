#include "game/render/ui/VoduveRenderer.h"

ENUM(EmotionEnum, Default)
FIELDS(CharacterDialogRenderer, BASE(Component), useCustomCamera, customCamera, emotion)
FIELDS(VoduveRenderer, BASE(ObjectRenderer), DialogueRenderers)

void VoduveRenderer::PlayCharacter(EmotionEnum animIndex) { UNBUILT; }
void VoduveRenderer::StopVoduve() { UNBUILT; }
void VoduveRenderer::ToggleState(bool state) { UNBUILT; }
void VoduveRenderer::iOSFix() { UNBUILT; }
void VoduveRenderer::OnCreated() { Instance = this; }
