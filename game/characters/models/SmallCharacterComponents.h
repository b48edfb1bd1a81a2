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

class CapoAssignItem : public Component {};
class CharacterVillagerMode : public Component {};
