#include "game/combat/flow/deploy/CombatInventoryHero.h"

#include "game/data/definitions/UIDatabase.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(CownDownUIBase, imgIcon, cdImg, cdObj, txtCoundown, animator)
FIELDS(CownDownPsSkillUIBase, BASE(CownDownUIBase), HeroSkill)
FIELDS(CombatInventoryHero, BASE(CombatInventoryItem), abilityTokensRequired1, abilityTokensRequired2, heroLevel,
       _maxLevelBadge, CurrentTheme, SavingTheme, BorderColor, BackgroundColor, FillbarBaseFull, FillbarBaseMin,
       imageLoader, fillbar, animationPivotPulseCoins, tween, HealthBarParent, ActivateAbilityTextContainer, tuttarget,
       cdUIActiveSkill, goesActiveReady, cdUIPassiveSkill)

bool CombatInventoryHero::IsAlive() const { return UNBUILT; }
void CombatInventoryHero::SetHero(const Shared<HeroInstanceInfo>& info, bool disabled) { UNBUILT; }
void CombatInventoryHero::SetHero(Ptr<Hero> hero) { UNBUILT; }
void CombatInventoryHero::UseAbility(const Vector3& position) { UNBUILT; }
void CombatInventoryHero::RefreshState() { UNBUILT; }
void CombatInventoryHero::OnCharacterSpawned(Ptr<CsCharacterVisuals> visual) { UNBUILT; }
void CombatInventoryHero::OnCharacterDied(Ptr<CsBaseVisuals> visual) { UNBUILT; }
void CombatInventoryHero::OnAbilityReady(int unitId) { UNBUILT; }
void CombatInventoryHero::OnHeroHitpointsChanged(float hitpoints) { UNBUILT; }
void CombatInventoryHero::SetNewDead() { UNBUILT; }
void CombatInventoryHero::EnableExistance() { UNBUILT; }
void CombatInventoryHero::DisableActiveGlow() { UNBUILT; }
void CombatInventoryHero::LoadTheme() { UNBUILT; }
void CombatInventoryHero::SaveToTheme() { UNBUILT; }
bool CombatInventoryHero::IsDead() const { return UNBUILT; }
bool CombatInventoryHero::IsDeployed() const { return UNBUILT; }
void CombatInventoryHero::Setup() { UNBUILT; }
void CombatInventoryHero::Select() { UNBUILT; }
void CombatInventoryHero::UpdateAfterUsage() { UNBUILT; }
void CombatInventoryHero::Deselect() { UNBUILT; }
void CombatInventoryHero::Focus() { UNBUILT; }
void CombatInventoryHero::ActivateAbility() { UNBUILT; }
void CombatInventoryHero::OnDeploy() { UNBUILT; }
void CombatInventoryHero::OnEnabled() {
    CombatInventoryItem::OnEnabled();
    UNBUILT;
}
void CombatInventoryHero::OnDisabled() {
    CombatInventoryItem::OnDisabled();
    UNBUILT;
}
void CombatInventoryHero::OnFrame() { UNBUILT; }
