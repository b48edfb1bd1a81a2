#include "game/social/UIWindowBattleReplayInfo.h"

FIELDS(BattleReplayInfo, BASE(BattleLogData), attacker, defender)
FIELDS(UIBattleReplayInfoResult, colorLost, colorWin, info, percentText, resultText, shadow, stars, data)
OPERATIONS(UIBattleReplayInfoResult, Refresh)
FIELDS(UIWindowBattleReplayInfo, BASE(UIWindow))
FIELDS(UIBattleReplayInfoView, BASE(UIView), avatar, id, info, cardLayout, inviteText, resource, result, unitTemplate)
OPERATIONS(UIBattleReplayInfoView, Refresh, OnWatch)
void UIBattleReplayInfoResult::Refresh() { UNBUILT; }
void UIBattleReplayInfoView::Refresh() { UNBUILT; }
void UIBattleReplayInfoView::OnWatch() { UNBUILT; }
