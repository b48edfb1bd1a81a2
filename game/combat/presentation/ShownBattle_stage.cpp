/*
 * Puts a battle on stage inside the whole game and lets it run without a player. The constructor
 * switches the world to combat, makes the Commander and then the host, gives the host a fresh
 * CombatInstance and rewinds it to step zero. From then on the Commander's AutoPlayer acts on each
 * fixed tick while the battle is active. Crowd builds on this to get a large battle that doesn't
 * thin out.
 */
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/headless/RecordedBattles.h"
#include "game/core/hub/Game.h"
#include "game/worldentry/worlds/WorldManager.h"

namespace {
// Commands the army. It stands before the host, so that it plays before each step.
class Commander final : public Component {
public:
    std::optional<AutoPlayer> player;

    void OnFixedTick() override {
        // The player stays empty until the constructor's last line, and testing it first keeps
        // CurrentCombat() from being used before the combat exists.
        if (player && CSimulationWorld::CurrentCombat()->Logic->IsActive()) player->Play();
    }
};
}  // namespace
FIELDS(Commander)

ShownBattle::ShownBattle(const std::string& base, const std::string& army, uint64_t seed, int width, int height)
    : ShownBattle(Scenario(base, army), seed, width, height) {}

Shared<CSimulationScenario> ShownBattle::Scenario(const std::string& base, const std::string& army) {
    CombatConfiguration::Load("content/config");  // the game hasn't loaded it yet
    return RecordedBattles("content/battles").Scenario(base, army);
}

ShownBattle::ShownBattle(const Shared<CSimulationScenario>& scenario, uint64_t seed, int width, int height)
    : InterfaceScene(width, height) {
    hub->ChangeWorldToCombat(scenario->Settings());
    WorldManager::Instance->SetActiveWorldById(WorldId::primary);

    auto player = SceneObject::MakeWith<Commander>("Commander");
    commander = player;
    host = Templates::Make<CSimulationWorld>("World/Battle");
    Wait(0.1f);
    draw = host->combatDraw;
    CombatInstance::visualize = true;
    // Field() reads the logic through this combat, so SetToStepZero and the AutoPlayer have to
    // come after it.
    host->host.combat = std::make_unique<CombatInstance>(scenario);
    CSimulationEvents::OnMatchStarted.Raise();
    draw->Init(scenario->MapSize());
    Field().SetToStepZero();
    player->player.emplace(Field(), seed);
}

std::unique_ptr<ShownBattle> ShownBattle::Crowd() {
    auto scenario = Scenario("citadel", "horde");
    for (auto& unit : scenario->other.state->units) unit.amount *= 2;
    auto battle = std::make_unique<ShownBattle>(scenario);
    // Units are counted afresh on each pass, so 180 living ones mean another 0.2 seconds, while
    // 300 end the loop. A battle that stops earlier ends it too, with fewer units.
    for (int count = 0; count < 300 && battle->IsRunning();) {
        battle->Wait(0.2f);
        count = 0;
        for (auto* unit : battle->Field().Units()) {
            // The check gives a unit one Add, though later passes meet it again.
            if (!unit->immortal) unit->immortal.Add();
            count += unit->IsAlive();
        }
    }
    return battle;
}
