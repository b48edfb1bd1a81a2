#pragma once
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/SmallBuildings.h"

// Tells when a building that loses hit points lets its loot burst out: once at each threshold.
struct LootBursts {
    bool canDoAttack = true;
    int lastAttackIndex = -1;
    List<float> valueToVisualise{1.0f, 0.8f, 0.6f, 0.4f, 0.2f};

    bool BurstsAt(float hitpointFraction);
};

// Serves for both resources, as the collector does.
class GoldStorage : public Velmo::Storage {
public:
    bool isMoneyStorage = false;
    LootBursts bursts;

    bool RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                         bool dealDamageToShield, bool rolledCrit) override;
};
class GoldStorageData : public StorageData {};

class GoldCollector : public Velmo::Producer {
public:
    bool isMoneyProducer = false;
    LootBursts bursts;

    float multiplierBonus() const override;
    bool RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                         bool dealDamageToShield, bool rolledCrit) override;
    void OnFirstFrame() override;
};
class GoldCollectorData : public ProducerData {};

// A decoration that makes the collectors of its world work faster.
class GoldProductionStatue : public Decor {
public:
    void OnUpgrade() override;
};
class GoldProductionStatueData : public BaseDecorationData {
public:
    std::string GetLevelDescription(int level) const override;
};

// Packs of cash that go with a building's hit points.
class BankCashVisual : public Component {
public:
    List<Ref<SceneObject>> listOfCashPacks;
    Ref<SceneObject> holderBankFull;
    Ref<Velmo::Building> assignedBuilding;
    float lastHitpointPercentage = 0;
    int startCashPackAmount = -1;
    bool isMoneyStorage = false;

    bool isElixirStorage() const { return !isMoneyStorage; }
    void OnSetBattle(Ptr<Velmo::Building> build, float cashInside, float maxCash);
    void ShowProgress(float share);

    void OnFrame() override;
};
