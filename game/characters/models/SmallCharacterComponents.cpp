#include "game/characters/models/SmallCharacterComponents.h"

FIELDS(CharacterRendererAspectScaler, defaultSize)
FIELDS(CapoAssignItem)
FIELDS(CharacterVillagerMode)

void CharacterRendererAspectScaler::OnChangedSize() { UNBUILT; }
void CharacterRendererAspectScaler::SetDefaultSize(float defaultSizeNew, bool doOffset) { UNBUILT; }
void CharacterRendererAspectScaler::FixPosition(float yOffset) { UNBUILT; }
void CharacterRendererAspectScaler::OnEnabled() { UNBUILT; }
void CharacterRendererAspectScaler::OnDisabled() { UNBUILT; }
