#pragma once
#include "game/Game.h"

class ConstructionProcess;
class UIBuildingRender;
struct EnvironmentProcessJson;
struct HandledNetworkResponse;
namespace Velmo {
class Building;
}  // namespace Velmo

// What the player's builders do, as all lists of them show it.
struct BuilderWork {
    // One entry for each builder: who works first, in the order of the processes, then none for each free one.
    static List<Shared<EnvironmentProcessJson>> All();
    static Ptr<Velmo::Building> Target(const EnvironmentProcessJson& process);  // none when it isn't there any more
    static int ShownLevel(const EnvironmentProcessJson& process, const Velmo::Building& building);
    static void ShowModel(Ptr<UIBuildingRender> picture, const EnvironmentProcessJson& process,
                          const Velmo::Building& building);
    static Ptr<ConstructionProcess> Countdown(Ptr<Velmo::Building> building);
    // All work with the first headquarters, and to VIP players the last minutes of any.
    static bool IsFinishedFree(int secondsLeft);
    static int PriceToFinish(int secondsLeft);  // in sapphires
    // What follows when the server ended a construction for sapphires, which it has taken already.
    static void FinishPaid(Ptr<Velmo::Building> building, const HandledNetworkResponse& answer);
    static std::string TimeText(int seconds, int units = 2);
};
