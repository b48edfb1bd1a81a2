#include "game/characters/models/SmallCharacterComponents.h"

FIELDS(CharacterRendererAspectScaler, BASE(Component), defaultSize)
FIELDS(CapoAssignItem, BASE(Component))
FIELDS(CharacterVillagerMode, BASE(Component))

void CharacterRendererAspectScaler::OnChangedSize() { UNBUILT; }
void CharacterRendererAspectScaler::SetDefaultSize(float defaultSizeNew, bool doOffset) { UNBUILT; }
void CharacterRendererAspectScaler::FixPosition(float yOffset) { UNBUILT; }
void CharacterRendererAspectScaler::OnEnabled() { UNBUILT; }
void CharacterRendererAspectScaler::OnDisabled() { UNBUILT; }
