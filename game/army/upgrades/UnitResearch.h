#pragma once
#include "game/net/Packets.h"
#include "game/rules/Research.h"

class CharacterData;
class RequirementsContainer;
class UIWindow;
enum class BuildingType;
struct UnitUpgradeData;

namespace Velmo {
class Building;
}

// The research of one unit, for all screens that offer it.
struct UnitResearch {
    // ---- Where it is learnt, and once the player has it, improved
    static BuildingType TeacherOf(const CharacterData& unit);
    static Ptr<Velmo::Building> Teacher(const CharacterData& unit);
    static std::string TeacherName(const CharacterData& unit);
    static int TeacherLevel(const CharacterData& unit);  // that this takes
    static bool IsTaught(const CharacterData& unit);     // the building is there and high enough

    // ---- What it lacks
    static ResearchObstacle ObstacleOf(const CharacterData& unit);
    static bool IsPossible(const CharacterData& unit);        // once gold and oil are there
    static std::string ReasonFor(const CharacterData& unit);  // a line below the button, empty without an obstacle
    static bool WarnOfObstacle(const CharacterData& unit);    // false when it is possible

    static void ShowCosts(RequirementsContainer& costs, const CharacterData& unit, bool withHeldTokens = false);
    static List<int64_t> Means();  // what the player has for it: costs on a screen are shown anew when that changes

    // ---- Paying. Each offers what is missing; the retry runs once the player agreed.
    static int PriceOf(const CharacterData& unit);  // in sapphires, for the whole time
    static int FinishPrice();                       // for what is left of the running one
    static bool CanPay(const CharacterData& unit, Ptr<UIWindow> window, std::function<void()> retry);
    static bool AgreesToFinish(int sapphires, Ptr<UIWindow> window, std::function<void()> retry,
                               const std::string& costs = "");  // what else it takes

    // ---- What the server is asked. Its answers count, whatever became of the screen.
    static void Start(Ptr<CharacterData> unit, bool instantly, std::function<void()> started);

    // ---- The running one
    static Shared<UnitUpgradeData> RunningFor(const CharacterData& unit);  // none when another one runs
    static void FinishNow(std::function<void()> finished = {});
    static void Cancelled(const std::string& processId);
    static void OpenSpeedUps(Ptr<UIWindow> from);
};
