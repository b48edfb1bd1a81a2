#include "game/combat/presentation/BattleReplayControls.h"

FIELDS(BattleStarReward, rectOfStar, textRandom, cgStar, cgBlink, cgText)
FIELDS(BattleReplay::BattleReplayTimeScale, play, timeScale, timeScales)
OPERATIONS(BattleReplay::BattleReplayTimeScale, OnSpeed, OnReplay)
FIELDS(BattleReplay::BattleReplayTime, text)
FIELDS(BattleReplay::BattleReplayResource, gold, oil)
FIELDS(BattleReplay::BattleReplayUser, avatar, avatarFrame, clanLayout, clan, clanAvatar, hqLevel, nickname)

void BattleStarReward::OnShowStarProgress(const Vector3& targetVec, int starIndex, bool isHQ) { UNBUILT; }
Routine BattleStarReward::Animate(Vector3 targetVec) { return UNBUILT; }
void BattleStarReward::OnDestroyStar() { UNBUILT; }
void BattleReplay::BattleReplayTimeScale::Refresh() { UNBUILT; }
void BattleReplay::BattleReplayTimeScale::OnSpeed() { UNBUILT; }
void BattleReplay::BattleReplayTimeScale::OnReplay() { UNBUILT; }
void BattleReplay::BattleReplayTimeScale::OnDisabled() { UNBUILT; }
void BattleReplay::BattleReplayTimeScale::OnFrame() { UNBUILT; }
void BattleReplay::BattleReplayTime::OnFrame() { UNBUILT; }
