#include "game/characters/scene/CharacterSnapshot.h"

FIELDS(UIHeroItem, id, level)
FIELDS(CharacterSnapshot, TotalCharacters, TotalMachinery, TotalSoldiers, TotalMedics)

CharacterSnapshot::CharacterSnapshot(bool getWorldData, bool ignoreParrentChange, bool ignoreFamilyHideoutUnits,
                                     bool onlyHideoutUnits) {
    UNBUILT;
}
void CharacterSnapshot::AddUnits(int id, int amount) { UNBUILT; }
void CharacterSnapshot::AddHideoutUnits() { UNBUILT; }
void CharacterSnapshot::Add(Ptr<Hero> hero) { UNBUILT; }
void CharacterSnapshot::Add(Ptr<Machinery> machinery) { UNBUILT; }
void CharacterSnapshot::Add(Ptr<Infantry> infantry) { UNBUILT; }
void CharacterSnapshot::Remove(Ptr<Hero> hero) { UNBUILT; }
void CharacterSnapshot::Remove(Ptr<Infantry> infantry) { UNBUILT; }
void CharacterSnapshot::Remove(Ptr<Machinery> machinery) { UNBUILT; }
void CharacterSnapshot::Clear() { UNBUILT; }
