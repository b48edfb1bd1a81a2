/*
 * Counts down the upgrade of a hero, follower or machine and hands out the gained level. A record
 * made by OnAddUnitUpgrade loses time each frame through SpeedupProcess, which calls
 * FinishUpgradeLogic once nothing is left. That raises the level while the record still names its
 * unit, and then lets OnUpgradeFinished clear it. A cleared record stays in place with time and
 * unitID at -1, so a pointer alone does not prove that something runs. Growth away from home is
 * kept in hasGrownAway, which the managers share, until a frame update at home shows it.
 */
#include "game/army/CharacterManager.h"

#include "game/account/Analytics.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/army/upgrades/UIWindowArtilleryResearch.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/army/upgrades/UIWindowCombatUpgrade.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/characters/scene/Hero.h"
#include "game/core/events/DataObject.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/GameElemetPool.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/world/buildings/Factories.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

FIELDS(UnitUpgradeData, unitID, processID, time, lastMaximum)
FIELDS(CharacterManager, BASE(BaseBehaviour))

UnitUpgradeData::UnitUpgradeData(int unitID, double time, const std::string& processID)
    : unitID(unitID), processID(processID), time(time) {
    Ptr<CharacterData> data = Database::Characters()->GetCharacterData(unitID);
    // The longer of the two is taken, so the time left does not start above the full length: with
    // 500 left and a defined time of 400 this is 500, with 300 left it is 400.
    lastMaximum = std::max(time, data ? double(data->GetUpgradeTime()) : 0);  // begun before today's discount
}

Shared<UnitUpgradeData> CharacterManager::GetActiveUpgrade() {
    // The first active one in this order wins. Active means more than 0.1 seconds left, so an
    // upgrade in its last instant is no longer reported here, though OnGetActiveUpgrade(id) still
    // finds it.
    for (Ptr<CharacterManager> manager :
         {(Ptr<CharacterManager>)Managers::Heroes(), (Ptr<CharacterManager>)Managers::Followers(),
          (Ptr<CharacterManager>)Managers::Artillery()})
        if (manager && manager->IsUpgradeActive()) return manager->currentUpgradeData;
    return {};
}
Shared<UnitUpgradeData> CharacterManager::OnGetActiveUpgrade(int id) const {
    // The time is not looked at. A finished record stops matching its unit because its unitID has
    // become -1.
    return currentUpgradeData && currentUpgradeData->unitID == id ? currentUpgradeData : nullptr;
}
Ptr<Velmo::Building> CharacterManager::GetBuilding() const {
    return Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoLaboratory);
}

static List<Laboratory*> Laboratories() { return Player::PrimaryWorld()->GetBuildings<Laboratory>(); }

// ---- While it runs

template <class Window>
static Ptr<Window> OpenWindow() {
    auto window = GameUI::GetWindow<Window>();
    return window && window->isOpen() ? window : nullptr;
}
void CharacterManager::RefreshScreens() {
    if (auto research = OpenWindow<UIWindowUnitResearch>()) research->Init();
    if (auto upgrade = OpenWindow<UIWindowCharacterUpgrade>()) upgrade->OnRefreshExternal();
    if (auto units = OpenWindow<UIWindowCombatUpgrade>()) units->Refresh();
    if (auto machines = OpenWindow<UIWindowArtilleryResearch>()) machines->Refresh();
    if (auto info = OpenWindow<UIWindowCharacterInfo>()) info->Open(info->Data, info->BuildingData);
    if (auto heroes = OpenWindow<UIWindowCollection>()) heroes->Refresh();
    if (auto heroes = OpenWindow<UIWindowCapoAssign>()) heroes->RefreshItemList();
    if (OpenWindow<UIWindowTrainUnits>()) Managers::Recruitment()->OnUnitsChanged.Raise();
}

void CharacterManager::OnAddUnitUpgrade(int unitID, double time, const std::string& processID) {
    // What has ended by now ends in the next frame.
    currentUpgradeData = New<UnitUpgradeData>(unitID, std::max(time, ProcessesManager::LastMoment), processID);
    for (auto* laboratory : Laboratories()) {
        laboratory->InitAmountIndicator();
        laboratory->OnResearchStarted();
    }
    RefreshScreens();
}
// Who has grown looks so. Elsewhere heroes serve other players, so it waits for the way home.
static Session<bool> hasGrownAway;
static void ShowGrown(bool withHeroes = true) {
    // Written on every call, so the first call at home also clears it.
    hasGrownAway = !Velmo::Game::Instance->isHomeWorld;
    if (hasGrownAway) return;
    for (auto* camp : Player::PrimaryWorld()->GetRallyPointBuildings()) camp->OnRefreshUnitRenderes();
    if (withHeroes) Managers::Heroes()->RefreshPlacedCapos();
}
void CharacterManager::OnUpdateUnitUpgrade() {
    // The flag does not say who has grown, so units and heroes are both refreshed. It is tested
    // before the record because the upgrade that set it is over by then.
    if (hasGrownAway) ShowGrown();
    if (!currentUpgradeData || currentUpgradeData->time <= 0) return;
    double passed = Time::UnscaledDelta();
    // While its process is being stopped, the countdown halts at LastMoment instead of running
    // out. With 2 seconds to go until LastMoment and a frame of 5, just 2 are taken off.
    if (Managers::Processes()->beingStopped.Contains(currentUpgradeData->processID))
        passed = std::min(passed, currentUpgradeData->time - ProcessesManager::LastMoment);
    SpeedupProcess(passed);
}
void CharacterManager::SpeedupProcess(double seconds) {
    if (!currentUpgradeData) return;
    currentUpgradeData->time -= seconds;
    if (currentUpgradeData->time <= 0) FinishUpgradeLogic();
}
void CharacterManager::OnInstantFinishUpgrade(int unitID) {
    // Finishes however much time is left. A repeated call no longer finds the unit and does
    // nothing, so the level is gained once.
    if (OnGetActiveUpgrade(unitID)) FinishUpgradeLogic();
}

// ---- Its end

void CharacterManager::FinishUpgradeLogic() {
    // Callers must have checked currentUpgradeData, which is read here without a test. A unit
    // without a definition gains no level, but its process is still closed below.
    auto data = Database::Characters()->GetCharacterData(currentUpgradeData->unitID);
    auto laboratory = GetBuilding();
    if (data) AddPowerAndStuff(data, laboratory);
    // Has to follow the raise, since it refreshes the open screens and they would otherwise show
    // the old level.
    OnUpgradeFinished();
    OnDoStuffAfter(laboratory, As<HeroesManager>(this));
}

// The one on its altar may get a new look.
static void TellOfLevel(const HeroServerDataItem& hero) {
    for (auto* altar : Player::PrimaryWorld()->GetAllHeroesAltars())
        if (altar->placedHero && altar->hashId() == hero.assignedAltar)
            altar->placedHero->onEvent.FireEvent("HERO_LEVEL_CHANGED",
                                                 New<DataObject>("heroId", hero.id, "newLevel", hero.Level));
}
static void RaiseHero(CharacterData& hero) {
    auto record = hero.ServerItem();
    record->SetIsAvailable(true);
    // Raised before TellOfLevel, whose event carries the new level.
    record->Level++;
    TellOfLevel(*record);
    auto pedestals = Database::Buildings()->pedestalMapping;
    Ptr<const int> pedestal = pedestals ? pedestals->PedestalIds.Find(hero.id()) : nullptr;
    if (!pedestal) return;
    // Buildings mapped to this hero grow along with it, one level for each upgrade.
    for (auto* building : Player::PrimaryWorld()->GetBuildingsById(*pedestal))
        building->SetLevel(building->nextLevel(), true);
}
static void RaiseUnit(CharacterData& unit) {
    auto record = unit.ServerItemUnit();
    record->isAvailable = true;
    record->level++;
}
void CharacterManager::AddPowerAndStuff(Ptr<CharacterData> data, Ptr<Velmo::Building> b) {
    // Read before the raise, so the power and the pool are both given the level being left: 3 for
    // a unit that goes from 3 to 4.
    int level = data->ServerItemLevel();
    Ptr<SceneObject> source = b && !GameUI::IsAnyWindowOpen() ? b->Object() : nullptr;
    Player::Power()->AddPlayerPower(data, level, source);
    data->IsHero() ? RaiseHero(*data) : RaiseUnit(*data);
    ShowGrown(data->IsHero());
    // Relies on the flag ShowGrown has just set, so away from home the pool is left alone.
    if (GameElemetPool::Instance && !hasGrownAway) GameElemetPool::Instance->ClearCLRByLevel(data->id(), level);
}
void CharacterManager::OnDoStuffAfter(Ptr<Velmo::Building> b, bool isHeroManager) {
    for (auto* laboratory : Laboratories()) laboratory->InitAmountIndicator();
    for (auto* altar : Player::PrimaryWorld()->GetAllHeroesAltars()) altar->InitAmountIndicator();
    if (b) b->RefreshHelpReqState();
    GameplayAnalytics::LogAfterTutorialEvent(isHeroManager ? "TUTDONE_UPGRADE_HERO" : "TUTDONE_UPGRADE_SOLDIER");
}

void CharacterManager::OnUpgradeFinished() {
    // Ends the record without touching the level, so it also serves MultiCharacterManager::Take,
    // where the server's level has already arrived.
    if (!currentUpgradeData) return;
    std::string process = currentUpgradeData->processID;
    // The id is cleared below, so a second call finds it empty and does not claim the process
    // twice.
    if (!process.empty()) {
        Network::HandledRequest()->RequestClaimBuilding(process);
        Managers::Processes()->RemoveProcessByID(process);
    }
    // Reset before the screens refresh, so they no longer find an active upgrade. Whoever shares
    // the record sees its end too.
    currentUpgradeData->time = -1;
    currentUpgradeData->processID.clear();
    currentUpgradeData->unitID = -1;
    RefreshScreens();
    if (auto laboratory = As<Laboratory>(GetBuilding())) laboratory->OnResearchFinished();
}
