#include "game/render/ui/EffectRenderers.h"

ENUM(EffectRendererType, rarityRare, rarityEpic, rarityLegendary, FightVictory, FightDefeat, FamilyFlag,
     CombatAbilityActivate, GearUpgradeProcess, GearUpgradeBlow, FamilyIcon, LootboxPrize, capoassountfront,
     capoassountback, capotankfront, caposupportfront, rankeffect1, rankeffect2, rankeffect3, rankeffect4, rankeffect5,
     sparks)
FIELDS(EffectRenderer, holder, type, renderTextureSize, renderTextureDepth, isShownOnUI)
FIELDS(EffectRenderers, BASE(Component), effectRenderers)

Shared<EffectRenderers::EffectRenderer> EffectRenderers::GetEffectByType(EffectRendererType type) { return UNBUILT; }
bool EffectRenderers::RemoveEffectRendererDependecy(const Shared<EffectRenderer>& effectRenderer) { return UNBUILT; }
void EffectRenderers::DisableByType(EffectRendererType type) { UNBUILT; }
void EffectRenderers::DisableAll() { UNBUILT; }
void EffectRenderers::OnCreated() { UNBUILT; }
