#pragma once
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/ui/InterfaceScene.h"

// An attack as the player has it: a base of content/battles/bases, the army of a file of content/battles/armies on the
// deploy bar, and the battle's display. In tests a finger plays it, for pictures `hub->Combat()`.
//
//     PlayedBattle battle("outpost", "raiders");
//     battle.Tap(battle.Card(9002));
//     battle.TapField({0, 0, 22});
class PlayedBattle : public InterfaceScene {
public:
    PlayedBattle(const std::string& base, const std::string& army, int width = 1920, int height = 1080,
                 const std::string& language = "EN");
    // With that army, and other settings than those of a ranked attack.
    void Enter(const std::string& base, const Json& army, WorldSettingsData settings);
    // To the end, in no time. Gives the battle's record, which `Watch` shows.
    Json Fight();
    void Watch(const Json& record);

    CSimulationLogic& Field() const { return *CSimulationWorld::CurrentCombat()->Logic; }
    Ptr<CombatInventoryItem> Card(int id) const;
    Vector2 PixelOf(const Vector3& place) const;
    void TapField(const Vector3& place) { engine::Finger().Tap(PixelOf(place)); }

    Ptr<CombatUI> display;
    Ptr<CombatInventory> bar;
};
