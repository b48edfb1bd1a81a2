/*
 * Works out what a hero is worth, how it looks and how its ability runs, all from the record that
 * Info() returns. CalculateCombatStats adds up level, weapon, armour and VIP bonus and fills
 * Stats.Modules; ModifyCombatStats and the damage methods then pass their values through these
 * modules, so the calculation has to come first. RefreshLevelRenderer replaces the model as a
 * whole, with skin, gear and weapon pose. AbilityLogic sits as a component on the same object,
 * counts down or watches the running ability and tells the hero when it ends.
 */
#include "game/characters/scene/Hero.h"

#include "game/account/Audio.h"
#include "game/army/HelperForCharacterInstance.h"
#include "game/army/SubStatsManager.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/boot/GameLogic.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/market/SkinLogic.h"
#include "game/render/ui/RenderComponents.h"
#include "game/rules/Perks.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"

FIELDS(Hero, BASE(Character), holderContent)
FIELDS(Mira, BASE(Hero))
FIELDS(TheDoctor, BASE(Hero))
FIELDS(BigAxeKing, BASE(Hero))
FIELDS(Kasumi, BASE(Hero))
FIELDS(Spectre, BASE(Hero))
FIELDS(GorillaKing, BASE(Hero))
FIELDS(DogeKing, BASE(Hero))
FIELDS(CopyCat, BASE(Hero))
FIELDS(AbilityLogic)

using Slot = CapoAttachmentType;

// A record with id 0 counts as not filled in. Then the one from the character data serves, so a
// hero without a record of its own still has a level and gear.
Shared<HeroInstanceInfo> Hero::Info() const {
    return instanceData && instanceData->id != 0 ? instanceData : charData->GetHeroInstanceInfo();
}
Ptr<::AbilityLogic> Hero::AbilityLogic() {
    // The component is fetched at the first call and kept, so later calls don't search the object
    // again.
    if (!_abilityLogic) _abilityLogic = Object()->Need<::AbilityLogic>();
    return _abilityLogic;
}

// ---- What it is worth with its gear

static constexpr float BareHandsRange = 0.5f;

static void AddModules(ActiveCombatStats& stats, const HeroInstanceInfo& info) {
    // The list is emptied first, otherwise each new calculation would add the same modules once
    // more.
    stats.Modules.Clear();
    for (auto& piece : info.GetAttachments()) {
        auto data = HelperForCharacterInstance::DataRef(piece);
        // Levels and modules are matched by index. A piece with more levels than its data has
        // modules would read past the end, so all of its modules are left out; fewer levels are
        // fine and just fill the first places.
        if (!data || piece->modLevels.Count() > data->modules.Count()) continue;
        for (int i = 0; i < piece->modLevels.Count(); i++)
            if (auto table = Database::Gear()->GetModule(data->modules[i]))
                if (auto module = table->CreateModule(piece->type, piece->modLevels[i])) stats.Modules.Add(module);
    }
}
void Hero::CalculateCombatStats() {
    Character::CalculateCombatStats();
    // Without a home game or character data only the base class's calculation counts.
    if (!Velmo::Game::Instance || !charData) return;
    auto info = Info();
    // The level is at least 1, so a record that still says 0 reads the data of the first level.
    int level = Stats.Level = std::max(1, info->level);
    AbilityLogic()->SetAbility(StatsInfo::GetCapoAbility(charData), info->abilityId, level, true);

    auto data = charData->GetLevelData(level);
    float damage = StatsInfo::GetDamagePerSecond(charData, level);
    float hitpoints = StatsInfo::GetMaxHitpoints(charData, level);
    // These are the values for bare hands. A weapon below replaces range and pause, but adds to
    // the damage and takes from the speed.
    float speed = data->movementSpeed, range = BareHandsRange, pause = charData->attackSpeedConstant;
    Stats.Weapon = nullptr;
    if (info->Has(Slot::WEAPON)) {
        Stats.Weapon = Database::Weapons()->GetWeaponDataById(info->weapon->id);
        Stats.WeaponLevel = info->weapon->level;
        if (auto weapon = HelperForCharacterInstance::LevelData(info->weapon)) {
            auto kind = charData->characterType();
            // These two fight at arm's length whatever they carry: a weapon gives them its damage
            // and firing pause, but the range stays 0.5.
            bool isClose = kind == CharacterType::GorillaKing || kind == CharacterType::DogeKing;
            damage += StatsInfo::GetWeaponDamage(*weapon);
            range = isClose ? BareHandsRange : weapon->attackRange;
            pause = weapon->firerate;
            // Heavier handling slows the hero down: a handling of 5 takes 0.5 off the movement
            // speed.
            speed -= 0.1f * weapon->handling;
        }
    }
    // Both pieces add to the running sums. With 100 hitpoints from the level, 30 from the torso
    // and 20 from the legs, 150 go into Initialize.
    for (auto slot : {Slot::TORSO, Slot::LEGS})
        if (auto armour =
                info->Has(slot) ? HelperForCharacterInstance::LevelData(info->GetAttachment(slot)) : nullptr) {
            damage += armour->GetDamagePerHit(false, 0, false);
            hitpoints += armour->hitpoints;
            speed += armour->mobility;
        }
    AddModules(Stats, *info);
    Stats.Initialize(damage, hitpoints, 0, range, speed, pause, charData->_name, 0);

    // The VIP bonus follows the side that the record belongs to, not always the player. It comes
    // after Initialize, on finished sums: a BaseMaxHitPoints of 150 and a modifier of 0.1 give
    // 165.
    auto vip = CharacterParts::VipOf(info->teamType);
    Stats.Damage *= 1 + VipInfo::ReturnModifierValue(VipPerkEnum::CapoAttack, vip.level, vip.premium);
    Stats.MaxHitpoints =
        Stats.BaseMaxHitPoints * (1 + VipInfo::ReturnModifierValue(VipPerkEnum::CapoHP, vip.level, vip.premium));
    // The raised maximum is taken over as the current value, so the hero starts at full health.
    Stats.Hitpoints = Stats.MaxHitpoints;
}
void Hero::ModifyCombatStats() {
    Character::ModifyCombatStats();
    // A hero whose record isn't on the friendly side counts as a guard. Its modules don't alter
    // the stats here, and the manager is told so that it can apply its own values.
    bool isGuard = Info()->teamType != TeamType::Friendly;
    if (!isGuard)
        for (auto& module : Stats.Modules) module->ModifyStats(Stats);
    SubStatsManager::ModifyStats(Stats, charData->movementType(), charData->GroupType(), isGuard,
                                 charData->ClassType());
    SetHitpoints(Stats.Hitpoints, true, ObjectDeathReason::DuringInitialization, false);
}
bool Hero::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                           bool dealDamageToShield, bool rolledCrit) {
    // Each module gets what the one before it left over, so their order can matter. The floor at 0
    // keeps strong protection from turning a hit into healing: 10 reduced by 6 and again by 6
    // gives 0, not -2.
    for (auto& module : Stats.Modules) amount = module->ModifyIncomingDamage(amount);
    return Character::RemoveHitpoints(std::max(0.0f, amount), doVisuals, attacker, isAbility, dealDamageToShield,
                                      rolledCrit);
}
float Hero::Damage() { return WModGetDamage(_attackTarget); }
float Hero::WModGetDamage(Ptr<WorldObject> target) {
    // The mark holds for one attack, so it is reset at each call.
    _gotRoll = false;
    float extra = 0;
    for (auto& module : Stats.Modules) {
        std::string reason;
        float more = module->ExtraDamage(this, target, Stats.BaseDamage, reason);
        bool isCritical = reason == "crit";
        // Only the first critical module counts in an attack. With extras of 20 (crit), 5 and 30
        // (crit) the sum is 25.
        if (isCritical && _gotRoll) continue;
        _gotRoll |= isCritical;
        extra += more;
    }
    // Only the hero's own damage loses its fraction: 12.7 with an extra of 2.5 gives 14.5.
    return extra + std::trunc(GetDamage());
}
void Hero::WModApplyDebuffs(Ptr<WorldObject> target) {
    for (auto& module : Stats.Modules) module->ApplyDebuff(this, target);
}
void Hero::WModApplyEffects(Ptr<WorldObject> target, float damage) {
    for (auto& module : Stats.Modules) module->EffectOnAttack(this, target, damage);
}
float Hero::WModGetAbilityDuration(float duration) {
    for (auto& module : Stats.Modules) duration = module->ModifyAbilityDuration(duration);
    return duration;
}

// ---- Its looks

void Hero::SetInCombatMode(bool value) {
    // The mode is remembered even without a health bar, so OnFirstTimeAppear can apply it again
    // once there is one.
    _inCombatMode = value;
    if (!_healthBar) return;
    _healthBar->SetPercentage(value ? 1 : 0);
    _healthBar->Object()->SetLocalScale(value ? 1 : 1.2f);
    if (_healthBar->mainContainer) _healthBar->mainContainer->SetLocalPosition({0.15f, value ? 0.375f : 0, -0.15f});
}
void Hero::RefreshLevelVisuals() {
    if (_healthBar) _healthBar->SetTargetLevel(Info()->level);
}
static void TellOfWeapon(Hero& hero) {
    auto info = hero.Info();
    if (hero.visualLogic())
        hero.visualLogic()->OnSetWeapon(info->Has(Slot::WEAPON), HelperForCharacterInstance::SpecialWeapon(info));
}
void Hero::CreateLevelRenderer() {
    // The base class may already have made a model; the prefab of the current level is copied only
    // if it didn't. If there is none after that either, nothing is left to dress.
    Character::CreateLevelRenderer();
    auto holder = holderContent ? holderContent.Get() : Object();
    if (!LevelRenderer)
        if (auto looks = charData->GetCurrentLevelPrefab())
            LevelRenderer = looks->Copy(holder)->Get<CharacterLevelRenderer>();
    if (!LevelRenderer) return;
    CharacterParts::Dress(*this, holder);
    LevelRenderer->Object()->SetLocalPosition({0, 0.1f, 0});
    TellOfWeapon(*this);
    LevelRenderer->InitializeCustom(Info(), LodQualityEnum::Low, false);
}
static int SkinOf(Hero& hero) {
    auto skins = GameLogic::Instance()->SkinLogic;
    if (!skins) return 0;
    int kind = hero.charData->id();
    // The player's own skins and those of the other side are kept apart, so the same kind of hero
    // can look different on each. 0 stands for no skin.
    auto worn = hero.teamType() == TeamType::Friendly ? skins->GetMyEquippedItemByType(kind)
                                                      : skins->GetOtherEquippedItemByType(kind);
    return worn ? worn->color : 0;
}
void Hero::RefreshLevelRenderer() {
    // The old model must go first, since CreateLevelRenderer makes a new one only where none is
    // set. The colours are chosen before that, so that the new model can be built with them.
    CharacterParts::DestroyModel(*this);
    SetColorSchema(SkinOf(*this));
    CreateLevelRenderer();
    RefreshLevelVisuals();
}
void Hero::OnFirstTimeAppear() {
    Character::OnFirstTimeAppear();
    if (Velmo::Game::Instance) ResetHitpoints(false);
    RefreshLevelVisuals();
    if (_healthBar) _healthBar->SetAlwaysOn(true);
    SetInCombatMode(_inCombatMode);
    _playLowHealthSound = true;
    if (auto skins = GameLogic::Instance()->SkinLogic)
        skins->RegisterSkinEquippedChanged(charData->id(), this, &Character::OnSkinChanged);
    RefreshLevelRenderer();
    CalculateCombatStats();
    ClearAbilityProjectile();
}
void Hero::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    Character::OnEvent(eventType, eventData);
    if (eventType != "HERO_LEVEL_CHANGED" || eventData->Get<int>("heroId") != charData->id()) return;
    // The model is rebuilt only at every fifth level: reaching 5 or 10 does it, reaching 6
    // doesn't.
    if (eventData->Get<int>("newLevel") % 5 == 0) RefreshLevelRenderer();
}
void Hero::OnAnimationChanged(HeroState state) {
    if (LevelRenderer) LevelRenderer->OnAnimationChanged(state);
}
Vector3 Hero::ProjectileSpawnPoint() const {
    // A model without a muzzle, or no model at all, lets projectiles start at the hero's own
    // position.
    bool hasMuzzle = LevelRenderer && LevelRenderer->ProjectileSpawnPos;
    return (hasMuzzle ? LevelRenderer->ProjectileSpawnPos.Get() : Object())->Position();
}
void Hero::Speak(Ptr<AudioData> data) {
    if (!data) return;
    // A hero has one voice: a new line cuts off the one still playing. Null data leaves the
    // present one alone.
    if (_voice) _voice->Stop();
    _voice = data->Play(Object());
}

static void ShowEffects(Hero& hero, bool isActive) {
    auto effects = hero.characterEffects();
    if (!effects) return;
    // Each effect is optional and is checked on its own, so a hero may have a circle without the
    // other.
    if (auto circle = effects->effectActiveCircle) isActive ? circle->Run() : circle->Stop();
    if (effects->effectRest && !isActive) effects->effectRest->Run();
}
void Hero::OnSpawnCompleted() {
    Character::OnSpawnCompleted();
    ShowEffects(*this, true);
    // The request is cleared as it is read, so only one spawn starts with restored hitpoints and
    // fresh combat flags.
    if (std::exchange(shouldAttackAfterSpawn, false)) {
        ResetHitpoints(true);
        OnResetCombatFlags();
    }
    if (UIButtonReference) UIButtonReference->RefreshState();
    TellOfWeapon(*this);
}

// ---- Its ability

std::string Hero::BuildCustomDescription(const AbilityInfo& info) {
    auto& level = info.LevelData();
    // Shares become percentages, so a boostDamage of 0.25 is shown as 25. For the duration the
    // longer of the two sources counts, with at most two decimals: 8 and 5.5 give 8.
    const std::pair<const char*, std::string> values[] = {
        {"{damage}", ToText(level.damage)},
        {"{heal}", ToText(level.heal)},
        {"{boostDamage}", ToText(level.boostDamage * 100)},
        {"{multiplier}", ToText(level.multiplier)},
        {"{boostSpeed}", ToText(level.boostSpeed)},
        {"{duration}", Format("{0:0.##}", std::max(info.data->duration, level.duration))},
        {"{hp}", ToText(level.hp)},
        {"{capacity}", ToText(level.capacity)},
        {"{radius}", ToText(info.data->radius)}};
    // The text is translated first and filled in afterwards, so the placeholders must stand
    // unchanged in each translation.
    std::string text = Words(info.data->desc);
    for (auto& [place, value] : values) text = Replace(text, place, value);
    return text;
}

void AbilityLogic::SetAbility(Ptr<CharacterAbilityData> ability, int index, int hLevel, bool hasAbility) {
    // The hero calls this at each calculation of its stats, which also sets the count of
    // activations back to 0.
    abilityData = ability;
    abilityIndex = index;
    heroLevel = hLevel;
    _hasAbility = hasAbility;
    activationTimes = 0;
    if (ability && ability->fakeData) abilityLevelData = *ability->fakeData;
}
bool AbilityLogic::HasTimeAbility() const {
    return abilityData && abilityData->abilityExpireType == AbilityExpireType::Timer;
}
int AbilityLogic::RequiredTokensToActivate() const {
    // Without an ability or its real data the cost is 0, and then EnoughTokens agrees even outside
    // a battle, where the points count as 0.
    return HasAnyAbility() && abilityData->realData ? abilityData->realData->cost : 0;
}
bool AbilityLogic::EnoughTokens() const {
    auto battle = CSimulationWorld::CurrentCombat();
    return (battle ? battle->CombatPoints() : 0) >= RequiredTokensToActivate();
}
void AbilityLogic::DisableAbility() {
    // The flag falls before the hero is told, so OnSkillDisabled already finds the ability
    // inactive. An index of -1 or missing data means that no hero is told.
    abilityIsActive = false;
    auto hero = abilityData && abilityIndex != -1 ? Get<Hero>() : nullptr;
    if (hero) hero->OnSkillDisabled();
}
void AbilityLogic::UseSingleAbilityCharge() {
    // This ability is used up by a single charge. Others stay active and end by their timer or
    // condition.
    if (abilityIsActive && abilityData && abilityData->abilityId == "ab_1000") DisableAbility();
}
void AbilityLogic::CheckDistanceConditions(const Vector3& attackTargetPos, const Vector3& currentPos) {
    // An active ability must have its data set, as they are read here without a check.
    bool waits = abilityIsActive && abilityData->abilityExpireType == AbilityExpireType::WaitForCondition;
    // Reaching the radius exactly is enough: with a radius of 3 the ability ends at a distance of
    // 3, but not at 3.1.
    if (!waits || Distance(attackTargetPos, currentPos) > abilityLevelData.radius) return;
    // The mark is set before the ability is switched off, so that code called from there can tell
    // a met condition from another end.
    _conditionIsMet = true;
    DisableAbility();
}
void AbilityLogic::OnFrame() {
    // A timer that is already at 0 isn't counted, so an ability started without time doesn't end
    // here.
    if (!abilityIsActive || !HasTimeAbility() || _timer <= 0) return;
    _timer -= Time::Delta();
    // The end comes in the frame that crosses zero: 0.02 s left and a frame of 0.03 s give -0.01.
    // The next frame returns early, so the hero is told once.
    if (_timer <= 0) DisableAbility();
}
