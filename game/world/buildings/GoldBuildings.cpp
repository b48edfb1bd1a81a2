#include "game/world/buildings/GoldBuildings.h"

#include "game/world/grid/World.h"

FIELDS(GoldStorage, BASE(Velmo::Storage), isMoneyStorage)
FIELDS(GoldStorageData, BASE(StorageData))
FIELDS(GoldCollector, BASE(Velmo::Producer), isMoneyProducer)
FIELDS(GoldCollectorData, BASE(ProducerData))
FIELDS(GoldProductionStatue, BASE(Decor))
FIELDS(GoldProductionStatueData, BASE(BaseDecorationData))
FIELDS(BankCashVisual, listOfCashPacks, holderBankFull, assignedBuilding, isMoneyStorage)

bool LootBursts::BurstsAt(float hitpointFraction) {
    canDoAttack = false;
    for (int i = lastAttackIndex + 1; i < valueToVisualise.Count() && !canDoAttack; i++)
        if (hitpointFraction < valueToVisualise[i]) {
            lastAttackIndex = i;
            canDoAttack = true;
        }
    return canDoAttack;
}
float GoldCollector::multiplierBonus() const {
    return _world ? _world->GetGoldProductionBonus() : Producer::multiplierBonus();
}
void GoldCollector::OnFirstFrame() {
    Producer::OnFirstFrame();
    bursts.lastAttackIndex = -1;
}
void GoldProductionStatue::OnUpgrade() {
    if (_world) _world->RefreshBuildingBonuses();
}
void BankCashVisual::OnSetBattle(Ptr<Velmo::Building> build, float cashInside, float maxCash) {
    assignedBuilding = build;
    lastHitpointPercentage = 1;
    startCashPackAmount = ToInt(RoundHalfEven(cashInside / maxCash * listOfCashPacks.Count()));
}

bool GoldStorage::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                  bool dealDamageToShield, bool rolledCrit) {
    return UNBUILT;
}
bool GoldCollector::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                    bool dealDamageToShield, bool rolledCrit) {
    return UNBUILT;
}
std::string GoldProductionStatueData::GetLevelDescription(int level) const { return UNBUILT; }
void BankCashVisual::OnFrame() { UNBUILT; }
