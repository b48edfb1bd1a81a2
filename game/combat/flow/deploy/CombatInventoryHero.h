#pragma once
#include "game/combat/flow/deploy/CombatInventory.h"

class AbilityLogic;
class AnotherFillbar;
class CombatHeroUITheme;
class CountdownTimer;
class CsBaseVisuals;
class CsCharacterVisuals;
class CsHero;
class Hero;
class TutorialTarget;
class UIImageLoader;

// The countdown of an ability.
struct CownDownUIBase {
    Ref<Image> imgIcon, cdImg;
    Ref<SceneObject> cdObj;
    Ref<Label> txtCoundown;
    Shared<CountdownTimer> icdTimer;
    Ref<Animator> animator;
};
struct CownDownPsSkillUIBase : CownDownUIBase {
    int HeroSkill = 0;  // 2 multi-slash, 3 invisibility
};

// The card of a hero. Once the hero has landed it shows its health and fires its ability.
class CombatInventoryHero : public CombatInventoryItem {
public:
    Ref<Label> abilityTokensRequired1, abilityTokensRequired2, heroLevel;
    Ref<SceneObject> _maxLevelBadge;
    Ref<CombatHeroUITheme> CurrentTheme, SavingTheme;
    Ref<Image> BorderColor, BackgroundColor;
    float FillbarBaseFull = 0, FillbarBaseMin = 0;
    Ref<UIImageLoader> imageLoader;
    Ref<AnotherFillbar> fillbar;
    Ref<SceneObject> animationPivotPulseCoins;
    Ref<Component> tween;
    Ref<SceneObject> HealthBarParent;
    Ref<SceneObject> ActivateAbilityTextContainer;
    Ref<CsHero> commander;
    Ref<CsCharacterVisuals> commanderVisual;
    bool pendingAbilityActivation = false;
    Ref<AbilityLogic> abilityLogic;
    Ref<TutorialTarget> tuttarget;
    bool _isDisabled = false;
    bool didSelect = false;
    CownDownUIBase cdUIActiveSkill;
    List<Ref<SceneObject>> goesActiveReady;
    List<CownDownPsSkillUIBase> cdUIPassiveSkill;
    Shared<AbilityServerData> actability;

    bool IsAlive() const;
    void SetHero(const Shared<HeroInstanceInfo>& info, bool disabled);
    void SetHero(Ptr<Hero> hero);
    void UseAbility(const Vector3& position);
    void RefreshState();
    void OnCharacterSpawned(Ptr<CsCharacterVisuals> visual);
    void OnCharacterDied(Ptr<CsBaseVisuals> visual);
    void OnAbilityReady(int unitId);
    void OnHeroHitpointsChanged(float hitpoints);
    void SetNewDead();
    void EnableExistance();
    void DisableActiveGlow();
    void LoadTheme();
    void SaveToTheme();

    bool IsDead() const override;
    bool IsDeployed() const override;
    void Setup() override;
    bool CanSelect() const override { return !IsDead(); }
    bool AnyLeft() const override { return !IsDeployed(); }
    void Select() override;
    void UpdateAfterUsage() override;
    void Deselect() override;
    void Focus() override;
    void OnCombatTokensChanged() override { RefreshState(); }
    void ActivateAbility() override;
    void OnDeploy() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
