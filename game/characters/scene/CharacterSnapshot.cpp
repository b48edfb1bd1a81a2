#include "game/characters/scene/CharacterSnapshot.h"

FIELDS(UIHeroItem, id, level)
FIELDS(CharacterSnapshot, TotalCharacters, TotalMachinery, TotalSoldiers, TotalMedics)

CharacterSnapshot::CharacterSnapshot(bool getWorldData, bool ignoreParrentChange, bool ignoreFamilyHideoutUnits,
                                     bool onlyHideoutUnits) {
    UNBUILT;
}
void CharacterSnapshot::AddUnits(int id, int amount) { UNBUILT; }
void CharacterSnapshot::AddHideoutUnits() { UNBUILT; }
void CharacterSnapshot::Add(Hero* hero) { UNBUILT; }
void CharacterSnapshot::Add(Machinery* machinery) { UNBUILT; }
void CharacterSnapshot::Add(Infantry* infantry) { UNBUILT; }
void CharacterSnapshot::Remove(Hero* hero) { UNBUILT; }
void CharacterSnapshot::Remove(Infantry* infantry) { UNBUILT; }
void CharacterSnapshot::Remove(Machinery* machinery) { UNBUILT; }
void CharacterSnapshot::Clear() { UNBUILT; }
