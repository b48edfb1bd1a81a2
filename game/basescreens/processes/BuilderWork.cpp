/*
 * Answers what each builder is working on and what finishing that work costs, so that different
 * lists show the same. All pairs processes with builders, Target finds the building of a process,
 * and the other methods derive level, picture, countdown and price from these two. It keeps no
 * state: everything is read from the player, the world and the process manager at the time of the
 * call.
 */
#include "game/basescreens/processes/BuilderWork.h"

#include "game/army/ProcessesManager.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/net/Packets.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

List<Shared<EnvironmentProcessJson>> BuilderWork::All() {
    // Unit upgrades and crafting take no builder and are skipped. With 3 builders and the
    // processes upgrade, crafting, construction, the result is upgrade, construction, null.
    List<Shared<EnvironmentProcessJson>> work;
    int builders = Player::Current()->TotalWorkers();
    for (auto& process : Managers::Processes()->allProcesses)
        if (work.Count() < builders && !process->IsUnitUpgrade() && !process->IsCrafting()) work.Add(process);
    while (work.Count() < builders) work.Add(nullptr);
    return work;
}
Ptr<Velmo::Building> BuilderWork::Target(const EnvironmentProcessJson& process) {
    return Player::PrimaryWorld()->GetBuildingWithObsatcle(process.target, true, true);
}
int BuilderWork::ShownLevel(const EnvironmentProcessJson& process, const Velmo::Building& building) {
    // An upgrade shows the level it leads to, other work the level the building has.
    return process.isBuildingUpgrade() ? building.nextLevel() : building.level();
}
void BuilderWork::ShowModel(Ptr<UIBuildingRender> picture, const EnvironmentProcessJson& process,
                            const Velmo::Building& building) {
    if (!picture) return;
    auto data = building.buildingData;
    auto level = data->GetLevelData(ShownLevel(process, building));
    // Levels can share a look, so the picture takes the visual level rather than the level itself.
    picture->SetRenderType(data->buildingType, ToText(data->id()), level->visualLevel);
}
bool BuilderWork::IsFinishedFree(int secondsLeft) {
    auto vip = Player::Vip();
    // The perk's value is compared in seconds: 300 covers 300 seconds left, but not 301.
    return Player::HeadquarterLevel() == 1 ||
           (vip && vip->GetMyModifierValue(VipPerkEnum::FreeSpeedUp) >= float(secondsLeft));
}
int BuilderWork::PriceToFinish(int secondsLeft) {
    return IsFinishedFree(secondsLeft) ? 0 : TimeUtility::SecondsToGold(secondsLeft, GoldConversionType::building);
}
Ptr<ConstructionProcess> BuilderWork::Countdown(Ptr<Velmo::Building> building) {
    // Clearing an obstacle runs on a process of its own, apart from the one for building and
    // upgrading.
    return building->IsObstacle() ? building->removeProcess() : building->builderProcess();
}
void BuilderWork::FinishPaid(Ptr<Velmo::Building> building, const HandledNetworkResponse& answer) {
    // The balance is set from the answer even when the building is gone, since the payment has
    // been made either way.
    CashManager::OnForceSetGOLD(answer.responseObject["rubiesLeft"].Long(), answer.responseObject["rubies"].Long());
    if (building) building->UpgradeInstantly(true, true);
}
std::string BuilderWork::TimeText(int seconds, int units) {
    return TimeUtility::SecondsToReadableTime(seconds, units, false, false, true);
}
