#include <gtest/gtest.h>

#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/data/player/Player.h"
#include "game/world/TestHome.h"

TEST(Army, Probe) {
    TestHome home;
    auto army = Managers::Recruitment();
    for (auto& unit : army->currentArmyData.units) printf("unit %d x %d %s\n", unit.id, unit.amount, unit.uniqID.c_str());
    printf("housing %d size %d ready %d camps %d\n", army->TotalHousing(), army->CurrentArmySize(), army->ReadyUnitCount(), army->ArmyCamps());
    for (auto& l : army->currentArmyData.levels) printf("level %d %d\n", l.id, l.level);
    for (auto& f : Managers::Followers()->ServerData) printf("follower %d %d %d\n", f->id, f->level, f->isAvailable);
    for (auto& f : Managers::Artillery()->ServerData) printf("artillery %d %d %d\n", f->id, f->level, f->isAvailable);
    for (auto& f : Managers::Heroes()->ServerData) printf("hero %d %d %d altar %s\n", f->id, f->Level, f->IsAvailable(), f->assignedAltar.c_str());
    for (auto* b : home.world->GetBuildings()) printf("%d %s %d\n", b->id(), b->hashId().c_str(), b->level());
    army->OnTrainUnit(9002, 3, 30000);
    printf("seconds %f total %f fill %f booster %f\n", army->TrainingSecondsLeft(), army->TrainingTotalSecondsLeft(), army->CalculatedTotalSecondsLeftWithBoosters(), army->armyBooster);
    home.Wait(12);
    printf("queue %d ready %d waiting %d camp %d\n", army->currentArmyData.queue.slots.Count(), army->ReadyUnitCount(), army->currentArmyData.waiting.Count(), army->ArmyCampUnits.Count());
}
