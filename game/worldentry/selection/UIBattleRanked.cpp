#include "game/worldentry/selection/UIBattleRanked.h"

FIELDS(UIBattleRanked, infoAttackCostIcon, attackCost, findButton, cancelButton, shieldCost, trophies)
OPERATIONS(UIBattleRanked, FindMatch, CancelMatchmaking, ShowHolderAttackCost)

void UIBattleRanked::FindMatch() { UNBUILT; }
void UIBattleRanked::RequestMatchmaking() { UNBUILT; }
void UIBattleRanked::CancelMatchmaking() { UNBUILT; }
void UIBattleRanked::ShowHolderAttackCost() { UNBUILT; }
void UIBattleRanked::OnMatchmakingLoopStarted() { UNBUILT; }
void UIBattleRanked::OnBackHome() { UNBUILT; }
bool UIBattleRanked::ArmyBaseStateGood() { return UNBUILT; }
void UIBattleRanked::OnEnabled() { UNBUILT; }
void UIBattleRanked::OnFirstFrame() { UNBUILT; }
void UIBattleRanked::OnFrame() { UNBUILT; }
void UIBattleRanked::OnDisabled() { UNBUILT; }
