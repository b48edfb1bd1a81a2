/*
 * Shows gold buildings losing their loot in battle, and ties gold production to the world's bonus.
 * Storages and collectors ask LootBursts at each hit whether to throw out a burst, while
 * BankCashVisual watches its building's hitpoints frame by frame and takes packs of cash away.
 */
#include "game/world/buildings/GoldBuildings.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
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
    // Puts the search back before the first threshold, so that all of them can burst again.
    bursts.lastAttackIndex = -1;
}
void GoldProductionStatue::OnUpgrade() {
    if (_world) _world->RefreshBuildingBonuses();
}
void BankCashVisual::OnSetBattle(Ptr<Velmo::Building> build, float cashInside, float maxCash) {
    assignedBuilding = build;
    // Full health is taken as already shown, so OnFrame leaves the packs alone until the share
    // differs from 1.
    lastHitpointPercentage = 1;
    // Of 10 packs, 500 of 2000 cash gives 2.5, which rounds to the even 2. maxCash must not be
    // zero.
    startCashPackAmount = ToInt(RoundHalfEven(cashInside / maxCash * listOfCashPacks.Count()));
}

static void BurstLoot(Ptr<SceneObject> place, bool isMoney) {
    auto effects = Database::PrefabsS();
    if (auto& burst = isMoney ? effects->_moneyParticle : effects->_elixirParticle) burst->Copy(place);
}
bool GoldStorage::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                  bool dealDamageToShield, bool rolledCrit) {
    // Asks for the share this hit will leave, so it comes before the base class takes the
    // hitpoints; afterwards the amount would count twice.
    if (bursts.BurstsAt(hitpointPercentageAfterValue(amount))) BurstLoot(Object(), isMoneyStorage);
    return Storage::RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
}
bool GoldCollector::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                    bool dealDamageToShield, bool rolledCrit) {
    if (bursts.BurstsAt(hitpointPercentageAfterValue(amount))) BurstLoot(Object(), isMoneyProducer);
    return Producer::RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
}
std::string GoldProductionStatueData::GetLevelDescription(int level) const {
    auto data = GetLevelData(level, true);
    if (!data) return BaseDecorationData::GetLevelDescription(level);
    // The description is the pattern, filled with whole percent rounded down: a bonus of 0.125
    // gives 12.
    return Format(Description(), ToInt(std::floor(data->goldProductionBonus * 100)));
}

// ---- Packs of cash

void BankCashVisual::OnFrame() {
    if (!assignedBuilding) return;
    float share = assignedBuilding->hitpointPercentage();
    if (share == lastHitpointPercentage) return;
    lastHitpointPercentage = share;
    // Runs before the building is let go, since packs burst only while one is assigned.
    ShowProgress(share);
    if (share > 0) return;
    assignedBuilding = nullptr;
    Object()->Destroy();
}
void BankCashVisual::ShowProgress(float share) {
    int all = startCashPackAmount < 0 ? listOfCashPacks.Count() : startCashPackAmount;
    // Rounded up, so some cash stays until the hitpoints are gone: 4 packs at 0.3 give 1.2, and 2
    // stay.
    int shown = ToInt(std::ceil(share * all));
    for (int i = 0; i < listOfCashPacks.Count(); i++) {
        auto& pack = listOfCashPacks[i];
        // Only a pack that is still visible bursts, so each loss shows once. The burst goes to the
        // parent because OnFrame destroys this object at zero.
        if (pack->IsSelfActive() && i >= shown && assignedBuilding) BurstLoot(Object()->Parent(), isMoneyStorage);
        pack->SetActive(i < shown);
    }
    if (holderBankFull) holderBankFull->SetActive(share >= 1);
}
