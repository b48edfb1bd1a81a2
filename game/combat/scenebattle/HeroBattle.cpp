/*
 * Takes a hero through a battle in the scene: joining, losing health, dying and ending its
 * ability. A hero the player deploys is paused, plays its appear animation and finishes spawning a
 * second later; others finish at once. The pause is shared, since the ability animation sets and
 * clears the same isPaused. Death and a disabled skill both drop the pending activation and
 * refresh the hero's button.
 */
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/render/ui/RenderComponents.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/World.h"

// ---- In a battle of the scene

bool Hero::IsReplay() const { return _world && _world->settings().isReplay; }
void Hero::AsignUIButton(Ptr<CombatInventoryHero> inventoryButton) { UIButtonReference = inventoryButton; }
void Hero::OnResetCombatFlags() { CharacterParts::BecomeTarget(*this); }
void Hero::DisableMoving() {
    isPaused = true;
    OnClearPath();
    UnregisterCurrentTarget();
    // Starts the timer from a whole attack interval rather than from what was left of the last
    // one.
    _attackTimer = Stats.AttackSpeed;
}
Routine Hero::RestartWalking() {
    // Keeps the hero paused while it appears; the spawn is completed only after the pause is
    // lifted.
    co_await Seconds(1);
    isPaused = false;
    if (visualLogic()) visualLogic()->PlayMoveAnimation();
    OnSpawnCompleted();
}
void Hero::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) {
    Character::OnCharacterAddedToCombat(spawnFromCombatDeploy);
    if (LevelRenderer) {
        if (instanceData)
            LevelRenderer->InitializeCustom(instanceData, LodQualityEnum::Low, false);
        else
            LevelRenderer->Initialize(charData, LodQualityEnum::Low);
        LevelRenderer->Object()->SetLocalRotation({});
    }
    if (holderContent) holderContent->SetLocalScale(Database::Characters()->GetHeroSize(true));
    SetInCombatMode(true);
    shouldAttackAfterSpawn = true;
    bool isDeployedByPlayer = spawnFromCombatDeploy && teamType() == TeamType::Friendly;
    if (isDeployedByPlayer) DisableMoving();
    if (visualLogic()) {
        if (isDeployedByPlayer)
            visualLogic()->PlayAppear();
        else
            visualLogic()->PlayMoveAnimation();
    }
    Object()->SetLocalEuler({0, 225, 0});
    if (isDeployedByPlayer)
        StartRoutine(RestartWalking());
    else
        OnSpawnCompleted();
}
static void ShowEffects(Hero& hero, bool isActive) {
    auto effects = hero.characterEffects();
    if (!effects) return;
    if (auto circle = effects->effectActiveCircle) isActive ? circle->Run() : circle->Stop();
    // The circle follows isActive both ways, but the rest effect is only started here, never
    // stopped.
    if (effects->effectRest && !isActive) effects->effectRest->Run();
}
void Hero::OnHitpointsChanged(float hitpoints) {
    Character::OnHitpointsChanged(hitpoints);
    // With 1000 maximum hitpoints this holds from just above 0 up to 400, so a killing blow
    // doesn't trigger the phrase.
    bool isLow = hitpoints > 0 && hitpoints <= Stats.MaxHitpoints * 0.4f;
    if (!_playLowHealthSound || !isLow || teamType() != TeamType::Friendly || !Tutorial::IsDone()) return;
    // Cleared only once every condition has passed, so an enemy hero or the tutorial doesn't use
    // the phrase up. Further hits stay silent while it is false.
    _playLowHealthSound = false;
    Speak(charData->audioPhraseLowHealth);
}
void Hero::OnDie(ObjectDeathReason reason) {
    Character::OnDie(reason);
    if (teamType() == TeamType::Friendly) Speak(charData->audioDie());
    ShowEffects(*this, false);
    CharacterParts::LeaveBattle(*this);
    if (visualLogic()) visualLogic()->PlayDeathAnimation();
    if (UIButtonReference) UIButtonReference->RefreshState();
    AbilityLogic()->DisableAbility();
    pendingAbilityActivation = false;
}
void Hero::CombatEnded() { AbilityLogic()->DisableAbility(); }
void Hero::OnStoppedBattle() {
    Character::OnStoppedBattle();
    ClearAbilityProjectile();
}

// ---- Its ability

void Hero::DoAbilityAnimation() {
    if (visualLogic()) visualLogic()->PlaySpecialAnimation(-1);
    isPaused = true;
    Tweens::After(1, this, [this] { StopAbilityAnimation(); });
}
void Hero::StopAbilityAnimation() {
    isPaused = false;
    if (visualLogic()) visualLogic()->InstantSetCorrectState();
}
void Hero::ClearAbilityProjectile() {
    // The projectile goes away slowly but the pointer is dropped at once, so a second call does
    // nothing.
    if (_abilityProjectile) _abilityProjectile->DisableAndRemoveSlowly();
    _abilityProjectile = nullptr;
}
void Hero::OnSkillDisabled() {
    // Read before the flag is cleared below: only a hero whose activation was pending turns the
    // shared overlay off.
    if (pendingAbilityActivation && HudManager::Instance && HudManager::Instance->Combat)
        HudManager::Instance->Combat->ToggleAbilityOverlayIndicator(false);
    pendingAbilityActivation = false;
    if (UIButtonReference) {
        UIButtonReference->pendingAbilityActivation = false;
        UIButtonReference->RefreshState();
    }
    ClearAbilityProjectile();
}
