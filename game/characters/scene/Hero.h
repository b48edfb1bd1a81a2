/*
 * Declares a hero as it stands in the scene, together with the component that keeps its ability.
 * Hero takes part in the life of a Character by overriding its hooks for spawning, hitpoints,
 * death, levels and combat stats, and holds its ability component in _abilityLogic. That component
 * is set up through SetAbility and SetPassiveAbility, and its inline getters then answer from the
 * stored fields without computing anything.
 */
#pragma once
#include "game/characters/scene/Character.h"
#include "game/combat/sim/records/AbilityRecords.h"

class AbilityLogic;
class AudioData;
class AudioEvent;
class CharacterAbilityData;
class CombatInventoryHero;
struct HeroInstanceInfo;
// An enum class has int beneath it unless told otherwise, so this declaration is enough to pass a
// HeroState by value without knowing its enumerators.
enum class HeroState;

// A hero on its altar or on the way to it.
class Hero : public Character {
public:
    bool shouldAttackAfterSpawn = false;
    bool pendingAbilityActivation = false;
    Ref<SceneObject> holderContent;
    Ref<AudioEvent> _voice;
    Ref<ProjectileBase> _abilityProjectile;
    Shared<HeroInstanceInfo> instanceData;  // as a battle or a visit gives it
    // The leading :: is needed because the method AbilityLogic() below hides the type of the same
    // name inside this class.
    Ref<::AbilityLogic> _abilityLogic;
    Ref<CombatInventoryHero> UIButtonReference;
    bool _playLowHealthSound = false;
    bool _inCombatMode = false;
    bool _gotRoll = false;

    // Empty by default, as is OnSkillActivated, so a hero that does nothing special at these
    // moments needs no override.
    virtual void OnAbilityAction() {}
    virtual Routine RestartWalking();
    virtual void OnSkillActivated() {}
    virtual void OnSkillDisabled();

    Shared<HeroInstanceInfo> Info() const;
    Ptr<::AbilityLogic> AbilityLogic();
    bool InCombatMode() const { return _inCombatMode; }
    void SetInCombatMode(bool value);
    void RefreshLevelVisuals();
    static std::string BuildCustomDescription(const AbilityInfo& info);
    void Speak(Ptr<AudioData> data);
    void DoAbilityAnimation();
    void StopAbilityAnimation();
    void DisableMoving();
    void AsignUIButton(Ptr<CombatInventoryHero> inventoryButton);
    void OnAnimationChanged(HeroState state);
    void ClearAbilityProjectile();
    void OnResetCombatFlags();
    Vector3 ProjectileSpawnPoint() const;
    bool IsReplay() const;
    float Damage();

    // ---- What the modules of its gear do
    float WModGetDamage(Ptr<WorldObject> target);
    void WModApplyDebuffs(Ptr<WorldObject> target);
    void WModApplyEffects(Ptr<WorldObject> target, float damage);
    float WModGetAbilityDuration(float duration);

    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnFirstTimeAppear() override;
    void OnHitpointsChanged(float hitpoints) override;
    void OnDie(ObjectDeathReason reason) override;
    // The last three flags stand side by side with the same type, so swapped arguments compile
    // without a word.
    bool RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                         bool dealDamageToShield, bool rolledCrit) override;
    void RefreshLevelRenderer() override;
    void CreateLevelRenderer() override;
    void CalculateCombatStats() override;
    void ModifyCombatStats() override;
    void OnSpawnCompleted() override;
    void CombatEnded() override;
    void OnStoppedBattle() override;
    void OnCharacterAddedToCombat(bool spawnFromCombatDeploy) override;
};

// A class for each hero, so that templates can tell them apart.
class Mira : public Hero {};
class TheDoctor : public Hero {};
class BigAxeKing : public Hero {};
class Kasumi : public Hero {};
class Spectre : public Hero {};
class GorillaKing : public Hero {};
class DogeKing : public Hero {};
class CopyCat : public Hero {};

// A hero's ability: what it costs, whether it is there, and when it ends.
class AbilityLogic : public Component {
public:
    Ref<CharacterAbilityData> abilityData;
    AbilityLevelsFingerPrintData abilityLevelData;
    // -1 can't be mistaken for the first ability, which a list would count as 0.
    int abilityIndex = -1;
    int heroLevel = 0;
    int activationTimes = 0;
    bool abilityIsActive = false;
    float _timer = 0;  // seconds left
    bool _conditionIsMet = false;
    // Two empty slots at the start, so a reader must expect null entries.
    List<Ref<CharacterAbilityData>> passiveAbilityData{nullptr, nullptr};
    bool _hasAbility = false;

    void SetAbility(Ptr<CharacterAbilityData> ability, int index, int hLevel, bool hasAbility);
    // Replaces the whole list instead of filling the two slots, so its length is afterwards that
    // of the argument.
    void SetPassiveAbility(const List<Ref<CharacterAbilityData>>& abilities) { passiveAbilityData = abilities; }
    // Data alone isn't enough: with abilityData set and _hasAbility false the answer is still no.
    bool HasAnyAbility() const { return abilityData && _hasAbility; }
    bool HasTimeAbility() const;
    int RequiredTokensToActivate() const;
    bool EnoughTokens() const;
    bool AbilityIsActive() const { return abilityIsActive; }
    bool ConditionIsMet() const { return _conditionIsMet; }
    // Gives the stored seconds without looking at abilityIsActive; whether the ability is running
    // is a question for AbilityIsActive.
    float AbilityTime() const { return _timer; }
    void DisableAbility();
    void UseSingleAbilityCharge();
    void CheckDistanceConditions(const Vector3& attackTargetPos, const Vector3& currentPos);

    void OnFrame() override;
};
