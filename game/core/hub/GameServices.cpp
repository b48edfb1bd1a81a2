// The small services of the hub: battle numbers, the two home resources, unit upgrades, prompts.
#include "engine/draw/Camera.h"
#include "engine/files/Files.h"
#include "engine/input/Input.h"
#include "game/account/Analytics.h"
#include "game/account/Notifications.h"
#include "game/account/UIWindowAskForNotificationPermission.h"
#include "game/alliance/FamilyInfo.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/hud/HomePanels.h"
#include "game/hud/UIGameTopBar.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/shop/UIArmoryResources.h"
#include "game/shop/UIWheel.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/shop/UIWindowConfirmPurchaseArmoryGoldOil.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/social/AvatarManager.h"
#include "game/social/ChatManager.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/UIPopupSopiButtons.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"

// These names tie the JSON file to the struct; of the four lists the hub keeps only
// `matchmakingCost`.
FIELDS(Velmo::Game::MatchmakingData, producersCollected, producersUncollected, storages, matchmakingCost)

namespace Velmo {
// ---- Battles ------------------------------------------------------------------------------------------------------

void Game::InitCombatRandom(int seed) { Instance->_combatRandom = Random(seed); }

// Draws from the seeded generator only while a battle runs and a seed was given, so the same seed
// and the same order of calls give the same numbers.
float Game::CombatRandomRange(float from, float to) {
    if (Instance && Instance->_combatRandom && Instance->_combat->IsCombat())
        return LerpFree(from, to, Instance->_combatRandom->Value());
    // Calls outside a battle use the shared generator and so leave the seeded sequence where it
    // was.
    return Random::Shared().Range(from, to);
}

// The delay becomes a number of fixed steps counted from the scenario's current one. If a step
// lasted 0.25, a delay of 1 at step 10 would run the action at step 14. The hub, its combat and a
// scenario must exist.
void Game::AddDelayedCombatAction(float delay, std::function<void()> action) {
    Ptr<CombatScenario> scenario = Instance->_combat->Scenario;
    scenario->AddAction(std::move(action), scenario->CurrentStep() + ToInt(delay / Time::FixedStep));
}

Routine Game::WaitForCombatSeconds(float delay) { return Instance->_combat->Scenario->WaitForCombatSeconds(delay); }

int Game::BattleSearchCost() {
    if (Player::OldMasterLeague()) return 0;
    // The file is read on first use. While it yields no costs the list stays empty, and each later
    // call reads it again.
    if (_battleSearchCost.Empty()) ParseMatchmakingCost();
    if (_battleSearchCost.Empty()) return 0;  // the file isn't there yet
    // Level 1 takes the first entry, and levels beyond the list take the last: with three costs,
    // level 5 gives index 4, cut to 2. An empty list must be turned away before this, as it has no
    // valid index.
    return _battleSearchCost[Clamp(Player::HeadquarterLevel() - 1, 0, _battleSearchCost.Count() - 1)];
}

void Game::ParseMatchmakingCost() {
    std::string text = engine::Files::Read(engine::Files::PersistentFolder() + "/Data/leagues/matchmaking.json");
    _battleSearchCost = FromJson<MatchmakingData>(Json::TryParse(text)).matchmakingCost;
}

// ---- The two home resources ---------------------------------------------------------------------------------------

static void TellUnknown(ResourceType kind) {
    // Reported in development only; elsewhere the caller just gets its fallback value.
    if (Log::IsDevelopment()) Log::Error(Format("the hub counts no {0}", kind));
}

int64_t Game::GetResource(ResourceType kind) const {
    if (kind == ResourceType::Cash) return currentCash;
    if (kind == ResourceType::Flowers) return currentFlowers;
    TellUnknown(kind);
    return -1;
}

// `amount` is the new total and not a gain. With 300 held and a maximum of 1000, 450 makes it 450
// and 1200 makes it 1000.
bool Game::AddResource(int64_t amount, ResourceType kind) {
    if (kind != ResourceType::Cash && kind != ResourceType::Flowers) {
        TellUnknown(kind);
        return false;
    }
    // A reference, so the assignment below changes the hub's own field.
    int64_t& current = kind == ResourceType::Cash ? currentCash : currentFlowers;
    int64_t maximum = kind == ResourceType::Cash ? maxCash : maxFlowers;
    // A full storage is left as it is, and false tells the caller that nothing was stored.
    if (current >= maximum) return false;
    current = std::min(maximum, amount);
    return true;
}

// The difference is not cut at zero: 1000 allowed and 300 held give 700, but 1200 held would give
// -200.
int64_t Game::MissingResource(ResourceType kind) const {
    if (kind == ResourceType::Cash) return maxCash - currentCash;
    if (kind == ResourceType::Flowers) return maxFlowers - currentFlowers;
    TellUnknown(kind);
    return 0;
}

Shared<PurchaseRewardItem> Game::GetPurchaseRewrd(ResourceType kind) const {
    // Any kind but cash gets the oil record, so callers have to rule out other kinds first, as
    // `UpdatePurchaseRewards` does.
    return kind == ResourceType::Cash ? purchaseRewards->goldPurchaseRewards : purchaseRewards->oilPurchaseRewards;
}

// Both records are replaced together and carry the same level; `UpdatePurchaseRewards` relies on
// that. Their earlier counts are dropped with the old objects.
void Game::ResetPurchaseRewardsWhenUpgradeHQ(int hqLevel) {
    purchaseRewards->goldPurchaseRewards = New<PurchaseRewardItem>(hqLevel);
    purchaseRewards->oilPurchaseRewards = New<PurchaseRewardItem>(hqLevel);
}

// Whoever buys as often as a headquarters level allows gets something on top.
void Game::UpdatePurchaseRewards(ResourceType kind, const Shared<UIArmoryResources_BuyResourceData>& buyResourceData) {
    if (kind != ResourceType::Cash && kind != ResourceType::Flowers) return;
    GetPurchaseRewrd(kind)->amount = buyResourceData->amount;
    // Read from the gold record for either kind, since a reset gives both the same level.
    int hqLevel = purchaseRewards->goldPurchaseRewards->hqLevel;
    for (auto& definition : Database::CollectionDatabase()->purchaseRewardItems->rewards) {
        if (definition->hqLevel != hqLevel) continue;
        auto& reward = buyResourceData->reward;
        // With a `maxPurchase` of 3, an amount of 2 opens nothing and 3 opens the window with the
        // reward for this kind.
        if (buyResourceData->amount >= definition->maxPurchase)
            GameUI::GetWindow<UIWindowConfirmPurchaseArmoryGoldOil>()->TryOpen(
                kind, kind == ResourceType::Cash ? reward->gold : reward->oil);
        // The first definition for the level settles it, whether or not the window was opened.
        return;
    }
}

// ---- The one running unit upgrade ---------------------------------------------------------------------------------

void Game::OnProcessUnitUpgradeFromServer(const Shared<EnvironmentProcessJson>& process) {
    int id = GameUtility::ToInt(process->target);
    // Heroes are the default; the two tests below replace the manager for infantry and for
    // vehicles, and any other group stays here.
    Ref<CharacterManager> manager = HeroesManager;
    if (GroupOf(id) == CharacterGroup::Infantry) manager = FollowerManager;
    if (GroupOf(id) == CharacterGroup::AircraftAndVehicles) manager = ArtilleryManager;
    // The manager gets the seconds left until the end date, not the full length, so an upgrade
    // already under way goes on from where it is.
    manager->OnAddUnitUpgrade(id, double(TimeUtility::SecondsUntil(process->endDate)), process->process_id);
}

bool Game::HasAnyOtherUnitUpgrade() { return GetActiveCharacterUpgrade() != nullptr; }

// Asks the three managers in turn and returns the data of the first with an active upgrade, or
// null, which `HasAnyOtherUnitUpgrade` takes as none. All three managers must be there.
Shared<UnitUpgradeData> Game::GetActiveCharacterUpgrade() {
    for (auto& manager : List<Ref<CharacterManager>>{ArtilleryManager, HeroesManager, FollowerManager})
        if (manager->IsUpgradeActive()) return manager->currentUpgradeData;
    return {};
}

std::string Game::GetOtherUnitUpgradeStr(const std::string& fromName) {
    for (auto& manager : List<Ref<CharacterManager>>{FollowerManager, HeroesManager, ArtilleryManager}) {
        if (!manager->IsUpgradeActive()) continue;
        auto unit = Database::Characters()->GetCharacterData(manager->currentUpgradeData->unitID);
        // An ID that the character database does not know gives an empty name, but the message is
        // still returned.
        return Words("upgrade_new", fromName, unit ? unit->Name() : "");
    }
    return "";
}

// ---- Screen -------------------------------------------------------------------------------------------------------

void Game::PlayerVisuals::SetAvatar(const std::string& id) {
    // The picture and the ID in the player's record are changed together; changing one alone would
    // let them differ.
    AvatarManager::OnSetAvatar(avatar, id, false);
    Player::Current()->avatar = id;
}

void Game::PlayerVisuals::SetFrame(const std::string& id) {
    AvatarManager::OnSetAvatarFrame(frame, id, true);
    Player::Current()->avatarFrame = id;
}

// A lost line, for instance. It lies over everything.
static bool IsTellingTrouble() {
    auto hello = HelloServer::Instance;
    // The server greeter may not exist yet, so it is tested before its members are touched.
    return hello && hello->canvasHolder && hello->ShownPlate();
}

// Each condition can veto the popup by itself. `CanvasTop`, its `Conversation` and `Tutorial` are
// used unchecked, so the scene must have set them. Home is judged by the current settings, not by
// `isHomeWorld`.
bool Game::PossibleToShowAnythingOnMainSceen() {
    return !IsTellingTrouble() && !CanvasTop->Conversation->IsSpeakingSomething() &&
           !BuilderManager::IsWorldEditActive() && !WorldMoveHolder::IsBuilding() && Tutorial->tutorialIsDone() &&
           activeWorldSettings().isHomeWorld && !GameUI::IsAnyWindowOpen() && !IsDistrictsOpen &&
           !(ChatManager::Instance && ChatManager::Instance->isOpen()) &&  // a window would close it
           !engine::Input::PointerHeld();                                  // or drop what the finger drags
}

// Worked out from the stored moment at each call, so nothing has to count down.
int64_t Game::OnGetTroopRequestCooldown() { return TimeUtility::SecondsUntil(UnitRequestExpire); }

void Game::ShakeScreen(float percentage, float duration, ScreenShakeOrigin shakeOrigin) {
    if (_screenShaker) _screenShaker->ShakeCamera(percentage, duration, shakeOrigin);
}

void Game::ToggleMainGameCamera(bool state, bool toggleGO) {
    Ptr<engine::Camera> camera = Instance->_mainCamera;
    // True switches the camera's whole object, with everything else on it; false switches just the
    // camera component and leaves the object active.
    if (toggleGO)
        camera->Object()->SetActive(state);
    else
        camera->SetEnabled(state);
}

// `PlayerUI` gives null before the HUD exists, so names can be set only after that.
void Game::SetUsername(const std::string& name) { PlayerUI()->SetUsername(name); }
void Game::SetFamilyName(const std::string& name) { PlayerUI()->SetFamilyName(name); }
void Game::RefreshWorkerCount() { UIWorker::RefreshAll(); }

void Game::OnContinueToBingo(const Json& serverData, UIWheel_WheelType wheelType, std::function<void()> callback) {
    // One text serves for both names: a type written as X opens the wheel with "chest_X" and
    // "Wheel_X".
    std::string wheel = ToText(wheelType);
    GameUI::GetWindow<UIWindowWheelOfFortune>()->Open("chest_" + wheel, FromJson<ChestItems>(serverData).items, {},
                                                      std::move(callback), "Wheel_" + wheel);
}

void Game::OnParseOfflineDonations() {
    int count = 0;
    int64_t seconds = 0;
    for (auto& donation : Player::Current()->offlineDonations) {
        // Donations from people who are not in the present family are left out. Gifts of 60 and
        // 120 seconds from members and 300 from someone who left give a count of 2 and 180
        // seconds. Without a family the message is still added, with zeros.
        if (!Player::Family() || !Player::Family()->GetMemberById(donation->userId)) continue;
        count++;
        seconds += donation->timeToReduce;
    }
    SystemMessages::AddMessage(
        Words("offline_donation_message", ToText(count), TimeUtility::SecondsToReadableTime(seconds)));
}

// Closing the popup leads back to where the name was asked for.
void Game::OnShowEnterUsernamePopupPrompt() {
    // Asked before the popup is set up, so that the answer is the window from which the player
    // came and not the popup itself. With no window open, no fallback is set.
    Ptr<UIWindow> open = GameUI::GetCurrentOpenWindow();
    auto popup = GameUI::GetWindow<UIPopupSopiButtons>();
    popup->Initialize(UIPopupSopiButtons::SimpleNotifDisplayType::ChangeUserName);
    if (open) popup->SetFallbackWindow(open);
}

void Game::OnShowNotificationAllow(AskForNotifDisplayType type) {
    // This type ends here: nothing is registered, saved or logged for it.
    if (type == AskForNotifDisplayType::BTEST) return;
    SystemController::Instance->Get<AndroidSpecialController>()->RegisterPushMessaging();
    auto& settings = SystemController::Settings;
    settings->allowNotificationsResult = true;
    // Saved at once, so the permission is on record before the event is logged.
    settings->Save();
    AnalyticsTracking::LogPushEvent(int(type), true, settings->allowNotificationsPopupShowTimes);
}
}  // namespace Velmo
