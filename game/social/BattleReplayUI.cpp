#include "game/social/BattleReplayUI.h"

#include "game/army/UIUnit.h"
#include "game/army/training/UIElementRecruitItem.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/data/records/BattleLogData.h"

FIELDS(UIBattleReplayUnit, amount, characterInfo, element, hero, heroInstanceInfo, unit, usage)
OPERATIONS(UIBattleReplayUnit, Refresh)
FIELDS(BattleReplayUI, BASE(WorldBaseUI), animator, combatRating, totalDamage, users, availableResource, lootResource,
       replay, troopAmount, troopLayout, troopTemplate, _troopAvailable, _troopUsage)
OPERATIONS(BattleReplayUI, Initialize, SetBattleData, Play, OnReturnHome, OnStartMatch, OnRatingUpdated)

bool UIBattleReplayUnit::Donated() const { return UNBUILT; }
void UIBattleReplayUnit::Refresh() { UNBUILT; }
void UIBattleReplayUnit::OnFirstFrame() { UNBUILT; }
void UIBattleReplayUnit::OnDestroyed() { UNBUILT; }
void BattleReplayUI::Initialize() { UNBUILT; }
void BattleReplayUI::SetBattleData() { UNBUILT; }
void BattleReplayUI::SetWorldTempalte(const WorldSettingsData& settings) { UNBUILT; }
void BattleReplayUI::Play() { UNBUILT; }
void BattleReplayUI::OnReturnHome() { UNBUILT; }
void BattleReplayUI::OnStartMatch() { UNBUILT; }
void BattleReplayUI::OnRatingUpdated() { UNBUILT; }
void BattleReplayUI::OnEnabled() { UNBUILT; }
void BattleReplayUI::OnDisabled() { UNBUILT; }
