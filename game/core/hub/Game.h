#pragma once
#include "engine/sound/Sound.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/events/BaseBehaviour.h"

class Achievements;
class AllianceWarManager;
class ArtilleryManager;
class AttachmentManager;
class BattleLogManager;
class BoosterTimeManager;
class CameraShakeController;
class CharacterManager;
class ChestManager;
class Citizens;
class CollectionMananager;
class Combat;
class Controls;
class DailyChallengeManager;
class DayCycleManager;
class DistrictCanvas;
class DistrictLogic;
class EnvironmentSelectVisualizer;
class EventsManager;
class FamilyBenefits;
class FollowerManager;
class GiftManager;
class HeroesManager;
class JobManager;
class LocalNotificationManager;
class NewItemManager;
class PowerLevelManager;
class ProcessesManager;
class RecruitmentManager;
class SpecialDealManager;
class SpriticlePool;
class StatsManager;
class TestingOpts;
class TransformSpawnScaler;
class TutorialContainer;
class UICanvasTopLayer;
class UIGamePlayer;
class UISingletonManager;
class UserConsumableManager;
class World;
class WorldBuilder;
class WorldLoader;
enum class ResourceType;
namespace SoloTournament {
class TournamentController;
}
namespace engine {
class Camera;
}

struct EnvironmentProcessJson;
struct FamilyInfo;
struct Features;
struct HomeDataJson;
struct InventoryInfo;
struct Milestones;
struct PlayerInfo;
struct PurchaseRewardItem;
struct PurchaseRewards;
struct UIArmoryResources_BuyResourceData;
struct UnitUpgradeData;
struct VipInfo;
enum class AskForNotifDisplayType;
enum class ScreenShakeOrigin;
enum class UIWheel_WheelType;

namespace Velmo {
class UIResource;

// The hub of the main scene: through it every part of the game reaches the managers, the worlds, the player's records
// and the furniture of the screen. It knows whether the home world is shown or another one, and switches between them.
class Game : public BaseBehaviour {
public:
    static Ref<Game> Instance;  // the newest one

    // ---- The managers, found on this object and below it when it is created; a missing one stays none.
    Ref<::LocalNotificationManager> LocalNotifications;
    Ref<::HeroesManager> HeroesManager;
    Ref<::ArtilleryManager> ArtilleryManager;
    Ref<::FollowerManager> FollowerManager;
    Ref<::ChestManager> ChestManager;
    Ref<::CollectionMananager> CollectionManager;
    Ref<::DistrictLogic> DistrictLogic;
    Ref<::NewItemManager> NewItemManager;
    Ref<::StatsManager> StatsManager;
    Ref<::ProcessesManager> ProcessesManager;
    Ref<::JobManager> JobManager;
    Ref<::WorldBuilder> WorldBuilder;
    Ref<::WorldLoader> WorldLoader;
    Ref<::PowerLevelManager> PowerManager;
    Ref<::RecruitmentManager> RecruitmentManager;
    Ref<::AttachmentManager> AttachmentManager;
    Ref<::BattleLogManager> BattleLogManager;
    Ref<::DailyChallengeManager> DailyChallengeManager;
    Ref<::EventsManager> EventsManager;
    Ref<::SpecialDealManager> DealManager;
    Ref<::BoosterTimeManager> BoosterTimeManager;
    Ref<::AllianceWarManager> AllianceWarManager;
    Ref<::SoloTournament::TournamentController> SoloTournament;
    static Ref<::DayCycleManager> DayCycle;
    Ref<::FamilyBenefits> BenefitManager;
    static Ref<::GiftManager> GiftManager;
    static Ref<::Achievements> Achievements;
    Ref<::UserConsumableManager> UserConsumableManager;

    // ---- Set in the scene; all are needed.
    Ref<engine::Camera> _mainCamera, _uiCamera;
    Ref<CameraShakeController> _screenShaker;
    Ref<DistrictCanvas> districtCanvas;
    Ref<UIRect> PopupParent;  // every window lives below it
    Ref<UIResource> honeyResource;
    Ref<UICanvasTopLayer> CanvasTop;
    Ref<UISingletonManager> UISingleton;
    Ref<EnvironmentSelectVisualizer> _environmentSelector;
    Ref<World> _primaryWorld;
    Ref<::Combat> _combat;
    Ref<Citizens> citizensManager;
    Ref<::TransformSpawnScaler> _transformSpawnScaler;
    struct PlayerVisuals {
        Ref<Image> avatar;
        Ref<Image> frame;
        void SetAvatar(const std::string& id);
        void SetFrame(const std::string& id);
    };
    PlayerVisuals playerVisuals;
    Ref<::Controls> _controls;
    Ref<TutorialContainer> Tutorial;
    Ref<TestingOpts> TestingOptions;
    // The home resource bar keeps these in step with the storages.
    int64_t maxCash = 0;
    int64_t currentCash = 0;
    int64_t maxFlowers = 0;
    int64_t currentFlowers = 0;

    // ---- What other parts keep here
    Shared<PurchaseRewards> purchaseRewards;
    Shared<PlayerInfo> playerInfo;
    Shared<VipInfo> vipInfo;
    Shared<FamilyInfo> familyInfo;
    Shared<InventoryInfo> inventoryInfo;
    Shared<Milestones> milestonesInfo;
    double currentRuby = 0;
    bool IsDistrictsOpen = false;
    int wonStarsInBattle = 0;
    int hudStarsBefore = 0;
    List<std::string> currentWeaponsVisibleInChests;
    List<std::string> createdChestVisibleItems;
    Shared<::Features> Features;  // once the home data is there
    bool isHomeWorld = false;
    Event<WorldSettingsData> OnWorldChanged;
    std::function<void()> OnChangeUpgradeSignal;
    bool FillStoragesFromBattle = false;
    int64_t UnitRequestExpire = 0;  // Unix milliseconds
    bool IsHomeDataInitDone = false;
    Shared<::SpriticlePool> SpriticlePool;
    Vector3 _inactiveWorldPosition{0, -5000, 0};  // where the home world is parked
    engine::SoundEvent lastCapoSelectionSound;
    static Session<Shared<HomeDataJson>> HomeData;

    static constexpr bool IsXmas = true;
    static constexpr bool IsHalloween = false;

    Game();

    // ---- Worlds
    WorldSettingsData activeWorldSettings() const { return WorldSettingsData::Current(); }
    Ptr<engine::Camera> MainCamera() const { return _mainCamera; }
    Ptr<::Controls> Controls() const { return _controls; }
    Ptr<::Combat> Combat() const { return _combat; }
    Ptr<EnvironmentSelectVisualizer> EnvironmentSelector() const { return _environmentSelector; }
    Ptr<::TransformSpawnScaler> TransformSpawnScaler() const { return _transformSpawnScaler; }
    Ptr<World> PrimaryWorld() const { return _primaryWorld; }
    Ptr<World> SecondaryWorld() const;  // a visited, attacked or replayed base; null while none is loaded
    Ptr<World> ActiveWorld() const { return isHomeWorld ? PrimaryWorld() : SecondaryWorld(); }
    Ptr<UIGamePlayer> PlayerUI();

    // Home, or to any world without a battle. Announces "GAME_WORLD_CHANGED" with the new "world" on the hub.
    void ChangeWorld(const WorldSettingsData& settings);
    void ChangeWorldToCombat(const WorldSettingsData& settings);
    void OnPrimaryWorldChange(bool isPrimary);
    void SetWorldToInactivePosition(Ptr<World> world);
    void SetWorldToActivePosition(Ptr<World> world);

    void AssignWindows();
    void RefreshDragThreshold();
    void SetServerHeroData();
    void OnHomeDataLoaded(const Shared<HomeDataJson>& homeData);
    void CheckPower();
    void OnRequireLinkAccount();
    // Starts a routine that ends with the hub; false when there is none.
    static bool RunCoroutine(Routine routine);

    // ---- Battles: numbers for what is only seen, and what happens some fixed steps later
    static void InitCombatRandom(int seed);
    static float CombatRandomRange(float from, float to);
    static void AddDelayedCombatAction(float delay, std::function<void()> action);
    static Routine WaitForCombatSeconds(float delay);
    int BattleSearchCost();

    // ---- The two home resources
    int64_t GetResource(ResourceType kind) const;         // -1 for any other
    bool AddResource(int64_t amount, ResourceType kind);  // the amount replaces the present one
    int64_t MissingResource(ResourceType kind) const;     // 0 for any other

    Shared<PurchaseRewardItem> GetPurchaseRewrd(ResourceType kind) const;
    void ResetPurchaseRewardsWhenUpgradeHQ(int hqLevel);
    void UpdatePurchaseRewards(ResourceType kind, const Shared<UIArmoryResources_BuyResourceData>& buyResourceData);

    // ---- The one running unit upgrade
    void OnProcessUnitUpgradeFromServer(const Shared<EnvironmentProcessJson>& process);
    bool HasAnyOtherUnitUpgrade();
    Shared<UnitUpgradeData> GetActiveCharacterUpgrade();
    std::string GetOtherUnitUpgradeStr(const std::string& fromName);

    // ---- Screen
    bool PossibleToShowAnythingOnMainSceen();  // whether a popup that nobody asked for may open
    int64_t OnGetTroopRequestCooldown();       // seconds
    void ShakeScreen(float percentage, float duration, ScreenShakeOrigin shakeOrigin);
    static void ToggleMainGameCamera(bool state, bool toggleGO);
    void SetUsername(const std::string& name);
    void SetFamilyName(const std::string& name);
    void RemoveFamilyName() {}
    void RefreshWorkerCount();
    void OnContinueToBingo(const Json& serverData, UIWheel_WheelType wheelType, std::function<void()> callback = {});
    void OnParseOfflineDonations();
    void OnShowEnterUsernamePopupPrompt();
    static void OnShowNotificationAllow(AskForNotifDisplayType type);  // the player allowed them

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

    // The file from which the server's search costs come, by headquarters level.
    struct MatchmakingData {
        List<int> producersCollected;
        List<int> producersUncollected;
        List<int> storages;
        List<int> matchmakingCost;
    };

private:
    void FindManagers();
    void ComeHome();
    void OnWorldChanged_Internal(const WorldSettingsData& settings, bool isBattle);
    void ParseMatchmakingCost();

    Ref<UIGamePlayer> _playerUI;
    List<int> _battleSearchCost;
    std::optional<Random> _combatRandom;
};
}  // namespace Velmo
