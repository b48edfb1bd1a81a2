/*
 * Decides whether a unit can be researched, tells the player why not, shows and collects the
 * price, and asks the server to start or finish the research. The checks build on each other:
 * facts about unit and buildings go through the shared rules, then tokens and resources are
 * checked, and both the reasons and the warnings are worded from the one obstacle that results.
 * Starting and finishing change the local state only once the server has agreed; the unit's kind
 * then picks the manager that records it. The one running research is looked up through
 * CharacterManager each time, not kept here.
 */
#include "game/army/upgrades/UnitResearch.h"

#include "game/account/Analytics.h"
#include "game/account/MiddlewareAudio.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

using Obstacle = ResearchObstacle;

// ---- Where it is learnt

BuildingType UnitResearch::TeacherOf(const CharacterData& unit) {
    // Heroes depend on the pedestal until the primary world has one, and on the laboratory from
    // then on.
    if (unit.IsHero())
        return Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeroPedestal) ? BuildingType::VelmoLaboratory
                                                                                    : BuildingType::VelmoHeroPedestal;
    // An owned unit is improved in the laboratory; one not yet owned comes from its own factory.
    return unit.IsAvailableForUser() ? BuildingType::VelmoLaboratory : unit.FactoryType();
}
// Null while the building does not exist, which IsTaught counts as not taught.
Ptr<Velmo::Building> UnitResearch::Teacher(const CharacterData& unit) {
    return Player::PrimaryWorld()->GetBuilding(TeacherOf(unit));
}
std::string UnitResearch::TeacherName(const CharacterData& unit) {
    return Database::Buildings()->GetBuildingDataByType(TeacherOf(unit))->Name();
}
// Has to follow the same cases as TeacherOf, since the level belongs to the building named there.
// For a pedestal its mere presence is enough, hence 1. Otherwise an owned unit asks for the level
// of its next upgrade, and one not owned for the level that unlocks it.
int UnitResearch::TeacherLevel(const CharacterData& unit) {
    if (TeacherOf(unit) == BuildingType::VelmoHeroPedestal) return 1;
    return unit.IsAvailableForUser() ? unit.BuildingLevelReq() : unit.UnlocksAtLevel();
}
// With level 5 needed, a laboratory at level 4 fails and one at level 5 passes. A building that is
// still in its creation does not count, whatever level it reports.
bool UnitResearch::IsTaught(const CharacterData& unit) {
    auto teacher = Teacher(unit);
    return teacher && !teacher->isCreate() && teacher->level() >= TeacherLevel(unit);
}

// ---- What it lacks

static Rules::ResearchFacts FactsOf(const CharacterData& unit) {
    // Gathers everything the rules need from the live game, so that Rules::WhyNotResearch can
    // decide from plain values.
    Rules::ResearchFacts facts;
    auto laboratory = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoLaboratory);
    facts.isOwned = unit.IsAvailableForUser();
    facts.level = unit.Level();
    facts.levels = unit.levelCount();
    facts.anotherRuns = Velmo::Game::Instance->HasAnyOtherUnitUpgrade();
    // Level 0 stands for no usable laboratory, either absent or still in creation.
    facts.laboratory = laboratory && !laboratory->isCreate() ? laboratory->level() : 0;
    // At least 1, so that level 0 above is always below what is needed, even for a unit that
    // requires nothing. At the last level there is no next upgrade to ask about, and 1 is used.
    facts.needed = facts.level < facts.levels ? std::max(1, unit.BuildingLevelReq()) : 1;
    facts.isBusy = laboratory && laboratory->builderProcessActive();
    // Only looked at when the laboratory is not being worked on, so busy and highest are never
    // both set.
    facts.isHighest = laboratory && !facts.isBusy && laboratory->maxLevelReached();
    facts.isHero = unit.IsHero();
    facts.hasAltar = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeroPedestal) != nullptr;
    return facts;
}
Obstacle UnitResearch::ObstacleOf(const CharacterData& unit) {
    // Returns one obstacle even if there are several. The rules come first, then tokens, then
    // gold, then oil: a unit that lacks both tokens and gold is reported for its tokens.
    auto obstacle = Rules::WhyNotResearch(FactsOf(unit));
    if (obstacle != Obstacle::None) return obstacle;
    if (!unit.EnoughTokensForUpgrade()) return Obstacle::Tokens;
    auto lacks = [&](ResourceType resource) {
        return !CashManager::EnoughResources(unit.RequiredResourceForUpgrade(resource), resource);
    };
    // The names differ between the two enums: Cash is what the player sees as gold, Flowers is the
    // oil. ResourceType::Gold is neither of them, but the sapphires that pay for finishing at
    // once.
    return lacks(ResourceType::Cash) ? Obstacle::Gold : lacks(ResourceType::Flowers) ? Obstacle::Oil : Obstacle::None;
}
// Missing gold or oil does not rule a research out, since CanPay offers to buy the rest. Missing
// tokens do, as nothing here sells them.
bool UnitResearch::IsPossible(const CharacterData& unit) {
    auto obstacle = ObstacleOf(unit);
    return obstacle == Obstacle::None || obstacle == Obstacle::Gold || obstacle == Obstacle::Oil;
}

std::string UnitResearch::ReasonFor(const CharacterData& unit) {
    // Whatever is neither hero nor infantry gets the wording for machines.
    auto byKind = [&](const char* hero, const char* soldier, const char* machine) {
        return Words(unit.IsHero() ? hero : unit.IsInfantryUnit() ? soldier : machine);
    };
    switch (ObstacleOf(unit)) {
        case Obstacle::NotOwned:
            return byKind("error_upgrade1", "error_upgrade7", "error_upgrade10");
        case Obstacle::LastLevel:
            return byKind("error_upgrade2", "error_upgrade8", "error_upgrade11");
        case Obstacle::AnotherRuns:
            return Velmo::Game::Instance->GetOtherUnitUpgradeStr(unit.Name());
        case Obstacle::BuildingBusy:
            return Words("error_upgrade4", TeacherName(unit));
        // Both cases share one sentence, because building and level are named in it; WarningFor
        // tells them apart.
        case Obstacle::NoBuilding:
        case Obstacle::BuildingTooLow:
            return Words("error_upgrade6", TeacherName(unit), TeacherLevel(unit));
        case Obstacle::Tokens:
            return Words("error_resources1");
        case Obstacle::Gold:
            return Words("error_resources2");
        case Obstacle::Oil:
            return Words("error_resources3");
        default:
            // Without an obstacle there is no reason, and the caller gets an empty text.
            return "";
    }
}
static std::string WarningFor(const CharacterData& unit) {
    std::string teacher = UnitResearch::TeacherName(unit);
    int level = UnitResearch::TeacherLevel(unit);
    switch (UnitResearch::ObstacleOf(unit)) {
        case Obstacle::NotOwned:
            return Words("unit_unlock_header", teacher, level);
        case Obstacle::LastLevel:
            return Words("warning_upgrade1");
        case Obstacle::AnotherRuns:
            return Words("warning_upgrade2");
        case Obstacle::NoBuilding:
            return Words("warning_no_building", teacher);
        case Obstacle::BuildingBusy:
            return Words("warning_upgrade3_rc", teacher);
        case Obstacle::BuildingTooLow:
            return Words("warning_upgrade5", teacher, level);
        default:
            // Missing tokens end up here. Gold and oil do not, because WarnOfObstacle asks only
            // when IsPossible has said no.
            return Words("warning_upgrade6", teacher);
    }
}
// True means that the player was warned and the caller should stop. A mere lack of gold or oil
// gives false and no warning.
bool UnitResearch::WarnOfObstacle(const CharacterData& unit) {
    if (IsPossible(unit)) return false;
    SystemMessages::AddWarningMessage(WarningFor(unit));
    return true;
}

void UnitResearch::ShowCosts(RequirementsContainer& costs, const CharacterData& unit, bool withHeldTokens) {
    int gold = unit.RequiredResourceForUpgrade(ResourceType::Cash);
    int oil = unit.RequiredResourceForUpgrade(ResourceType::Flowers);
    int tokens = unit.RequiredTokensForUpgrade(), rareTokens = unit.RequiredSpecialTokenAmountForUpgrade();
    auto pictures = Database::Sprites();
    // The same container is filled again and again, so the rows of the unit before have to go
    // first.
    costs.ClearAll();
    costs.SetOriginalTitle();
    costs.ShowRequirement("cash", gold, CashManager::EnoughResources(gold, ResourceType::Cash));
    costs.ShowRequirement("serum", oil, CashManager::EnoughResources(oil, ResourceType::Flowers));
    auto showTokens = [&](const char* row, int needed, int held, Ptr<Sprite> picture) {
        // With -1 in place of the held amount, the row gets no count of what the player owns;
        // whether it is enough is passed on either way.
        costs.ShowRequirement(row, needed, held >= needed, picture, true, withHeldTokens ? held : -1);
    };
    showTokens("tags", tokens, unit.GetTokensAmount(), pictures->GetCommontagIconByGroup(unit.Type));
    showTokens("skullTags", rareTokens, unit.GetSpecialTokensAmount(),
               pictures->GetSkulltagIconByGroup(unit.Type, true));
}
// A snapshot for comparison: three resources, then six kinds of tokens, always nine numbers in the
// same order. Views keep the last one and refresh when a new one differs, so a resource or token
// left out here would change without the prices noticing.
List<int64_t> UnitResearch::Means() {
    List<int64_t> means;
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold})
        means.Add(CashManager::ResorceAmount(resource));
    // The same ids that TakeTokens draws from; a kind added there belongs here as well.
    for (auto tokens : {"2", "3", "5", "8", "10", "11"})
        means.Add(Player::Inventory()->GetItemCount(tokens, CollectionItemType::keys));
    return means;
}

// ---- Paying

int UnitResearch::PriceOf(const CharacterData& unit) {
    // For the whole upgrade time, as when it is skipped from the start. FinishPrice counts only
    // what is left.
    return TimeUtility::SecondsToGold(unit.GetUpgradeTime(), GoldConversionType::research);
}
int UnitResearch::FinishPrice() {
    auto running = CharacterManager::GetActiveUpgrade();
    // With nothing running the price is 0, so views can ask without checking first.
    return running ? TimeUtility::SecondsToGold(ToInt(running->time), GoldConversionType::research) : 0;
}
// True means that the amount is short and the player has been offered the rest, so the caller has
// to stop.
static bool OffersMissing(int price, ResourceType resource) {
    if (CashManager::EnoughResources(price, resource)) return false;
    CashManager::AskToBuyMoreResource(resource, price);
    return true;
}
// False covers both a shortage and a price not agreed to. The caller then does nothing more, as
// the retry is there to take the matter up again.
bool UnitResearch::CanPay(const CharacterData& unit, Ptr<UIWindow> window, std::function<void()> retry) {
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers}) {
        int price = unit.RequiredResourceForUpgrade(resource);
        // The shortage is checked first, so the player is only asked to agree to a price that can
        // be paid. The retry is not moved, because the loop may need it again for the second
        // resource.
        if (OffersMissing(price, resource) || !CashManager::Agrees({.price = price, .resource = resource}, retry))
            return false;
    }
    return true;
}
bool UnitResearch::AgreesToFinish(int sapphires, Ptr<UIWindow> window, std::function<void()> retry,
                                  const std::string& costs) {
    std::string question = Words("desc_confirm_finish_upgrade");
    // A shortage ends it before the question appears. Costs passed in, such as those of an upgrade
    // started and finished in one go, are set beside the question; otherwise it stands alone.
    return !OffersMissing(sapphires, ResourceType::Gold) &&
           CashManager::Agrees({.price = sapphires,
                                .title = Words("title_research_finish_upgrade"),
                                .text = costs.empty() ? question : Beside(question, costs),
                                .yes = "finish",
                                .kind = ValidationType::ValidationBlueButton},
                               std::move(retry));
}

// ---- What the server is asked

static Ptr<CharacterManager> ManagerOf(const CharacterData& unit) {
    if (unit.IsHero()) return Managers::Heroes();
    // The cast gives both branches the common base type, which the conditional needs for two
    // different managers.
    return unit.IsInfantryUnit() ? Ptr<CharacterManager>(Managers::Followers()) : Managers::Artillery();
}
// Gold, oil and sapphires follow from the server's own update.
static void TakeTokens(const CharacterData& unit) {
    // The inventory takes a change, not a new total, hence the minus: a price of 20 is passed as
    // -20.
    auto take = [](const char* id, int amount) {
        Player::Inventory()->UpdateItemAmountByID(id, CollectionItemType::keys, -amount);
    };
    bool isHero = unit.IsHero(), isSoldier = unit.IsInfantryUnit();
    // Heroes pay with "2" and "8", soldiers with "5" and "10", machines with "3" and "11"; the
    // first of each pair is the ordinary token, the second the special one.
    take(isHero ? "2" : isSoldier ? "5" : "3", unit.RequiredTokensForUpgrade());
    take(isHero ? "8" : isSoldier ? "10" : "11", unit.RequiredSpecialTokenAmountForUpgrade());
}
// Tells the player what the server said, so callers only have to return when this is true.
static bool IsRefused(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) SystemMessages::AddWarningMessage(answer.errorMessage());
    return !answer.IsSuccessfull;
}
// Expects the upgrade to be entered with the manager already. The sound is left out when there is
// no audio.
static void FinishAtOnce(CharacterManager& manager) {
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayUnitInstantUpgrade();
    manager.FinishUpgradeLogic();
}
static void OnStarted(const CharacterData& unit, const Json& answer) {
    // An empty process id is how an instant upgrade shows itself: there is nothing to wait for.
    std::string process = answer["process_id"].Text();
    int64_t seconds = TimeUtility::SecondsUntil(answer["endDate"].Long());
    // The amounts are read from the unit, so they are taken before the manager enters the upgrade
    // and perhaps completes it.
    TakeTokens(unit);
    auto manager = ManagerOf(unit);
    if (!process.empty()) Managers::Processes()->AddProcess(seconds, ToText(unit.id()), process, "RESEARCH");
    // Entered even when it ends at once, because FinishAtOnce completes what the manager holds.
    // Only an upgrade with a process is also listed among the processes, under the unit's id.
    manager->OnAddUnitUpgrade(unit.id(), double(seconds), process);
    if (process.empty()) return FinishAtOnce(*manager);
    SystemMessages::AddMessage(Words("warning_researchStarted", unit.Name()));
}
void UnitResearch::Start(Ptr<CharacterData> unit, bool instantly, std::function<void()> started) {
    // Runs when the answer arrives, perhaps much later, so the unit is held by a Ref and checked
    // again. After a refusal nothing has been taken or entered, and started is not called.
    auto answered = Free([unit = Ref<CharacterData>(unit), started](HandledNetworkResponse& answer) {
        if (!unit || IsRefused(answer)) return;
        OnStarted(*unit, answer.responseObject);
        if (unit->IsMachineryUnit()) GameplayAnalytics::LogCustomAction("Machinery", "Upgrade");
        started();
    });
    // Tells only whether the request went out; the server's answer comes separately through the
    // callback. Heroes are requested by id, the others by the unit itself.
    auto asked = unit->IsHero()           ? Managers::Heroes()->RequestUpgradeHero(unit->id(), answered, instantly)
                 : unit->IsInfantryUnit() ? Managers::Followers()->RequestUpgradeFollower(unit, answered, instantly)
                                          : Managers::Artillery()->RequestUpgradeArtillery(unit, answered, instantly);
    // Silent if only gold or oil is lacking, since WarnOfObstacle does not count those; CanPay is
    // the place that deals with them.
    if (!asked.IsSuccessfull) WarnOfObstacle(*unit);
}

// Null both when nothing runs and when the running research is for another unit.
Shared<UnitUpgradeData> UnitResearch::RunningFor(const CharacterData& unit) {
    auto running = CharacterManager::GetActiveUpgrade();
    return running && running->unitID == unit.id() ? running : nullptr;
}
static void OnFinished(HandledNetworkResponse& answer) {
    // The balance is set from the server's answer instead of subtracting the price here, so it
    // matches the server even if the price changed on the way.
    CashManager::OnForceSetGOLD(answer.responseObject["rubiesLeft"].Long(), answer.responseObject["rubies"].Long());
    // Looked up again, since the research may have ended while the request was under way; then
    // there is nothing left to finish.
    if (auto running = CharacterManager::GetActiveUpgrade())
        FinishAtOnce(*ManagerOf(*Database::Characters()->GetCharacterData(running->unitID)));
}
void UnitResearch::FinishNow(std::function<void()> finished) {
    auto running = CharacterManager::GetActiveUpgrade();
    if (!running) return;
    // The callback is optional, and runs last, when balance and unit are already up to date.
    auto answered = [finished = std::move(finished)](HandledNetworkResponse& answer) {
        if (IsRefused(answer)) return;
        OnFinished(answer);
        if (finished) finished();
    };
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(running->processID, Free(answered));
    // Counts the request, not its success: it is logged before the answer is known.
    GameplayAnalytics::LogCustomAction("UnitUpgrade", "Instant");
}
void UnitResearch::Cancelled(const std::string& processId) {
    auto manager = Managers::GetManagerByActiveUpgradeProcessId(processId);
    // An id that no manager has as its active upgrade is ignored, without a message.
    if (!manager) return;
    // Fetched before the manager closes the upgrade and checked afterwards, so the help state is
    // refreshed only once the research is gone.
    Ref<Velmo::Building> laboratory = manager->GetBuilding();
    manager->OnUpgradeFinished();
    if (laboratory) laboratory->RefreshHelpReqState();
    SystemMessages::AddMessage(Words("notice_refund_cost"));
    SystemMessages::AddWarningMessage(Words("warning_researchStopped"));
}
// Does nothing unless a research runs. The type follows the unit's kind, by the same division as
// ManagerOf.
void UnitResearch::OpenSpeedUps(Ptr<UIWindow> from) {
    auto running = CharacterManager::GetActiveUpgrade();
    if (!running) return;
    auto unit = Database::Characters()->GetCharacterData(running->unitID);
    auto speedUps = GameUI::GetWindow<UIWindowUseSpeedup>();
    speedUps->SetOpenType(unit->IsHero()           ? SpeedUpTypeEnum::Capo
                          : unit->IsInfantryUnit() ? SpeedUpTypeEnum::Soldier
                                                   : SpeedUpTypeEnum::Machinery);
    // The speed-up is meant for a unit, so no building is attached. Type and building are set
    // before the window is entered.
    speedUps->SetBuilding(nullptr);
    from->GoTo(speedUps, from);
}
