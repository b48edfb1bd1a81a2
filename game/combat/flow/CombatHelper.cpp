/*
 * Leads a battle from the loaded answer to its scene and books the units used on the way.
 * CreateCombatSimulationWorld fills the HUD for the kind of battle, leaves the data in the static
 * fields of CSimulationWorld and starts that world, whose Init calls back into SetUniversalAfter
 * for the inventory and the army. During the battle a deployed unit is booked at once, while the
 * death stack gathers losses until no new one has come for a while. A repeated check ends battles
 * that the server has already closed.
 */
#include "game/combat/flow/CombatHelper.h"

#include "game/army/RecruitmentManager.h"
#include "game/army/SubStatsManager.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/Pooling.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/VillageDocuments.h"
#include "game/devtools/TestingOpts.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Battles.h"
#include "game/rules/Buildings.h"
#include "game/social/BattleReplayUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(CombatHelper, BASE(BaseBehaviour))

CombatHelper::CombatHelper() : landNFT(New<LandNFT>()) {}

// These accessors view the one object in commonJson. Each gives null when the loaded data are of
// another kind, so they also serve as tests of the battle's type.
Shared<MissionVillageDataJson> CombatHelper::missionData() const { return As<MissionVillageDataJson>(commonJson); }
Shared<MultiplayerVillageDataJson> CombatHelper::multiplayerJson() const {
    return As<MultiplayerVillageDataJson>(commonJson);
}
Shared<ReplayVillageDataJson> CombatHelper::repeatJson() const { return As<ReplayVillageDataJson>(commonJson); }
Shared<RaidVillageDataJson> CombatHelper::raidJson() const { return As<RaidVillageDataJson>(commonJson); }
Ptr<CombatManager> CombatHelper::Manager() const { return Managers::Combat(); }

Ptr<CSimulationResults> CombatHelper::CurrentResults() const {
    auto battle = CSimulationWorld::CurrentCombat();
    if (!battle) Log::Error("there is no battle whose results could be read");
    return battle ? battle->Results.Get() : nullptr;
}

// ---- Before a battle ----------------------------------------------------------------------------------------------

std::string CombatHelper::GetDistrictAvatar(const std::string& districtId) {
    static constexpr int firstAvatar = 21007, unknown = 21023;
    // Knows "District 0" to "District 5": "District 2" gives 21007 + 2 = 21009, and every other id
    // gives 21023.
    for (int i = 0; i < 6; i++)
        if (districtId == Format("District {0}", i)) return ToText(firstAvatar + i);
    return ToText(unknown);
}

static bool IsBaseOfUsualSize(const WorldSettingsData& settings) {
    return settings.sizeWidth == Rules::Grid::Width && settings.sizeHeight == Rules::Grid::Width;
}

// The first rule that fits wins, so their order counts: tutorials come before wars and
// tournaments, and these before the combat type. A war or tournament flag counts whether it is set
// on the helper or in the settings.
static int WorldOf(const CombatHelper& helper, const WorldSettingsData& settings) {
    if (settings.IsSpecialTutorial()) return int(WorldId::Tutorial);
    if (settings.IsDefenseTutorial()) return int(WorldId::primary);
    if (helper.isAllianceWarAttack || helper.isSoloTournamentAttack || settings.isAllianceWarAttack ||
        settings.isAllianceVisit || settings.isSoloTournamentAttack)
        return int(WorldId::AllianceWar);
    if (settings.combatType != CombatType::Mission)
        return int(IsBaseOfUsualSize(settings) ? WorldId::primary : WorldId::dynamic);
    // These missions are fought in the primary world although their settings may name a district;
    // every other mission goes to the world of its district.
    bool isAtHome = CSimulationHacks::IsTutorialAttack1() || settings.isDefense ||
                    settings.event_id == WorldSettingsData::defense_event_tag ||
                    settings.event_id == WorldSettingsData::zombie_defense_event_tag;
    return isAtHome ? int(WorldId::primary) : WorldLoader::DistrictIdToWorldId(settings.districtId);
}

// commonJson and responseObject must come from the same answer: the first gives the settings and
// the type, the second the raw document from which the scenario is written.
void CombatHelper::CreateCombatSimulationWorld() {
    Log::Debug("world: a battle is set up");
    // One that somebody shared is watched like any other: nobody fights, wins or reports it.
    if (commonJson->settings.isBattleReplay) commonJson->settings.isReplay = true;
    PrepareWorld();
    // Both fields must be set before the world starts below, because Init reads them. If the cast
    // gives null, Init returns without a battle.
    CSimulationWorld::villageData = As<CombatVillageDataJson>(commonJson);
    CSimulationWorld::villageJSON = responseObject;
    int world = WorldOf(*this, commonJson->settings);
    // A battle scene that is still there is used again. A newly loaded one calls Init itself on
    // its first frame.
    if (CSimulationWorld::Instance)
        CSimulationWorld::Instance->Init();
    else
        SceneLoader::LoadSceneSimple("CombatView");
    WorldManager::Instance->SetActiveWorldById(world);
}

// Against a layout of one's own, for nothing.
static void PreparePractice() {
    auto player = Player::Current();
    Ptr<HudManager> hud = HudManager::Instance;
    hud->SetBattleResources(0, 0);
    // There is no opponent in practice, so the player's own name and picture fill the opponent's
    // place.
    hud->Combat->SetBattleData({.name = player->name, .avatar = player->avatar, .frame = player->avatarFrame});
    hud->Combat->SetRankLoot({});
}

// At most one branch runs, and their order settles overlaps: a defense goes before its combat
// type, a visit changes nothing, and a shared battle is caught before isReplay, which it carries
// as well.
void CombatHelper::PrepareWorld() {
    const WorldSettingsData& settings = commonJson->settings;
    Ptr<CombatManager> manager = Manager();
    if (settings.isDefense) {
        PrepareDefense();
    } else if (settings.isSandbox) {
        // Practice has no opposing user from whom these values could be taken, so they are set
        // here.
        manager->defenderVipLevel = 1;
        manager->defenderVipPremium = false;
        PreparePractice();
    } else if (settings.isVisit) {
        return;
    } else if (auto shared = As<BattleReplayVillageDataJson>(commonJson)) {
        PrepareBattleReplayWorld(shared);
    } else if (settings.isReplay) {
        HudManager::Instance->Replay->Initialize(repeatJson());
    } else if (settings.combatType == CombatType::Multiplayer) {
        PreparePlayerAttack();
    } else if (settings.combatType == CombatType::Mission) {
        PrepareMission();
    }
}

void CombatHelper::PrepareBattleReplayWorld(const Shared<BattleReplayVillageDataJson>& data) {
    Ptr<BattleReplayUI> display = HudManager::Instance->BattleReplay;
    display->data = data;
    display->Initialize();
    display->SetBattleData();
}

// A defense offers no loot and moves no rank. The zeros also replace what an earlier attack left
// in the HUD and in the manager.
void CombatHelper::PrepareDefense() {
    const WorldSettingsData& settings = commonJson->settings;
    bool isTournament = settings.IsDefenseTournament();
    Ptr<HudManager> hud = HudManager::Instance;
    hud->SetBattleResources(0, 0);
    if (isTournament)
        hud->Combat->SetBattleData({.name = Words(settings.event_id + "_name"), .avatar = settings.event_id});
    else
        hud->Combat->SetBattleData({.name = Words("defense_mission_name"),
                                    .below = Player::DistrictData()->OnGetDistrictName(settings.districtId),
                                    .avatar = GetDistrictAvatar(settings.districtId)});
    hud->Combat->SetRankLoot({});
    hud->Combat->SetAvailableLoot(0, 0);
    Manager()->victoryRankChange = Manager()->defeatRankChange = 0;
}

void CombatHelper::PrepareMission() {
    auto mission = missionData();
    const std::string id = Managers::WorldLoader()->currentMissionID;
    // The current mission's id is kept as text; one that is no number is looked up as mission 0.
    auto definition = Database::Missions()->GetMissonById(ParseInt(id).value_or(0));
    // The title counts from one: index 4 is shown as 5.
    std::string title = Words("mission_attack_name", Player::DistrictData()->GetTotalIndexByMissionId(mission->ID) + 1);
    int64_t cash = MissionHelper::GetAvailableLoot(id, ResourceType::Cash);
    int64_t flowers = MissionHelper::GetAvailableLoot(id, ResourceType::Flowers);
    auto node = Player::DistrictData()->OnGetDistrictAttackNode(mission->districtID, mission->ID);
    // A mission without a node counts as never won.
    int stars = node ? node->stars : 0;

    Ptr<HudManager> hud = HudManager::Instance;
    hud->SetBattleResources(cash, flowers);
    if (!currentIsEventMission) {
        hud->SetMissionTreasure(ResourceType::Cash, definition->honey, cash);
        hud->SetMissionTreasure(ResourceType::Flowers, definition->elixir, flowers);
    }
    hud->Combat->SetBattleData({.name = title,
                                .below = definition->Name(),
                                .avatar = GetDistrictAvatar(mission->districtID),
                                .isMission = true});
    // Power and sapphires are offered for the first victory only. With one star already, or in an
    // event mission, both are shown as 0.
    const bool isFirstVictory = !currentIsEventMission && stars == 0;
    hud->Combat->SetPowerLoot(isFirstVictory ? definition->power : 0, isFirstVictory ? definition->sapphire : 0);
    if (!currentIsEventMission) Manager()->SetContractsAlreadyWonInMission(stars);
    hud->Combat->SetAvailableLoot(cash, flowers);
    if (CSimulationHacks::IsTutorialAttack1() && Tutorial::Instance()) Tutorial::Instance()->Events->SetDay(0);
}

void CombatHelper::PreparePlayerAttack() {
    auto base = multiplayerJson();
    Ptr<HudManager> hud = HudManager::Instance;
    Ptr<CombatManager> manager = Manager();
    // Without a user the opponent's name, picture and VIP values are left as they are. The rank
    // changes below are set in either case, to 0 when the base has no power data.
    if (auto user = base->user) {
        std::string family = user->squad ? user->squad->name : "";
        Player::Combat()->attackedUserID = user->id;
        Player::Combat()->attackedUserSquad = family;
        if (base->resources) hud->SetBattleResources(base->resources->TotalCash(), base->resources->TotalFlowers());
        hud->Combat->SetBattleData({.name = user->name,
                                    .below = family,
                                    .avatar = user->avatar,
                                    .frame = landNFT->AvatarFrame(user->avatarFrame)});
        manager->defenderVipLevel = user->vipLevel;
        manager->defenderVipPremium = user->hasPremium;
    }
    hud->Combat->SetRankLoot(base->rank);
    manager->victoryRankChange = base->power ? base->power->win : 0;
    manager->defeatRankChange = base->power ? base->power->lose : 0;
}

// The chest that can be won; none without an item.
static Shared<ChestItem> PrizeOf(const CombatVillageDataJson& base) {
    // The first entry of hqDropReward goes before the victory reward, and later entries are not
    // looked at. A first entry without an item counts as none, so the victory reward is tried
    // next.
    auto first = base.hqDropReward.Empty() ? nullptr : base.hqDropReward[0];
    if (first && !first->item.empty()) return first;
    auto victory = base.rewards ? base.rewards->victory : nullptr;
    return victory && !victory->item.empty() ? victory : nullptr;
}

static void PrepareReplay(CombatHelper& helper) {
    CombatInventory::SetCurrent(HudManager::Instance->Replay->Inventory);
    // Replay data of another type give no record; then only the inventory is switched and no gear
    // stats are set.
    auto record = helper.repeatJson() ? helper.repeatJson()->replay : nullptr;
    if (record && !record->gearSubStats.empty()) SubStatsManager::InitCombatSubStatsForReplay(record->gearSubStats);
}

// The three heroes and their guard with whom the tutorial's first attack begins.
static Shared<CSimulationScenario::AttackerState> ScriptedArmy() {
    auto army = New<CSimulationScenario::AttackerState>();
    army->heroes = {HeroInstanceInfo::TutorialHero1(), HeroInstanceInfo::TutorialHero2(),
                    HeroInstanceInfo::TutorialHero3()};
    army->units.Add({int(CharacterType::Brute), CSimulationHacks::NewCombatBouncerLevel, 5, false});
    return army;
}

static void PrepareArmy(CombatHelper& helper, const WorldSettingsData& settings) {
    // The attack's inventory must be made current first, because the bar filled below is whatever
    // Current returns, and MakeAttacker reads the same one later.
    CombatInventory::SetCurrent(HudManager::Instance->Combat->Inventory);
    SubStatsManager::InitCombatSubStats();
    auto base = helper.multiplayerJson();
    Shared<CSimulationScenario::AttackerState> army;
    // The bar is filled from the state that MakeAttacker also copies, so the player can deploy
    // just what the scenario holds. Without multiplayer data, or in a sandbox, there is no such
    // army.
    if (base && !settings.isSandbox) army = base->state;
    // Comes after the server's army because the scripted one replaces it.
    if (settings.IsSpecialTutorial() && CSimulationHacks::IsTutorialAttack1()) army = ScriptedArmy();
    if (auto bar = CombatInventory::Current()) bar->Initialize(army);
    // Taken before the first deployment, since OnUnitUsed books units as lost from then on.
    helper.Manager()->PrebattleUnits = New<CharacterSnapshot>(true, false, false, false);
    for (auto& hero : Database::Characters()->HeroListData)
        if (Pooling::HasInstanceOfHero(hero->id())) Pooling::GetHero(hero->id())->OnPrepareForCombat();
}

// Init of the battle world calls this before it builds the scenario, so the inventory is ready
// when the army is read from it.
void CombatHelper::SetUniversalAfter(const Shared<VillageBaseJson>& villageData) {
    Ptr<Velmo::Game> hub = Velmo::Game::Instance;
    if (!hub || !hub->Combat()) return;  // a battle without the game around it
    CombatHelper& helper = *hub->Combat()->Helper;
    const WorldSettingsData settings = villageData->settings;
    // A visit, or a base without a combat type, starts no match and gets no army, but loading is
    // still marked as finished below.
    if (!settings.isVisit && settings.combatType != CombatType::None) {
        helper.Manager()->StartNewMatch();
        settings.isReplay ? PrepareReplay(helper) : PrepareArmy(helper, settings);
    }
    // Written for each battle, with null when there is no prize, so the chest of the previous one
    // does not stay.
    if (auto battle = As<CombatVillageDataJson>(villageData)) helper.Manager()->item = PrizeOf(*battle);
    Managers::WorldLoader()->SetLoadingFinished(true);
    if (Ptr<DistrictCanvas> map = hub->districtCanvas) {
        map->FadeOutCanvas();
        if (map->SpecialBannerPivot) map->SpecialBannerPivot->SetActive(false);
    }
}

// Starts from the fixed amount and adds what each pedestal at home gives at its level; one without
// level data adds nothing. Pedestals that give 5 and 10 raise it by 15. The tutorial's first
// attack gets 0 whatever stands at home.
int CombatHelper::GetStartingCombatPoints() {
    if (CSimulationHacks::IsTutorialAttack1()) return 0;
    int points = Rules::StartingAbilityPoints;
    if (auto home = Player::PrimaryWorld())
        for (auto* altar : home->GetBuildingsOfType(BuildingType::VelmoHeroPedestal))
            if (auto level = altar->buildingData->GetLevelData(altar->level(), true))
                points += level->startingAbilityPoints;
    Ptr<TestingOpts> options = Velmo::Game::Instance->TestingOptions;
    return options && options->EverythingIsUnlocked() ? points + 9999 : points;
}

// ---- Losses on the way --------------------------------------------------------------------------------------------

// Takes units from the army, or from the troops that the family gave.
static void BookLoss(const CharacterInfo& info, bool removeFromHideout, bool diedInCombat) {
    // The player's own units end here, and diedInCombat matters only to them. For donated ones
    // removeFromHideout decides: if it is false, or there is no hideout, nothing is booked.
    if (!info.IsDonated()) return Managers::Recruitment()->RegisterDeath(info, diedInCombat);
    auto home = removeFromHideout ? Player::PrimaryWorld() : nullptr;
    if (auto hideout = home ? home->GetBuilding<FamilyHideout>() : nullptr) hideout->UseTroop(info);
}

// Each loss starts the wait anew, so a burst goes out as one message. Units that can stack are
// merged: 3 and then 2 of a kind leave one entry of 5. The booking at home does not wait for the
// message.
void CombatHelper::AddToNetworkDeathStack(const CharacterInfo& info, bool removeFromHideout, bool diedInCombat) {
    waitingTime = 0;
    IsWaiting = true;
    auto known = stack.Find([&](auto& one) { return one.CanStack(info) && one.type == info.type; });
    if (known)
        known->amount += info.amount;
    else
        stack.Add(info);
    BookLoss(info, removeFromHideout, diedInCombat);
}
void CombatHelper::SendCurrentStack() {
    IsWaiting = false;
    waitingTime = 0;
    auto connector = Network::Connector();
    // Without a connector the stack is kept. As the wait is over by now, it goes out after the
    // next loss or when the app pauses or quits.
    if (stack.Empty() || !connector) return;
    connector->RegisterUnitDeath(stack);
    stack.Clear();
}
void CombatHelper::CheckPendingRecruitment() {
    if (!IsWaiting) return;
    // Adds one frame's time, so it has to run once a frame. Unscaled time keeps the wait the same
    // when the game is slowed or stopped.
    waitingTime += Time::UnscaledDelta();
    if (waitingTime >= maxWaitTime) SendCurrentStack();
}
void CombatHelper::OnUnitUsed(const Shared<UnitRecruitmentCombatContainer>& container) {
    const WorldSettingsData battle = WorldSettingsData::Current();
    if (battle.isSandbox || battle.isReplay || battle.isBattleReplay) return;  // nobody goes there
    // A unit counts as used when it is deployed, not when it falls, and one is booked for each
    // event. This goes past the death stack.
    BookLoss({container->id, container->level, 1, container->isDonated}, true, true);
}

// Who is away for long comes back to a battle that the server has ended, maybe before he has seen the base.
static Ptr<CSimulationNetwork> Reporter() {
    auto battle = CSimulationWorld::CurrentCombat();
    auto host = CSimulationWorld::Instance.Get();
    // Only a battle whose logic is still active has something to report. For the callers null
    // means that there is nothing to do.
    if (!host || !battle || !battle->Logic || !battle->Logic->IsActive()) return nullptr;
    return host->network;
}
static void ReportNow() {
    if (auto reporter = Reporter()) reporter->SendActionsToServer();
}
static void EndIfOverdue() {
    auto reporter = Managers::WorldLoader()->LoadingFinishedForReal ? Reporter() : nullptr;
    // A defense is played on even when it is overdue.
    if (!reporter || !reporter->IsOverdue() || WorldSettingsData::Current().isDefense) return;
    SystemMessages::AddMessage(Words("battle_over_meanwhile"));
    auto battle = CSimulationWorld::CurrentCombat();
    // Without any action there is nothing to play out, so the battle is left at once. Otherwise
    // the loop below runs the remaining steps in one go through the usual tick, which also sends
    // the reports and handles the end.
    if (battle->Scenario->actionList.Empty()) return HudManager::Instance->Combat->Leave();
    while (battle->Logic->IsActive()) CSimulationWorld::Instance->OnFixedTick();  // whoever was sent has fought on
}

void CombatHelper::OnEnabled() {
    BaseBehaviour::OnEnabled();
    CombatInventoryItem::OnUnitDeployed.Add(this, &CombatHelper::OnUnitUsed);
    // A paused app may be closed by the system without a quitting event, so losses and actions are
    // sent now. Coming back sends nothing.
    App::OnPause.Add(this, [this](bool paused) {
        if (!paused) return;
        SendCurrentStack();
        ReportNow();
    });
    App::OnQuitting.Add(this, &CombatHelper::SendCurrentStack);
    // Looks five times a second, first after 0.2 seconds.
    Repeat(EndIfOverdue, 0.2f, 0.2f);
}
void CombatHelper::OnDisabled() {
    BaseBehaviour::OnDisabled();
    // The events outlive this helper, so each listener added in OnEnabled has to be taken off
    // again.
    CombatInventoryItem::OnUnitDeployed.RemoveOwner(this);
    App::OnPause.RemoveOwner(this);
    App::OnQuitting.RemoveOwner(this);
}
