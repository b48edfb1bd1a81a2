/*
 * Reacts to moments of play: it counts sessions and lost battles, refreshes badges and the home
 * screen when the headquarters grows, and puts a hero on an altar. Events enter through a static
 * dispatcher that unpacks loosely typed values and calls the one Instance. A new hero or a
 * finished pedestal leads to a routine that waits for the network and the construction, asks the
 * server to assign the hero and places it only when the answer is a success. Session counts and
 * the mark of the first placed hero live in the settings, so they outlast a run.
 */
#include "game/economy/offers/TriggerManager.h"

#include "engine/files/Settings.h"
#include "game/account/Audio.h"
#include "game/army/HeroesManager.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/PendingPopups.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

ENUM(TriggerEnum, MissionCompleted, MissionLost, UpgradedBuilding, GameSession, BuildBuilding, HeroUnlock)
FIELDS(TriggerManager, BASE(BaseBehaviour), id_specialStartOffer, lose_mission_count)
OPERATIONS(TriggerManager, OnBattelLose)

using engine::Settings;

void TriggerManager::OnCreated() {
    BaseBehaviour::OnCreated();
    // The first object created stays the Instance; a later one doesn't replace it.
    if (!Instance) Instance = this;
}

void TriggerManager::OnTriggerEvent(TriggerEnum trigger, const Any& valueA, const Any& valueB, const Any& valueC) {
    if (!Instance) return;
    // The meaning of the values depends on the trigger: buildings send type, level and, when
    // built, a process id; a hero sends its id as text. The types must match what the sender
    // packed. Triggers without a branch here have no effect.
    if (trigger == TriggerEnum::UpgradedBuilding)
        Instance->OnBuildingUpgrade(valueA.As<BuildingType>(), valueB.As<int>());
    else if (trigger == TriggerEnum::BuildBuilding)
        Instance->OnBuildingBuilt(valueA.As<BuildingType>(), valueB.As<int>(), valueC.Text());
    else if (trigger == TriggerEnum::HeroUnlock)
        Instance->OnHeroUnlocked(valueA.Text(), "");
}

// ---- Sessions, counted by the days since the first one

static constexpr const char* FirstSession = "Session_start_time";
static constexpr const char* LastDay = "Session_last_days";
static constexpr const char* Logins = "Session_logins";

static int DaysSinceFirstSession() {
    int64_t now = TimeHelper::GameTimestamp();
    // Both stamps are in milliseconds and 86,400,000 of them make a day, so days are spans of 24
    // hours from the first session and not calendar days: 90,000,000 ms later is day 1. If no
    // number is stored, the count starts now.
    if (auto first = ParseLong(Settings::Text(FirstSession))) return int((now - *first) / 86'400'000);
    Settings::SetText(FirstSession, ToText(now));
    return 0;
}
void TriggerManager::OnRegisterSession() {
    if (!Instance) return;
    auto& counts = *Instance;
    // The stored values are read once per object; later calls only count on, even if a day passes
    // meanwhile.
    if (!counts.didInitSessionData) {
        counts.didInitSessionData = true;
        counts.session_day = DaysSinceFirstSession();
        bool sameDay = counts.session_day == Settings::Int(LastDay);
        // With day 3 and 2 logins stored, another start on day 3 gives 3 logins, and a start on
        // day 4 begins again and gives 1.
        counts.session_count = sameDay ? Settings::Int(Logins) : 0;
        Settings::SetInt(LastDay, counts.session_day);
    }
    Settings::SetInt(Logins, ++counts.session_count);
    Settings::Save();
}
void TriggerManager::ResetSessions() {
    Settings::SetText(FirstSession, "");
    Settings::SetInt(LastDay, 0);
    Settings::SetInt(Logins, 0);
    Settings::Save();
    Log::Info("Sessions Reset");
}

// ---- Messages and offers

static void RefreshHome() {
    if (auto home = GameUI::Home()) home->OnRefreshForce();
}
void TriggerManager::OnFirstMessage() {
    if (Settings::Int("FirstMessage") == 1) return;
    // The mark is set before the refresh, so later calls return at once.
    Settings::SetInt("FirstMessage", 1);
    RefreshHome();
}
void TriggerManager::OnServerResponseSpecialOffer(HandledNetworkResponse& answer) {
    // A repeated answer adds the popup only once, though the badge is raised each time.
    if (!PendingPopups::SpecialDeals.Contains(id_specialStartOffer))
        PendingPopups::SpecialDeals.Add(id_specialStartOffer);
    NotificationRegistry::Instance->AddHammerDeal();
}
void TriggerManager::OnBattelLose() {
    // The completed check comes first, so losses are no longer counted once the offer is done.
    // With the thresholds 1, 2, 3 and 5 the count starts over after the 1st, 3rd, 6th and 11th
    // loss.
    if (completed_specialStartOffer || ++currentLoseCount < lose_mission_count[currentLoseIndex]) return;
    currentLoseCount = 0;
    // The index stops at the last entry, so from then on each round takes 5 losses.
    currentLoseIndex = std::min(currentLoseIndex + 1, lose_mission_count.Count() - 1);
}

// ---- Buildings

void TriggerManager::OnBuildingUpgrade(BuildingType type, int level) {
    if (type != BuildingType::VelmoHeadquarters) return;
    auto badges = NotificationRegistry::Instance;
    auto& growth = Database::ShopPacks()->GrowthData();
    // The badge appears only if the growth pack has an item for exactly this level; there may be
    // no growth pack.
    if (growth && growth->items.Any([&](auto& item) { return item->level == level; })) badges->AddGrowthDeal();
    if (level >= 3) RefreshHome();
    badges->CheckCheckValueBundleNotifications();
    badges->OnTimeToInitializeNotifs();
    // Equality, not "at least": the check runs when this one level is reached and not again on
    // higher ones.
    if (level == Player::Unlocks()->lootbox_hq_requirement) Player::Current()->OnCheckForFreeChezz();
    if (auto home = WorldManager::PrimaryWorld()) home->InitializeGemRollEvent();
}

static constexpr const char* FirstHeroPlaced = "DID_HIRE_HERO_NEW";

void TriggerManager::OnBuildingBuilt(BuildingType type, int level, const std::string& processId) {
    if (type != BuildingType::VelmoHeroPedestal) return;
    auto& heroes = Managers::Heroes()->ServerData;
    auto owned = heroes.Where([](auto& hero) { return hero->IsAvailable(); });
    // A player's first pedestal takes the only available hero by itself. The setting holds the
    // player's id and not a plain flag, so another account on the same device gets its own first
    // placement. On this path the building is claimed after the hero is placed; otherwise it is
    // claimed at once.
    if (owned.Count() == 1 && Settings::Text(FirstHeroPlaced) != Player::Current()->id)
        OnHeroUnlocked(ToText(owned[0]->id), processId);
    else if (!processId.empty())
        Network::HandledRequest()->RequestClaimBuilding(processId);
}

// ---- The first hero goes to the first altar by itself

static void Greet(const CharacterData& hero) {
    // A hero without a phrase stays silent; one hero has a phrase of its own during the tutorial.
    if (!hero.audioPhraseAssignWindow) return;
    bool inTutorial = Tutorial::Instance() && !Tutorial::IsDone();
    if (hero.id() == int(CharacterType::BigAxeKing) && inTutorial)
        hero.audioPhraseAssignWindow->Play(2);
    else
        hero.audioPhraseAssignWindow->Play(nullptr);
}
static void Place(Ptr<HeroPedestal> altar, Ptr<CharacterData> hero) {
    auto record = hero->ServerItem();
    record->SetIsAvailable(true);
    Greet(*hero);
    auto before = record->AltarBuilding();
    // A hero that moves leaves its former altar first, or it would stand on two.
    if (before && before != altar) before->RemoveOld();
    // The message names the hero who has to go, so it must be built before RemoveOld.
    if (auto old = altar->placedHero; old && old->charData->id() != hero->id())
        SystemMessages::AddMessage(Words("hero_took_altar", hero->Name(), old->charData->Name()));
    altar->RemoveOld();
    altar->PlaceHero(hero->id(), true, false);
    // From here on OnBuildingBuilt no longer places a hero by itself for this player.
    Settings::SetText(FirstHeroPlaced, Player::Current()->id);
}

// The parameters are taken by value because the routine goes on after its caller has returned;
// references would dangle.
static Routine Assign(Ref<HeroPedestal> altar, int heroId, std::string processId) {
    while (Network::Connector()->AsyncHandler->isRequesting) co_await Seconds(0.5f);
    co_await EndOfFrame();
    while (altar && altar->isBuildingConstructionProcessActive()) co_await NextFrame();
    // The altar can disappear during the waits, which also ends the loop above.
    if (!altar) co_return;
    auto answered = [altar, heroId, processId](HandledNetworkResponse& answer) {
        auto hero = Database::Characters()->GetCharacterData(heroId);
        if (!answer.IsSuccessfull) {
            // After a refusal the hero's record is changed only while the altar stands empty, so a
            // hero placed there meanwhile is left alone.
            if (auto record = hero->ServerItem(); record && !altar->placedHero) record->SetAssignedAltar("");
            return SystemMessages::AddWarningMessage(answer.errorMessage());
        }
        Place(altar, hero);
        // The claim waits for the placement, so a refused assignment doesn't claim the building.
        if (!processId.empty()) Network::HandledRequest()->RequestClaimBuilding(processId);
    };
    Network::HandledRequest()->RequestAssignHero(heroId, altar->hashId(), Bound(&*altar, answered));
}
void TriggerManager::OnHeroUnlocked(const std::string& heroId, const std::string& processId) {
    // Text that is no number becomes 0. Without an altar for the hero nothing is started, and a
    // process id passed along is not claimed here.
    int hero = ParseInt(heroId).value_or(0);
    if (auto altar = Managers::Heroes()->AltarFor(hero)) altar->StartRoutine(Assign(altar, hero, processId));
}
