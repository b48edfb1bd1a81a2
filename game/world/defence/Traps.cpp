#include "game/world/defence/Traps.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/world/grid/World.h"

using TrapArmedState = Trap::ArmedStateEnum;
ENUM(TrapArmedState, Armed, Triggered, Unarmed)
FIELDS(Trap, BASE(DefenseBuilding))
FIELDS(TrapSpring, BASE(Trap), _mineData, _zipZapTemplate)
FIELDS(AirBomb, BASE(Trap), _airBombData, _airBombProjectile)
FIELDS(BarracksTrap, BASE(Trap), _mineData, spawnPositions)
FIELDS(EnergyTrap, BASE(Trap), _springTrapData, _delayAction, LaunchIndicator, Explosion, Radius)
FIELDS(Mine, BASE(Trap), _mineData)
FIELDS(MiniNuke, BASE(Trap), _giantBombData, _delayAction)

Ptr<TrapData> Trap::data() const { return As<TrapData>(buildingData); }
bool Trap::Arm() {
    if (isArmed()) return false;
    SetArmState(ArmedStateEnum::Armed);
    return true;
}
void Trap::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    UNBUILT;
}
void TrapSpring::OnFirstFrame() {
    Trap::OnFirstFrame();
    UNBUILT;
}

bool Traps::GetUnarmed(List<Trap*>& unarmed, int& totalArmCost) {
    return GetUnarmed(Velmo::Game::Instance->PrimaryWorld()->GetTraps(), unarmed, totalArmCost);
}
bool Traps::GetUnarmed(const List<Trap*>& traps, List<Trap*>& unarmed, int& totalArmCost) {
    unarmed.Clear();
    totalArmCost = 0;
    for (auto* trap : traps)
        if (!trap->isArmed()) {
            unarmed.Add(trap);
            totalArmCost += trap->levelData()->armCost;
        }
    return !unarmed.Empty();
}

void Trap::SetArmState(ArmedStateEnum armed) { UNBUILT; }
float Trap::UpdateWatchTarget(Ptr<Character> troop) { return UNBUILT; }
void TrapSpring::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void AirBomb::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void BarracksTrap::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void EnergyTrap::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void Mine::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
void MiniNuke::OnTrapFire(Ptr<Character> troop) { UNBUILT; }
