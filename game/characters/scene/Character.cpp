/*
 * Carries units on the scene from their spawn to their death, with stats, looks and sounds along
 * the way. Initialize stores the record and the team, then OnCharacterAddedToCombat works out the
 * stats and puts the character on its chunk. OnSpawnCompleted enters it in the scenario and the
 * count of active units, and OnDie takes it out again, with isDeployed keeping the count balanced.
 * The model comes from a pool and has to be returned there, so much of the code allows for
 * LevelRenderer being null.
 */
#include "game/characters/scene/Character.h"

#include "game/account/MiddlewareAudio.h"
#include "game/army/HeroesManager.h"
#include "game/army/SubStatsManager.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/market/SkinLogic.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/world/grid/World.h"

FIELDS(PathAgent, BASE(WorldObject), charData)
FIELDS(Character, BASE(PathAgent), isAttacker, shadowToManage)
FIELDS(Unit, BASE(Character))
FIELDS(AttackTargetProperties, worldObject, pathTo, DistanceFromAttacker, ChunksOnLine)

// ---- Whoever walks

Ptr<VisualizationLogic> PathAgent::visualLogic() {
    if (!_visualLogic) _visualLogic = Get<VisualizationLogic>();
    return _visualLogic;
}
// Clears isClone too, so whoever still needs it must read it first, as Character::OnSpawnCompleted
// does.
void PathAgent::OnResetFlags() {
    stunTime = 0;
    isStunned = isFlying = isDead = isDeployed = isPaused = isClone = false;
}
void PathAgent::OnSpawnCompleted() {
    // A defending hero in a live battle is kept out of the scenario's lists, while in a replay it
    // joins them like anyone else. It counts as deployed in both cases.
    bool guardsItsAltar = IsDefenderHero() && !WorldSettingsData::Current().isReplay;
    if (auto scenario = CharacterParts::Scenario(); scenario && !guardsItsAltar) {
        scenario->AddActor(this);
        if (auto character = As<Character>(this)) scenario->AddCharacter(character);
    }
    isDeployed = true;
}
// Only stores the time and shows the idle pose. Nothing here counts it down; OnExitStun has to be
// called to get the unit moving again.
void PathAgent::OnStunTroop(float time) {
    isStunned = true;
    stunTime = time;
    if (visualLogic()) visualLogic()->PlayIdleAnimation();
}
void PathAgent::OnExitStun() {
    isStunned = false;
    if (visualLogic()) visualLogic()->PlayMoveAnimation();
}
bool PathAgent::IsDefenderHero() const { return As<const Hero>(this) && teamType() == TeamType::Enemy; }

// ---- Coming and going

static Ptr<SkinLogic> Skins() { return GameLogic::Instance()->SkinLogic; }

void Character::OnEnabled() {
    PathAgent::OnEnabled();
    // Paired with the removal in OnDisabled, so a character that is switched off hears nothing of
    // world changes.
    if (Velmo::Game::Instance) Velmo::Game::Instance->OnWorldChanged.AddOnce(this, &Character::WorldChanged);
}
void Character::OnDisabled() {
    PathAgent::OnDisabled();
    if (Velmo::Game::Instance) Velmo::Game::Instance->OnWorldChanged.Remove(this, &Character::WorldChanged);
}
void Character::OnFirstFrame() {
    PathAgent::OnFirstFrame();
    if (!LevelRenderer || !charData) return;
    auto hero = As<Hero>(this);
    LevelRenderer->Initialize(charData, LodQualityEnum::Low, hero ? hero->instanceData : nullptr);
    // A skin may have been reported before the model was set up, so the stored colour is applied
    // once more after Initialize.
    LevelRenderer->SetColorScheme(_currentColorSchemeId);
}
void Character::OnFrame() {
    if (!Velmo::Game::Instance) return;
    // The inverse cancels the character's own turn, so a bar that hangs under it keeps its facing.
    if (_healthBar) _healthBar->Object()->SetLocalRotation(Object()->LocalRotation().Inverse());
    // Backwards, because RemoveEffect takes the entry out of this list and would shift the ones
    // still to come.
    for (int i = activeEffects.Count() - 1; i >= 0; i--)
        if ((activeEffects[i]->timeLeft -= Time::Delta()) <= 0) RemoveEffect(activeEffects[i]);
    auto combat = Player::Combat();
    // The rest is for a target left over when no combat is running: it is let go and the character
    // returns to its home idle.
    if (!_attackTarget || (combat && combat->IsCombat())) return;
    SetAttackTargetObject(nullptr);
    if (visualLogic()) visualLogic()->PlayHomeIdle();
}
// Reached from OnDie, Destroy and OnDestroyed, so it can run more than once for the same
// character.
static void ForgetSkin(Character& character) {
    if (character.charData && Skins())
        Skins()->UnregisterSkinEquippedChanged(character.charData->id(), &character, &Character::OnSkinChanged);
}
void Character::Destroy() {
    ForgetSkin(*this);
    PathAgent::Destroy();
}
void Character::OnDestroyed() {
    UnregisterCurrentTarget();
    ForgetSkin(*this);
    PathAgent::OnDestroyed();
}

void Character::Initialize(const Shared<UnitRecruitmentCombatContainer>& originItem, bool spawnFromCombatDeploy) {
    // The record and the team have to be in place before OnCharacterAddedToCombat, since the level
    // is read from the one and the VIP bonus is chosen by the other.
    if (auto unit = As<Unit>(this)) unit->inData = originItem;
    if (auto hero = As<Hero>(this)) {
        hero->instanceData = As<HeroInstanceInfo>(originItem);
        if (hero->instanceData) hero->instanceData->InitAttachments();
    }
    // Without a record the character counts as friendly.
    SetTeamType(originItem ? originItem->teamType : TeamType::Friendly);
    OnCharacterAddedToCombat(spawnFromCombatDeploy);
}
void Character::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    actualAttackObject = nullptr;
    didShowAttackSpot = false;
    currentPriority = nullptr;
    // The order is fixed: the first call fills the stats from level and VIP, the second alters
    // what it finds, and only then is the round prepared.
    CalculateCombatStats();
    ModifyCombatStats();
    Stats.PreBattleRound();
    // Switching off and on sends the object through OnDisabled and OnEnabled even if it was
    // already active.
    Object()->SetActive(false);
    Object()->SetActive(true);
    UpdatePosition();
    if (teamType() == TeamType::Friendly) charData->CreateAppearEffect(Object()->Position(), this);
}
static Session<int>& ActiveUnits(TeamType team) {
    return team == TeamType::Friendly ? CombatManager::ActiveFriendlyUnits : CombatManager::ActiveEnemyUnits;
}
static void StartDeployBoost(Character& character) {
    character._deployBoostActive = true;
    character._deployBoostTimer = 0;
    if (character.LevelRenderer) character.LevelRenderer->SetDeployBoost();
    auto& stats = character.Stats;
    // A percentage turned into a share: 20 gives 0.2, so a base movement speed of 2 gains 0.4.
    // AttackSpeed goes down by the same share of its original value, e.g. from 1.5 to 1.2.
    float boost = character.charData->deployBoostValue / 100;
    stats.MovementSpeed += stats.BaseMovementSpeed * boost;
    stats.AttackSpeed -= stats.OriginalAttackSpeed * boost;
    // Starts from the boosted value, so this has to follow the change of AttackSpeed.
    character._attackTimer = stats.AttackSpeed;
}
void Character::OnSpawnCompleted() {
    if (visualLogic()) visualLogic()->PlayIdleAnimation();
    OnClearPath();
    // Read before OnResetFlags wipes it, for the deploy boost further down.
    bool wasClone = isClone;
    OnResetFlags();
    PathAgent::OnSpawnCompleted();
    _attackTimer = 0;
    bool isFriend = teamType() == TeamType::Friendly;
    if (LevelRenderer) {
        LevelRenderer->OnManageShadow(true);
        LevelRenderer->SetMaterial(isFriend ? CharacterMaterialType::Reset : CharacterMaterialType::Opponent);
    }
    // Has to come after the attack timer is zeroed, because the boost sets that timer itself.
    // Clones and opponents get none.
    if (charData->hasDeployBoost && !wasClone && isFriend) StartDeployBoost(*this);
    if (shadowToManage) shadowToManage->SetActive(true);
    if (_healthBar) _healthBar->OnManageMaterials(true);
    // OnDie takes this one back, provided that isDeployed is still set then.
    ActiveUnits(teamType()) = ActiveUnits(teamType()) + 1;
}
void Character::OnDie(ObjectDeathReason reason) {
    PathAgent::OnDie(reason);
    if (!Tutorial::IsDone()) TutorialEvents::KilledUnits = TutorialEvents::KilledUnits + 1;
    isDead = true;
    if (auto scenario = CharacterParts::Scenario()) scenario->RemoveCharacter(this);
    ForgetSkin(*this);
    // Clearing the flag as it is read means a second call doesn't lower the count again, and a
    // unit that never finished spawning doesn't lower it at all.
    bool wasCounted = std::exchange(isDeployed, false);
    OnClearPath();
    // Heroes keep their model's shadow and material when they die.
    if (LevelRenderer && !As<Hero>(this)) {
        LevelRenderer->OnManageShadow(false);
        LevelRenderer->SetDeathMaterial();
    }
    if (shadowToManage) shadowToManage->SetActive(false);
    if (wasCounted) ActiveUnits(teamType()) = ActiveUnits(teamType()) - 1;
}
void Character::OnPrepareForCombat() {
    if (auto effects = characterEffects()) {
        if (effects->effectActiveCircle) effects->effectActiveCircle->Stop();
        if (effects->effectRest) effects->effectRest->Stop();
    }
    // Comes last, after the looping effects are stopped.
    Object()->SetActive(false);
}
void Character::OnStoppedBattle() {
    if (auto effects = characterEffects(); effects && effects->effectActiveCircle) effects->effectActiveCircle->Stop();
    if (visualLogic()) visualLogic()->PlayIdleAnimation();
    OnClearPath();
}
void Character::OnCheer() {
    if (charData->hasBattleEndAnim && visualLogic()) visualLogic()->PlaySpecialAnimation(-1);
}
void Character::UpdatePosition() {
    // The character's own world goes first, and the game's active one stands in when none is set.
    auto world = _world ? _world.Get() : Velmo::Game::Instance ? Velmo::Game::Instance->ActiveWorld() : nullptr;
    auto chunk = world ? world->GetChunk(Object()->Position(), true) : nullptr;
    // Off the grid the character stays listed in its last chunk. While it remains in the same
    // chunk nothing is touched and no event is raised.
    if (!chunk || locationChunk == chunk) return;
    // Leaves the old chunk before joining the new one, so two chunks never list it at once.
    if (locationChunk) locationChunk->RemoveCharacter(this);
    locationChunk = chunk;
    chunk->AddCharacter(this);
    LocationChanged.Raise();
}

// ---- The record of a spawn

// The level and one digit for each module: level 3 with modules 0 and 2 is 3103.
static int GearLevel(int level, const List<int>& modules) {
    // Starting at 100 leaves two places for the level, so the parts stay readable while the level
    // is below 100 and each module below 9. The added 1 tells module 0 from no module: level 12
    // with module 4 gives 512.
    int digit = 100;
    for (int module : modules) {
        level += (module + 1) * digit;
        digit *= 10;
    }
    return level;
}
// What the replay stores of one piece of gear. Both numbers stay 0 when nothing is worn. The
// constructors are there to bring the two kinds of gear record into the same form.
struct RecordedGear {
    int id = 0, level = 0;

    RecordedGear(const Shared<HeroInstanceInfo::AttachmentContainer>& worn) {
        if (worn && worn->id > 0) *this = {worn->id, GearLevel(worn->level, worn->modLevels)};
    }
    RecordedGear(const Shared<AttachmentServerData>& worn) {
        if (worn) *this = {worn->attachmentId, GearLevel(worn->level, worn->tiers)};
    }
    RecordedGear(int id, int level) : id(id), level(level) {}
};
void Character::ReplayAddSpawn(const Vector3& position, int level) {
    auto battle = CharacterParts::Battle();
    auto world = Velmo::Game::Instance->SecondaryWorld();
    // A replay must not record itself, and there is nothing to write to without a battle, its
    // replay data or the secondary world.
    if (WorldSettingsData::Current().isReplay || !battle || !battle->ReplayData || !world) return;
    auto chunk = world->GetChunk(position, true);
    auto hero = As<Hero>(this);
    if (!hero) {
        // Ordinary units are recorded only while the secondary world is the active one; heroes are
        // recorded without that test.
        if (Velmo::Game::Instance->ActiveWorld() == world) battle->ReplayData->AddDeploy(this, chunk->id(), level);
        return;
    }
    auto info = hero->instanceData;
    // The sign carries the side: an enemy hero of level 7 is stored as -7. Without instance data
    // the level passed in is kept.
    if (info) level = teamType() == TeamType::Enemy ? -info->level : info->level;
    // Gear comes from the hero's own instance if there is one, otherwise from what is assigned in
    // its data.
    RecordedGear weapon = info ? RecordedGear(info->weapon) : RecordedGear(charData->AssignedWeaponData());
    RecordedGear torso = info ? RecordedGear(info->torso) : RecordedGear(charData->AssignedTorsoArmorData());
    RecordedGear legs = info ? RecordedGear(info->legs) : RecordedGear(charData->AssignedLegArmorData());
    battle->ReplayData->AddDeploy(hero, chunk->id(), level, weapon.id, weapon.level, torso.id, torso.level, legs.id,
                                  legs.level, HeroServerDataItem().AbilityIndex());
}

// ---- Looks

Ptr<CharacterEffects> Character::characterEffects() {
    // Searched for below the object on first use and then kept. It may be null, so callers test
    // it.
    if (!_characterEffects) _characterEffects = Object()->GetBelow<CharacterEffects>(true);
    return _characterEffects;
}
void Character::CreateLevelRenderer() {
    PathAgent::CreateLevelRenderer();
    auto pool = GameElemetPool::Instance;
    if (!charData || !pool) return;
    LevelRenderer = pool->GetCharacterLevelRenderer(charData->id(), charData->Level(), false);
    if (!LevelRenderer) return;
    // A pooled model may still have the place and turn of its last use.
    LevelRenderer->Object()->SetLocalPosition({});
    LevelRenderer->Object()->SetLocalRotation({});
}
void Character::ReturnLevelRendererToPool() {
    if (!LevelRenderer) return;
    if (GameElemetPool::Instance) GameElemetPool::Instance->ReturnWorldObject(LevelRenderer->Object());
    // These animators belong to the model just given back, so the logic must not drive them any
    // longer.
    if (visualLogic()) visualLogic()->AnimationController.Clear();
    LevelRenderer = nullptr;
}
void Character::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) {
    // Taking a skin off, or a report without data, brings back scheme 0.
    _currentColorSchemeId = isEquipped && equippedItemData ? equippedItemData->color : 0;
    if (LevelRenderer) LevelRenderer->SetColorScheme(_currentColorSchemeId);
}
Vector3 Character::healthPosition() const { return charData ? charData->healthPosition() : Vector3(); }
Vector3 Character::healthRotation() const { return charData ? charData->healthRotation() : Vector3(); }
void Character::RefillHealthBar() {
    if (_healthBar) _healthBar->SetPercentage(1);
}
void Character::RemoveEffect(const Shared<AbilityEffectContainer>& container) {
    if (!activeEffects.Contains(container)) return;
    const auto& id = container->ability->abilityId;
    if (id == "ab_1004" || id == "ab_1005") {
        // Written back to the base values outright instead of subtracting the effect, so any other
        // change to these two speeds ends here as well.
        Stats.MovementSpeed = Stats.BaseMovementSpeed;
        Stats.AttackSpeed = Stats.OriginalAttackSpeed;
        if (LevelRenderer) LevelRenderer->Object()->SetLocalScale(1);
    }
    // Copied out before the removal: OnFrame passes a reference to the list's own entry, which is
    // no longer valid once that entry is taken out.
    auto ability = container->ability;
    activeEffects.Remove(container);
    if (ability->OnCharacterEffect && characterEffects()) characterEffects()->StopEffect(ability);
}

// ---- Sounds

static Ptr<AttachmentData> WeaponOf(Character& character) {
    auto hero = As<Hero>(&character);
    auto info = hero ? hero->Info() : nullptr;
    bool isArmed = info && info->Has(CapoAttachmentType::WEAPON);
    return isArmed ? Database::Weapons()->GetWeaponDataById(info->weapon->id) : nullptr;
}
void Character::OnShootSound() {
    // Two separate sources: infantry sounds by the kind of unit, an armed hero by its weapon.
    if (As<Infantry>(this) && MiddlewareAudio::Instance)
        MiddlewareAudio::Instance->PlayBulletShoot(charData->CharacterSwitch());
    if (auto weapon = WeaponOf(*this)) CharacterParts::Say(*this, weapon->audioShoot);
}
void Character::OnReloadSound() {
    if (auto weapon = WeaponOf(*this)) CharacterParts::Say(*this, weapon->audioReload);
}

// ---- What units are worth

int Unit::UnitLevel() const { return Clamp(inData ? inData->level : charData->ServerItemLevel(), 1, 9999); }
void Unit::CalculateCombatStats() {
    Character::CalculateCombatStats();
    if (!Velmo::Game::Instance || !charData) return;
    int level = Stats.Level = UnitLevel();
    // The bonus belongs to the unit's side, so damage and hitpoints of opponents are worked out
    // with their VIP level and not the player's.
    auto vip = CharacterParts::VipOf(teamType());
    auto data = charData->GetLevelData(level);
    Stats.Initialize(StatsInfo::GetDamagePerSecond(charData, level, true, vip.level, vip.premium),
                     StatsInfo::GetMaxHitpoints(charData, level, true, vip.level, vip.premium), 0, data->attackRange,
                     data->movementSpeed, data->attackSpeed, "", data->damageRange);
    SetHitpoints(Stats.Hitpoints, true, ObjectDeathReason::DuringInitialization, false);
}
void Unit::ModifyCombatStats() {
    Character::ModifyCombatStats();
    // Asks the record and not teamType, so a unit without a record gets no bonus here even though
    // Initialize made it friendly.
    if (inData && inData->teamType == TeamType::Friendly)
        SubStatsManager::ModifyStats(Stats, charData->movementType(), charData->GroupType(), false,
                                     CapoClassType::None);
    // Set once more, because the bonuses above may have changed the hitpoints since
    // CalculateCombatStats filled them in.
    SetHitpoints(Stats.Hitpoints, true, ObjectDeathReason::DuringInitialization, false);
}
