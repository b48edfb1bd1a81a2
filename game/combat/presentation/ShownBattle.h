#pragma once
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/ui/InterfaceScene.h"

// A battle in the whole game that plays itself, in a test or for a picture: an army of content/battles/armies attacks a
// base of content/battles/bases.
//
//     ShownBattle battle("stronghold", "battalion");
//     battle.Wait(12);
//     battle.draw->FindBuilding(BuildingType::VelmoHeadquarters)
class ShownBattle : public InterfaceScene {
public:
    ShownBattle(const std::string& base, const std::string& army, uint64_t seed = 1, int width = 1920,
                int height = 1080);
    static Shared<CSimulationScenario> Scenario(const std::string& base, const std::string& army);
    explicit ShownBattle(const Shared<CSimulationScenario>& scenario, uint64_t seed = 1, int width = 1920,
                         int height = 1080);

    // Three hundred units whom nobody can kill.
    static std::unique_ptr<ShownBattle> Crowd();

    CSimulationLogic& Field() const { return *host->combat()->Logic; }
    bool IsRunning() const { return Field().IsActive(); }

    Ref<CSimulationWorld> host;
    Ref<CSimulationDraw> draw;
    Ref<Component> commander;  // of the army; it waits while this is not enabled
};
