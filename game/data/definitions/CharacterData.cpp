#include "game/data/definitions/CharacterData.h"

#include "game/account/Audio.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/render/quality/ColorScheme.h"

FIELDS(UIButton::StyleBase, baseColor, edgeColor)
FIELDS(UIButton::StyleWithGradient, BASE(UIButton::StyleBase), gradientColor)
FIELDS(CombatPrioraty, _race, _multiplier)
FIELDS(CombatOptions, _prioraties)
FIELDS(CharacterUpgradeData::UpgradeData, common_tag, rare_tag, cash, elixir, time, power, requiredManagerLevel)
FIELDS(CharacterUpgradeData, capos, units, artillery)
FIELDS(CharacterLevelData, currentLevel, GroupType, visualLevel, _hitpoints, damagePerSecond, attackSpeed, attackRange,
       movementSpeed, dieDamage, dieRange, damageRange, recoveringTime, perkID, unitPrice, unitFlowerPrice, unitCount,
       levelUpgradeData)
FIELDS(Characters::Data::CharacterAttackVFXData, prefab, delay, localPosition, localRotation, localScale)
FIELDS(CharacterData, BASE(DataAsset), includeInLists, _id, Type, _classType, _name, _description, wallMultiplier,
       dieRange, dieDamage, _targetType, rotateSpeed, unitCapacity, unitHiringTime, ability, passiveAbilities,
       attackSpeedConstant, startLevel, _levels, hasDeployBoost, deployBoostTime, deployBoostValue, StatsSetup, _prefab,
       _appearEffect, defaultTorsoColor, defaultLegsColor, LevelPrefabs, characterColorSchemes, _prefabHighPoly,
       _iconLevels, _iconLargeLevels, _iconHeadToCeiling, bodyMaterial, legMaterial, abilityVideo, _audioDeploy,
       _audioReload, _audioDie, _characterSwitch, _characterWeaponSwitch, audioPhraseSelectBase,
       audioPhraseAssignWindow, audioPhraseUpgradeFinish, audioPhraseSelectCombat, audioPhraseDeploy, audioPhraseAction,
       audioPhraseAfterAbility, audioPhraseLowHealth, audioCapoSpecialAbility, audioFollowerAttack,
       audioFollowerPhraseSelectBase, audioFollowerPhraseSelectCombat, audioArtillerySelect, unitColor,
       unitColorHighlight, style1, altarPositionOffset, canShootOverWalls, _attackType, _damageType, _combatOptions,
       _movementType, _healthPivot, _healthRotationPivot, unitGroundOffest, _rendererPosition, _rendererRotation,
       _rendererScale, maxAttackAnims, isDebugAttackIndex, debugAttackAnimIndex, hasReloadAnim, maxAttackAnims_Special,
       hasBattleEndAnim, weaponRotationVec, attackAnimRotationOffsets, animationRunSpeedFactor,
       animationWalkSpeedFactor, characterDeathVFXData, deathVFXDuration, attackVFXs)
FIELDS(CharacterDeathVFXData, BASE(DataAsset), mainVFXPrefab, sparkBodyVFXPrefab, sparkWeaponVFXPrefab, scaleFromOrigin,
       shaderMaskDelay, shaderMaskDuration, shaderDisappearDelay, shaderDisappearDuration, sparkVFXDelay, mainVFXDelay)

List<BuildingRace> CombatOptions::prioraties() const {
    List<BuildingRace> races;
    for (auto& prioraty : _prioraties) races.Add(prioraty.race());
    return races;
}
int CombatOptions::GetMultiplier(BuildingRace race) const {
    for (auto& prioraty : _prioraties)
        if (prioraty.race() == race) return prioraty.multiplier();
    return 1;
}

void CharacterLevelData::UpdateCapoLevelData(const CharacterLevelInfoData& data) { UNBUILT; }
void CharacterLevelData::UpdateFollowerLevelData(const CharacterLevelInfoData& data) { UNBUILT; }
void CharacterLevelData::UpdateMachineryLevelData(const CharacterLevelInfoData& data) { UNBUILT; }

// ---- Configuration

void CharacterData::OnUpdateHeroDataFromServer(const BasicCharacterData& data) { UNBUILT; }
void CharacterData::OnUpdateFollowerDataFromServer(const BasicCharacterData& data) { UNBUILT; }
void CharacterData::OnUpdateMachineryDataFromServer(const BasicCharacterData& data) { UNBUILT; }
void CharacterData::ParsePriorities(const std::string& pLine) { UNBUILT; }

// ---- Kind, identity and texts

bool CharacterData::IsRobot() const {
    using enum CharacterType;
    return _id == Healcopter || _id == BoomKart || _id == Phage || _id == Colossus;
}
UnitFactoryGroup CharacterData::UnitFactoryGroup() const {
    if (IsInfantryUnit()) return ::UnitFactoryGroup::Infantry;
    if (IsAirUnit()) return ::UnitFactoryGroup::Aircraft;
    return IsMachineryUnit() ? ::UnitFactoryGroup::Vehicles : ::UnitFactoryGroup::Heroes;
}
std::string CharacterData::Name() const { return StringExtensions::Translate(_name); }
std::string CharacterData::description() const { return StringExtensions::Translate(_description); }
TargetType CharacterData::GetTargetType() const {
    TargetType type;
    return TryParse(_targetType, type) ? type : TargetType::None;
}
std::string CharacterData::Target() const {
    switch (GetTargetType()) {
        case TargetType::Ground:
            return StringExtensions::Translate("ground");
        case TargetType::Air:
            return StringExtensions::Translate("air");
        case TargetType::Both:
            return StringExtensions::Translate("groundAndAir");
        default:
            return _targetType;
    }
}
std::string CharacterData::favoriteTarget() const { return UNBUILT; }

// ---- Levels

Shared<CharacterLevelData> CharacterData::GetLevelData(int neededLevel) const {
    return neededLevel < _levels.Count() ? _levels[std::max(neededLevel - 1, 0)] : _levels.Last();
}
Ptr<SceneObject> CharacterData::GetLevelPrefab(int level) const {
    if (LevelPrefabs.Empty()) return nullptr;
    return LevelPrefabs[Clamp(GetLevelData(level)->visualLevel - 1, 0, LevelPrefabs.Count() - 1)];
}
int CharacterData::GetLevelImageRenderer() const {
    int level = Level();
    return _id != CharacterType::Mira || level < 0 ? level : std::min(level / 10 + 1, 6);
}

// ---- What the player has of it

Shared<HeroServerDataItem> CharacterData::ServerItem() const { return UNBUILT; }
Shared<UnitServerData> CharacterData::ServerItemUnit() const { return UNBUILT; }
int CharacterData::ServerItemLevel() const { return UNBUILT; }
int CharacterData::Level() const { return UNBUILT; }
bool CharacterData::IsAvailableForUser() const { return UNBUILT; }
void CharacterData::DebugSetLevel(int value) { UNBUILT; }

bool CharacterData::HasWeapon() const { return UNBUILT; }
bool CharacterData::HasTorsoArmor() const { return UNBUILT; }
bool CharacterData::HasLegArmor() const { return UNBUILT; }
Shared<AttachmentServerData> CharacterData::AssignedWeaponData() const { return UNBUILT; }
Shared<AttachmentServerData> CharacterData::AssignedTorsoArmorData() const { return UNBUILT; }
Shared<AttachmentServerData> CharacterData::AssignedLegArmorData() const { return UNBUILT; }
int CharacterData::TotalArmorHitpoints() const { return UNBUILT; }
float CharacterData::TotalArmorMobility() const { return UNBUILT; }
int CharacterData::GetTotalHitpoints(Ptr<const HeroInstanceInfo> info) const { return UNBUILT; }
float CharacterData::GetTotalMobility(Ptr<const HeroInstanceInfo> info) const { return UNBUILT; }
Shared<HeroInstanceInfo::AttachmentContainer> CharacterData::GetAttachementInfo(const std::string& id) {
    return UNBUILT;
}
Shared<HeroInstanceInfo> CharacterData::GetHeroInstanceInfo() const { return UNBUILT; }
Shared<HeroInstanceInfo> CharacterData::GetHeroUserInstanceInfo(const UserProfileData_Hero& hData) { return UNBUILT; }
int CharacterData::GetOnlyHeroDamage(Shared<HeroInstanceInfo> info) const { return UNBUILT; }

// ---- Combat values

int CharacterData::GetHitpoints(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    return UNBUILT;
}
int CharacterData::GetDamagePerSecond(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    return UNBUILT;
}
int CharacterData::GetDamagePerHit(int level, bool includeVipBonus, int vipLevel, bool hasPremium) const {
    return UNBUILT;
}
Ptr<CharacterAbilityData> CharacterData::GetAbility() const { return Database::Characters()->GetAbilityData(ability); }
List<Ref<CharacterAbilityData>> CharacterData::GetPassiveAbility() const {
    List<Ref<CharacterAbilityData>> abilities;
    for (auto& id : passiveAbilities)
        if (auto passive = Database::Characters()->GetAbilityData(id)) abilities.Add(passive);
    return abilities;
}
Shared<AbilityInfo> CharacterData::GetAbilityInfo() const {
    return New<AbilityInfo>(AbilityInfo{CombatTableManager::GetAbility(id()), ServerItemLevel()});
}

// ---- The next upgrade

int CharacterData::BuildingLevelReq() const { return UNBUILT; }
int CharacterData::RequiredTokensForUpgrade() const { return UNBUILT; }
int CharacterData::RequiredSpecialTokenAmountForUpgrade() const { return UNBUILT; }
int CharacterData::RequiredResourceForUpgrade(ResourceType resource) const { return UNBUILT; }
int CharacterData::GetUpgradeTimeOriginal() const { return UNBUILT; }
int CharacterData::GetUpgradeTime() const { return UNBUILT; }
int CharacterData::GetTokensAmount() const { return UNBUILT; }
int CharacterData::GetSpecialTokensAmount() const { return UNBUILT; }
bool CharacterData::EnoughTokensForUpgrade() const {
    return GetTokensAmount() >= RequiredTokensForUpgrade() &&
           GetSpecialTokensAmount() >= RequiredSpecialTokenAmountForUpgrade();
}
int CharacterData::MaxUpgradeLevelByBuildingLevel(int buildingLevel) const { return UNBUILT; }
int CharacterData::GetUpgradePower(int level) const {
    return Database::Characters()->GetUpgradeRequirementsByLevel(level, Type, id())->power;
}
int CharacterData::GetCurrentPowerpoints(int level) const {
    int sum = 0;
    for (int i = 1; i <= level; i++) sum += GetUpgradePower(i);
    return sum;
}
bool CharacterData::CanUpgrade() const { return UNBUILT; }
bool CharacterData::IsNextLevelReachable(int level) const { return UNBUILT; }
bool CharacterData::IsMaxLevelReached(int level) const { return UNBUILT; }
bool CharacterData::HasMaximumLevel() const { return UNBUILT; }
int CharacterData::UnlocksAtLevel() { return UNBUILT; }
Ptr<BuildingData> CharacterData::FactoryData() const { return UNBUILT; }
int CharacterData::HiringTime() const { return UNBUILT; }
float CharacterData::GetTrainingTime() const { return UNBUILT; }
float CharacterData::GetUnitRecruitTime() const { return UNBUILT; }

// ---- Voice, effects and figures

Ptr<AudioData> CharacterData::GetSpeech(SpeechId speechId) const {
    switch (speechId) {
        case SpeechId::_audioDeploy:
        case SpeechId::audioPhraseDeployUnit:
            return _audioDeploy;
        case SpeechId::_audioReload:
            return _audioReload;
        case SpeechId::_audioDie:
            return _audioDie;
        case SpeechId::audioPhraseSelectBase:
            return audioPhraseSelectBase;
        case SpeechId::audioPhraseAssignWindow:
            return audioPhraseAssignWindow;
        case SpeechId::audioPhraseUpgradeFinish:
            return audioPhraseUpgradeFinish;
        case SpeechId::audioPhraseSelectCombat:
            return audioPhraseSelectCombat;
        case SpeechId::audioPhraseDeploy:
            return audioPhraseDeploy;
        case SpeechId::audioPhraseAction:
            return audioPhraseAction;
        case SpeechId::audioPhraseAfterAbility:
            return audioPhraseAfterAbility;
        case SpeechId::audioPhraseLowHealth:
            return audioPhraseLowHealth;
        case SpeechId::audioCapoSpecialAbility:
            return audioCapoSpecialAbility;
        case SpeechId::audioFollowerAttack:
            return audioFollowerAttack;
        case SpeechId::audioArtillerySelect:
            return audioArtillerySelect;
        default:
            return nullptr;
    }
}
void CharacterData::CreateAppearEffect(const Vector3& pos, Ptr<WorldObject> follow) { UNBUILT; }
void CharacterData::CreateCharacterEffect(CharacterEffectType type, Ptr<SceneObject> target, Ptr<WorldObject> follow) {
    UNBUILT;
}
Ptr<Character> CharacterData::GetCharacterInstance(TeamType team) { return UNBUILT; }
