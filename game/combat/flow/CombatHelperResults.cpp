/*
 * Books what the server says a finished battle brought, then shows the result. An answer handler
 * updates rank, keys, stars and hero timers, writes the loot into the running battle's results and
 * ends in DoResultWindow, which reads the loot from there and not from its arguments. If the
 * tutorial or a story comes first, the result is parked in the temp fields, and a second call of
 * DoResultWindow shows it. The shared list of received prizes keeps these ways from adding an item
 * twice. ResetTempStuff must run between battles, since it clears the parked result, that list and
 * the flag that marks a deferral.
 */
#include "game/account/Analytics.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/boot/MainSceneHandler.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/ProfileRecords.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/Packets.h"
#include "game/shop/RewardItemUtility.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/worldentry/districts/DistrictLogic.h"

// ---- What the answer changes --------------------------------------------------------------------------------------

static int TakeBattleKeys(const Json& answer) {
    // Zero keys make no inventory entry, but the count goes back to the caller in either case.
    int keys = answer["battleKeys"].Int();
    if (keys > 0) Player::Inventory()->AddItem("1", keys, CollectionItemType::keys);
    return keys;
}

// Compares the old wheel with the new one by position, so it has to run before the old one is
// replaced. Only the first entry whose stars differ is noted for the HUD: going from 3 to 5 stars
// leaves 3 as the count before and 2 as won.
static void TakeBriefcaseWheel(const Json& answer, const List<Shared<BingoWheel>>& wheel) {
    if (!answer.Has("briefcaseWheel")) return;
    auto& known = Player::Current()->briefcaseWheel;
    // The shorter of the two lists sets the end, so a wheel that grew or was empty until now is
    // not read past its end.
    for (int i = 0; i < std::min(known.Count(), wheel.Count()); i++) {
        if (known[i]->stars == wheel[i]->stars) continue;
        Velmo::Game::Instance->hudStarsBefore = known[i]->stars;
        Velmo::Game::Instance->wonStarsInBattle = wheel[i]->stars - known[i]->stars;
        break;
    }
    // The whole wheel is taken over even when no star count changed, and the badges are counted
    // after that so that they see the new one.
    known = wheel;
    if (NotificationRegistry::Instance) NotificationRegistry::Instance->CalculateMultiplayerRewards();
}

// What arrives at home: what finds no room there stays behind.
static void TakeStolen(const Shared<Loot>& stolen) {
    // Without a running battle or without loot in the answer, the results keep the amounts the
    // simulation counted itself.
    auto battle = CSimulationWorld::CurrentCombat();
    if (!battle || !stolen) return;
    battle->Results->cashStolen = stolen->money;
    battle->Results->flowersStolen = stolen->energy;
    battle->Results->sapphiresStolen = stolen->sapphire;
}

// The matchmaking record and its attack part may both be absent on a player's first win, so each
// is made when it is needed.
static void CountAttackWin() {
    auto& matches = Player::Current()->matchmaking;
    if (!matches) matches = New<UserProfileData_Matchmaking>();
    if (!matches->attack) matches->attack = New<UserProfileData_MatchData>();
    matches->attack->win++;
}

// The hero list comes under one of two keys, and "heroes" wins when both are there.
void CombatHelper::SyncCapoAndArtilleryWithServer(HandledNetworkResponse& answer) {
    const Json& fields = answer.responseObject;
    SyncCapoAfterBattle(FromJson<List<HeroStatAfterBattle>>(fields[fields.Has("heroes") ? "heroes" : "heroCache"]));
}
// Sets the healing timers from the server's values. Heroes whose definition or server record isn't
// found are passed over, and so are those with local data only.
void CombatHelper::SyncCapoAfterBattle(const List<HeroStatAfterBattle>& heroes) {
    for (auto& stats : heroes) {
        auto type = Database::Characters()->GetCharacterData(stats.id);
        auto record = type ? type->ServerItem() : nullptr;
        if (record && !record->isLocalData)
            record->SetTimer(stats.heal_time, stats.healEndsAt, type->CurrentLevelData()->recoveringTime);
    }
}

// ---- The answers --------------------------------------------------------------------------------------------------

static Session<List<Shared<ChestItem>>> received;  // prizes of this battle that are in the inventory

// When the line broke during the battle, they came with the home data.
static void SkipKnown(const Json& answer, const List<Shared<ChestItem>>& prizes) {
    // Marking the prizes as received makes ReceiveOnce pass over them, so the window can still
    // list them while the inventory isn't filled a second time. This must come before
    // DoResultWindow.
    if (answer["again"].Bool()) received = prizes;
}

// Only the server knows what was won: the game begins anew with it.
static void AskAnew(HandledNetworkResponse& answer) {
    SystemMessages::AddWarningMessage(answer.errorMessage(), true);
    Tweens::After(1, MainSceneHandler::Instance, [] { MainSceneHandler::RestartGameStatic(); });
}

// Handles the answer to an attack on another player. A failed answer changes nothing here and
// leads to a restart. In the tutorial's desync combat the result stays at its defaults, so the
// booking is skipped and only the hero timers and the window follow.
void CombatHelper::OnPlayerAttackResponse(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return AskAnew(answer);
    WorldSettingsData settings = Manager()->Settings();
    int keys = 0;
    QuickCombatParseHelp result;
    if (!Tutorial::Instance() || !Tutorial::Instance()->DesyncCombat) {
        const Json fields = answer.responseObject;
        result = answer.GetData<QuickCombatParseHelp>();
        SkipKnown(fields, result.rewards);
        if (fields.Has("dailyMilestoneStars") && Velmo::Game::Instance->milestonesInfo)
            Velmo::Game::Instance->milestonesInfo->dailyStars = fields["dailyMilestoneStars"].Int();
        // The rank is booked here, and the same number goes to DoResultWindow below, where it
        // arrives as powerWon and is shown as the rank change.
        Player::UpdateRank(result.rank);
        if (result.stars > 0) CountAttackWin();
        TakeStolen(result.stolenResources);
        keys = TakeBattleKeys(fields);
        TakeBriefcaseWheel(fields, result.briefcaseWheel);
        // The old state has to be read before it is overwritten: the battle that first reaches the
        // top rank still shows normal loot, and only later ones use the league's table. A player
        // without an earlier top rank counts as not having reached it.
        if (result.topRank && !settings.isAllianceWarAttack && !settings.isSoloTournamentAttack) {
            auto& topRank = Player::Current()->topRank;
            topRankRachedBeforeFight = topRank && topRank->reached;
            topRank = result.topRank;
        }
        // The tournament gets zero money and energy when the answer holds no stolen resources.
        if (settings.isSoloTournamentAttack) {
            Loot loot = result.stolenResources ? *result.stolenResources : Loot();
            SoloTournament::TournamentController::SetBattleResultData(result.stars, result.percent, loot.money,
                                                                      loot.energy);
        }
    }
    SyncCapoAndArtilleryWithServer(answer);
    // The window takes the amounts of this battle from its mission's prize, so no loot has to be
    // in the results.
    if (settings.IsSpecialTutorial()) return DoResultWindow(0, 0, {}, 1000, 1000, {}, 0, false);
    Shared<RewardLimitData> limit;
    // The limit stays null when the answer tells of no reset, and the window then gets none.
    if (result.rewardsReset >= 1)
        limit = New<RewardLimitData>(RewardLimitData{result.rewardsLimitEnabled, result.rewardsLimit,
                                                     result.rewardsLimitMax, result.rewardsReset});
    DoResultWindow(result.rank, keys, result.rewards, result.cash, result.energy, limit, result.rubies, false);
}

// Handles the answer to an attack mission or a defense. Silence from the servers restarts the
// game, as the outcome is unknown, while a plain refusal still opens the window, with the result
// counted as cheated.
void CombatHelper::OnMissionCompleteResponse(HandledNetworkResponse& answer) {
    if (answer.errorCode == "NO_RESPONSE_FROM_SERVERS") return AskAnew(answer);
    if (!answer.IsSuccessfull) {
        SystemMessages::AddWarningMessage(answer.errorMessage(), true);
        newDefenseEventSeconds = 0;
        if (HudManager::Instance) HudManager::Instance->GiveBackGathered();
        // The last argument sets stars, cash and flowers to zero, whatever the simulation counted.
        // An unfinished tutorial may still raise the stars in ShownStars.
        return DoResultWindow(0, 0, {}, 0, 0, {}, 0, true);
    }
    const Json fields = answer.responseObject;
    _allData = New<QuickCombatParseHelp>(answer.GetData<QuickCombatParseHelp>());
    SkipKnown(fields, _allData->rewards);
    SyncCapoAndArtilleryWithServer(answer);
    // Unlike the rank of a player attack, this is a gain that is added to the player's power, and
    // zero adds nothing.
    int power = fields["power"].Int();
    if (power) Player::Power()->AddPlayerPower(power, nullptr);
    int keys = TakeBattleKeys(fields);
    TakeBriefcaseWheel(fields, _allData->briefcaseWheel);
    if (fields.Has("avatarUnlocked"))
        Player::Inventory()->AddItem(ToText(fields["avatarUnlocked"].Int()), 1, CollectionItemType::avatars);

    auto battle = CSimulationWorld::CurrentCombat();
    // The new time and wave count are kept only for an event whose data came with the answer.
    // Otherwise both are set to 0, so that no values of an earlier event stay behind.
    const bool counts = battle && Manager()->Settings().isEvent && fields["event"].Has("meta");  // it still runs
    newDefenseEventSeconds = counts ? ToInt(CSConverter::WorldSeconds(battle->Logic->Step())) : 0;
    newDefenseEventWaves = counts ? battle->Results->WavesCompleted() : 0;
    // Comes after the lines above have read the battle and before the window, which takes the
    // stolen amounts from the results.
    TakeStolen(_allData->stolenResources);
    DoResultWindow(power, keys, _allData->rewards, 0, 0, {}, 0, false);
}

// Only keeps the answer. OnFinishedMission hands it to OnMissionCompleteResponse later, if the
// defense ends without a win.
void CombatHelper::OnTournamentDefenseCompleted(HandledNetworkResponse& answer) {
    _lastDefenseEventResponse = New<HandledNetworkResponse>(answer);
}

// ---- Won items ----------------------------------------------------------------------------------------------------

static void Receive(ChestItem& item, bool withNotice) {
    // A chest is not added to the inventory here. Weapons and armour are single pieces with level,
    // rarity and stats, while the rest is added by amount. An item text that isn't a number
    // becomes 0 for a piece of gear.
    switch (item.GetItemType()) {
        case CollectionItemType::chest:
            return;
        case CollectionItemType::weapon:
        case CollectionItemType::torso:
        case CollectionItemType::legs:
            return RewardItemUtility::AddAttachment(item.id, item.level, item.rarity(), ParseInt(item.item).value_or(0),
                                                    item.type(), withNotice, item.subStats, item.element);
        default:
            return RewardItemUtility::AddToInventory(item.item, item.amount, item.type(), withNotice);
    }
}

// The tutorial may hand them out before their battle is shown, or after it.
static void ReceiveOnce(const List<Shared<ChestItem>>& items, bool withNotice) {
    for (auto& item : items) {
        if (received.Contains(item)) continue;
        // The mark is set before the item is handed over, and a later call with the same item
        // skips it until ResetTempStuff clears the list.
        received.Add(item);
        Receive(*item, withNotice);
    }
}

// ---- The result window --------------------------------------------------------------------------------------------

// A story of the campaign that comes between the battle and its result.
static bool TellStoryAfter(const MissionVillageDataJson& mission) {
    bool isTold = false;
    if (auto tutorial = Tutorial::Instance())
        for (auto& story : tutorial->DistrictStories)
            if (story->IsCorrectDistrictDialogue(mission.districtID, mission.ID, "after_combat")) {
                // The loop goes on after a match, so every story that fits this mission is
                // started, and one is enough to defer the result.
                story->RunAcademy();
                isTold = true;
            }
    return isTold;
}

// The tutorial's battles are never lost.
static int ShownStars(int stars, const WorldSettingsData& settings) {
    // The order of the cases matters. After the tutorial the real stars count, its first attack
    // and its defense always show 3, and its other attacks show at least 1, so 0 becomes 1 and 2
    // stays 2. Other defenses keep their stars, even 0.
    if (Tutorial::IsDone()) return stars;
    if (CSimulationHacks::IsTutorialAttack1() || CSimulationHacks::IsTutorialDefense()) return 3;
    return settings.isDefense ? stars : std::max(1, stars);
}

// In the top league the stars alone say what is won.
static std::pair<int64_t, int64_t> TopLeagueLoot(const LeagueDatabase_MatchmakingJsonData& league, int stars) {
    // The star count picks the base and the bonuses are percentages of it. With 5000 for two stars
    // and a cash bonus of 150, two stars give 1.5 times 5000, or 7500 cash. No stars give 0, which
    // also covers a result counted as cheated.
    const int byStars[] = {0, league.tl1StarResource, league.tl2StarResource, league.tl3StarResource};
    const float amount = float(byStars[Clamp(stars, 0, 3)]);
    return {ToLong(float(league.tlCashBonus) / 100 * amount), ToLong(float(league.tlEnergyBonus) / 100 * amount)};
}

// Gets the stars and amounts as shown, after all adjustments, so a tutorial battle raised to 1
// star is logged as a win. A mission logs one event and a multiplayer battle two; other kinds log
// nothing.
static void LogResult(const WorldSettingsData& settings, int stars, int damage, int64_t cash, int64_t flowers,
                      int rank) {
    auto analytics = AnalyticsManager::Instance();
    bool isWin = stars > 0;
    if (settings.combatType == CombatType::Mission)
        analytics->LogEvent("completed_mission_" + settings.missionId + (isWin ? "_win" : "_lose"));
    if (settings.combatType != CombatType::Multiplayer) return;
    analytics->LogEvent(isWin ? "battle_win" : "battle_lose");
    analytics->LogEvent("battle_result", Json::Object("isWin", isWin, "totalDamage", damage, "stolen_gold", cash,
                                                      "stolen_oil", flowers, "rank_Change", rank));
}

// For a defense, "Damage" holds the waves completed. "MoneyRemoved" is the stolen cash of the
// results, which can differ from the cash passed in.
static void SaveProgress(const std::string& district, const std::string& mission, const WorldSettingsData& settings,
                         const CSimulationResults& results, int stars, int power, int64_t cash, int64_t flowers) {
    Map<std::string, Any> progress;
    progress.Set("Stars", stars);
    progress.Set("IsDefense", settings.isDefense);
    progress.Set("Damage", settings.isDefense ? results.WavesCompleted() : results.totalDamage);
    progress.Set("IsSinglePlayer", true);
    progress.Set("PowerWon", power);
    progress.Set("MoneyRemoved", results.cashStolen);
    progress.Set("DistrictID", district);
    progress.Set("MissionID", mission);
    Player::DistrictData()->OnSaveDistrictProgress(progress, cash, flowers);
}

// Whether the tutorial takes over, and shows the result itself when it is done.
bool CombatHelper::IsResultDeferred(const WorldSettingsData& settings, int stars) {
    // Once the flag is set the answer is no until ResetTempStuff, and this lets the second call of
    // DoResultWindow reach the window.
    if (didSeeDialogueThisSession) return false;
    // Asking has an effect: it starts the stories that fit. They come only after a won attack
    // mission once the tutorial is done, so a lost one goes straight to its result.
    if (Tutorial::IsDone() && stars > 0 && settings.IsAttackMission() && missionData())
        didSeeDialogueThisSession = TellStoryAfter(*missionData());
    // The tutorial's first attack is deferred even when no story is told.
    if (CSimulationHacks::IsTutorialAttack1()) didSeeDialogueThisSession = true;
    return didSeeDialogueThisSession;
}

// Shows the result or parks it. For a player attack, powerWon is the change of rank.
void CombatHelper::DoResultWindow(int powerWon, int keysWon, const List<Shared<ChestItem>>& rewards, int, int,
                                  const Shared<RewardLimitData>& rewardLimitData, int rubies, bool isCheaDetected) {
    Ptr<CSimulationResults> results = CurrentResults();
    // With the battle gone there is nothing to show, so the player is only brought home.
    if (!results) {
        if (HudManager::Instance && HudManager::Instance->Combat)
            Guard("the way home from a lost battle", [] { HudManager::Instance->Combat->ReturnHomeNow(false); });
        return;
    }
    const WorldSettingsData settings = Manager()->Settings();
    bool isDeferred = IsResultDeferred(settings, results->Stars());
    // This is told before the deferral is looked at, so listeners hear it again when a parked
    // result is shown later.
    EventsManager::TellGame("SHOW_RESULTS_COMBAT");
    if (isDeferred) {
        // CompleteMissionEarly may have filled the power and the prizes already, and those are
        // kept. The keys are always taken from this call. Prizes aren't handed out here:
        // ReceiveManualItems or the later window does that.
        if (!tempPowerWon) tempPowerWon = powerWon;
        tempKeys = keysWon;
        if (tempRewards.Empty()) tempRewards = rewards;
        return;
    }
    if (auto question = GameUI::GetWindow<UIWindowValidate>(); question && question->isOpen()) question->Close();

    ReceiveOnce(rewards, false);  // the window tells of them
    bool isMission = settings.combatType == CombatType::Mission;
    int stars = ShownStars(isCheaDetected ? 0 : results->Stars(), settings);
    int64_t cash = isCheaDetected ? 0 : results->cashStolen, flowers = isCheaDetected ? 0 : results->flowersStolen;
    // For a player who was in the top rank before this fight, the league's table replaces the
    // stolen amounts. Missions and alliance wars keep what was stolen.
    if (auto league = Database::LeagueDatabase()->MatchmakingData();
        league && league->tlEnabled && !isMission && topRankRachedBeforeFight && !settings.isAllianceWarAttack)
        std::tie(cash, flowers) = TopLeagueLoot(*league, stars);
    // Stands last so that the prize replaces both the stolen amounts and the league's.
    if (settings.IsSpecialTutorial()) {  // nothing is stolen there: its mission has a prize
        auto mission = Database::Missions()->GetMissonById(55);
        cash = mission->honey;
        flowers = mission->elixir;
    }

    GameUI::GetWindow<UIWindowCombatResult>()->Open({.stars = stars,
                                                     .totalDamage = results->totalDamage,
                                                     .cash = cash,
                                                     .flowers = flowers,
                                                     .sapphires = results->sapphiresStolen,
                                                     .rubies = rubies,
                                                     .rankChange = powerWon,
                                                     .isMission = isMission,
                                                     .items = rewards,
                                                     .limit = rewardLimitData});
    LogResult(settings, stars, results->totalDamage, cash, flowers, powerWon);
    // Events and sandbox battles leave no mark on the district's progress.
    if (isMission && !settings.isEvent && !settings.isSandbox)
        SaveProgress(settings.districtId, settings.missionId, settings, *results, stars, powerWon, cash, flowers);
}

// Puts back what belongs to one battle. A flag left set would stop the next result from being
// deferred, and old prizes left in tempRewards would be kept over the new ones.
void CombatHelper::ResetTempStuff() {
    didSeeDialogueThisSession = false;
    tempPowerWon = tempKeys = tempCash = tempEnergy = 0;
    tempRewardLimitData = {};
    tempRewards.Clear();
    received.Clear();
}

// Hands out the parked prizes with a notice, since no window tells of them yet, and saves the
// mission's progress with 0 power. When the window follows, ReceiveOnce finds the prizes already
// marked.
void CombatHelper::ReceiveManualItems() {
    Ptr<CSimulationResults> results = CurrentResults();
    if (!results) return;
    ReceiveOnce(tempRewards, true);
    const WorldSettingsData settings = Manager()->Settings();
    if (auto mission = missionData(); mission && settings.combatType == CombatType::Mission)
        SaveProgress(mission->districtID, mission->ID, settings, *results, ShownStars(results->Stars(), settings), 0,
                     results->cashStolen, results->flowersStolen);
}
