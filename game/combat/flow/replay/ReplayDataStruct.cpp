#include "game/combat/flow/replay/ReplayDataStruct.h"

#include "game/combat/sim/records/VillageRecords.h"

FIELDS(ReplayDataBase, replayID, step)
FIELDS(ReplayDataWorldObject, BASE(ReplayDataBase), id, level, position)
FIELDS(ReplayDataBuilding, BASE(ReplayDataWorldObject), isProcessing)
FIELDS(ReplayDataDeploy, BASE(ReplayDataWorldObject), weaponId, weaponLevelInfo, armorId, armorLevelInfo, pantsId,
       pantsLevelInfo, capoAbility)
FIELDS(ReplayDataDeath, BASE(ReplayDataBase))
FIELDS(ReplayDataTarget, BASE(ReplayDataBase), currentChunk)
FIELDS(ReplayDataAbility, BASE(ReplayDataBase), target, isCritical)
FIELDS(ReplayDataPreAbility, BASE(ReplayDataBase))
FIELDS(DamageStruct, id, step, chunkID, debugDamage)
FIELDS(DamageStructContainer, id, hp, attacks)
FIELDS(ReplayDataStruct, units, clonedUnits, deaths, targets, abilities, preabilities, buildings, obstacles, damage,
       attackerVipLevel, attackerVipPremium, combatSeed, combatFinishStep, flagID, gearSubStats)
FIELDS(ReplaySaveable, units, clonedUnits, deaths, targets, abilities, preabilities, buildings, obstacles, damage,
       debugInfo, combatSeed, attackerVipLevel, attackerVipPremium, combatFinishStep, flagID, gearSubStats,
       temp_isRevenge)

std::string ReplayDataBase::ToLine() const { return UNBUILT; }
void ReplayDataBase::FromLine(const std::string& line) { UNBUILT; }
int ReplayDataWorldObject::GetID() const { return UNBUILT; }
ObstacleDataJson ReplayDataWorldObject::ToObstacleJSON() const { return UNBUILT; }
std::string ReplayDataWorldObject::ToLine() const { return UNBUILT; }
void ReplayDataWorldObject::FromLine(const std::string& line) { UNBUILT; }
BuildingDataJson ReplayDataBuilding::ToBuildingJSON() const { return UNBUILT; }
std::string ReplayDataBuilding::ToLine() const { return UNBUILT; }
void ReplayDataBuilding::FromLine(const std::string& line) { UNBUILT; }
int ReplayDataDeploy::GetAttachmentLevel(CapoAttachmentType type) const { return UNBUILT; }
List<int> ReplayDataDeploy::GetAttachmentTiers(CapoAttachmentType type) const { return UNBUILT; }
std::string ReplayDataDeploy::ToLine() const { return UNBUILT; }
void ReplayDataDeploy::FromLine(const std::string& line) { UNBUILT; }
std::string ReplayDataTarget::ToLine() const { return UNBUILT; }
void ReplayDataTarget::FromLine(const std::string& line) { UNBUILT; }
std::string ReplayDataAbility::ToLine() const { return UNBUILT; }
void ReplayDataAbility::FromLine(const std::string& line) { UNBUILT; }
std::string ReplayDataStruct::GetNextId() { return UNBUILT; }
int ReplayDataStruct::CurrentStep() const { return UNBUILT; }
std::string ReplayDataStruct::AddActor(Ptr<WorldObject> object) { return UNBUILT; }
void ReplayDataStruct::LoadActor(const std::string& id, Ptr<WorldObject> object) { UNBUILT; }
Ptr<WorldObject> ReplayDataStruct::GetActor(const std::string& id) const { return UNBUILT; }
std::string ReplayDataStruct::GetActorId(Ptr<const WorldObject> object) const { return UNBUILT; }
void ReplayDataStruct::AddDeploy(Ptr<Character> unit, int position, int unitLevel) { UNBUILT; }
void ReplayDataStruct::AddDeploy(Ptr<Hero> unit, int position, int unitLevel, int capoWeapon, int capoWeaponLevel,
                                 int capoArmor, int capoArmorLevel, int capoPants, int capoPantsLevel,
                                 int capoAbility) {
    UNBUILT;
}
void ReplayDataStruct::AddBuilding(Ptr<WorldObject> object, int position) { UNBUILT; }
void ReplayDataStruct::AddDeath(Ptr<WorldObject> object) { UNBUILT; }
void ReplayDataStruct::AddDamage(Ptr<WorldObject> target, Ptr<WorldObject> source, bool isAbility, float damageDebug,
                                 bool rolledCrit) {
    UNBUILT;
}
void ReplayDataStruct::AddTarget(Ptr<Character> character) { UNBUILT; }
void ReplayDataStruct::AddPreAbility(Ptr<Hero> hero) { UNBUILT; }
void ReplayDataStruct::AddAbility(Ptr<Hero> hero, Ptr<Chunk> chunk, bool isCrit) { UNBUILT; }
List<Shared<ReplayDataBase>> ReplayDataStruct::GetActionQueue() const { return UNBUILT; }
ReplaySaveable::ReplaySaveable(const ReplayDataStruct& record) { UNBUILT; }
Shared<ReplayDataStruct> ReplaySaveable::ToReplayStruct() const { return UNBUILT; }
void ReplayLogic::TempSaveReplay(const Shared<ReplayDataStruct>& record) { UNBUILT; }
Shared<ReplayDataStruct> ReplayLogic::TempLoadReplay() { return UNBUILT; }
std::string ReplayLogic::DebugReplay() { return UNBUILT; }
