#pragma once
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/data/records/DataHelpers.h"

class AnotherFillbar;
class CombatHeroUITheme;
class CsBaseVisuals;
class CsCharacterVisuals;
class CsHero;

// The countdown of the ability.
struct CownDownUIBase {
    Ref<Image> cdImg;  // what is left of it
    Ref<SceneObject> cdObj;
    Ref<Label> txtCoundown;
    CountdownTimer icdTimer;
};
// Shown while a passive skill is on.
struct CownDownPsSkillUIBase {
    int HeroSkill = 0;  // 2 multi-slash, 3 invisibility
    Ref<SceneObject> imgIcon;
};

// The card of a hero. Once the hero has landed it shows its health, and a tap uses its ability.
class CombatInventoryHero : public CombatInventoryItem {
public:
    Ref<CombatHeroUITheme> CurrentTheme;
    Ref<Graphic> BackgroundColor;
    Ref<AnotherFillbar> fillbar;
    Ref<SceneObject> HealthBarParent;
    Ref<SceneObject> animationPivotPulseCoins;      // pulses while the ability is ready
    Ref<SceneObject> ActivateAbilityTextContainer;  // shown then, as the next
    List<Ref<SceneObject>> goesActiveReady;
    Ref<SceneObject> abilityCostHolder;
    Ref<Label> abilityCost;  // in combat points
    CownDownUIBase cdUIActiveSkill;
    List<CownDownPsSkillUIBase> cdUIPassiveSkill;
    Ref<CsHero> commander;  // once it has landed, as the next
    Ref<CsCharacterVisuals> commanderVisual;
    Shared<AbilityServerData> actability;
    bool pendingAbilityActivation = false;  // it waits for a target
    bool _isDisabled = false;

    bool IsAlive() const;
    bool IsReady() const;  // the countdown is over
    void SetHero(const Shared<HeroInstanceInfo>& info, bool disabled);
    void UseAbility(const Vector3& position);
    void RefreshState();
    void OnCharacterSpawned(Ptr<CsCharacterVisuals> visual);
    void OnCharacterDied(Ptr<CsBaseVisuals> visual);
    void OnAbilityReady(int unitId);
    void EnableExistance();
    void Focus();
    void LoadTheme();
    void ShowGlow(bool shown);

    bool IsDead() const override { return IsDeployed() && !IsAlive(); }
    bool IsDeployed() const override { return commander != nullptr; }
    bool CanSelect() const override { return !IsDead(); }
    bool AnyLeft() const override { return !IsDeployed(); }
    bool StaysSelected() const override { return IsDeployed(); }
    void Select() override;
    void UpdateAfterUsage() override;
    void Deselect() override;
    void OnCombatTokensChanged() override { RefreshState(); }
    void ActivateAbility() override;
    void OnDeploy() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    bool HasEnoughPoints() const;
    bool HasTarget() const;
    void SetPending(bool pending);
};
