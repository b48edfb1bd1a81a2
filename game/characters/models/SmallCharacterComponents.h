#pragma once
#include "game/Game.h"

// Fits a character's picture to the shape of the screen.
class CharacterRendererAspectScaler : public Component {
public:
    float defaultSize = 2050;
    bool _doOffset = false;

    void OnChangedSize();
    void SetDefaultSize(float defaultSizeNew, bool doOffset);
    void FixPosition(float yOffset);

    void OnEnabled() override;
    void OnDisabled() override;
};

enum class EmotionEnum { Default = 0 };

// One pose of the guide.
class CharacterDialogRenderer : public Component {
public:
    bool useCustomCamera = false;
    Ref<engine::Camera> customCamera;
    EmotionEnum emotion = EmotionEnum::Default;
};

class CapoAssignItem : public Component {};
class CharacterVillagerMode : public Component {};
