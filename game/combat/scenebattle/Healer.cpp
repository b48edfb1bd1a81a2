/*
 * Works out how much, how far and how often a healer heals from its level data, and paces its
 * throws. MeasureHealing fills in the numbers, and ThrowWhenReady counts the delay down one fixed
 * step per call.
 */
#include "game/combat/scenebattle/Healer.h"

#include "game/basescreens/stats/UIStat.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterParts.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterData.h"

void Healer::MeasureHealing(const Character& self) {
    if (!Velmo::Game::Instance || !self.charData) return;
    int level = self.Stats.Level;
    auto vip = CharacterParts::VipOf(self.teamType());
    auto data = self.charData->GetLevelData(level);
    healAmount = StatsInfo::GetDamagePerSecond(self.charData, level, true, vip.level, vip.premium);
    healRange = data->attackRange;
    healSpeed = data->attackSpeed;
}
void Healer::ThrowWhenReady(Character& self) {
    // At zero or below it throws, so after StopThrowing sets -1 the next call throws at once.
    if (delayForThrow > 0) {
        delayForThrow -= Time::FixedStep;
        return;
    }
    delayForThrow = healSpeed;
    delayForThrowAction = 0.5f;
    if (self.visualLogic()) self.visualLogic()->PlayAttackAnimation();
}
