#pragma once
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/ui/hud/NotificationSystemUI.h"

class BattleReplayUI;
class BuilderManager;
class BuildUI;
class CombatUI;
class HomeUI;
class ReplayUI;
class VisitUI;
enum class ResourceType;

// The heads-up display: one template for each kind of world, of which one is shown, and what covers the world while
// windows are open (a tint behind the frontmost one, and a picture in place of the live world).
class HudManager : public Component {
public:
    static Ref<HudManager> Instance;

    Ref<HomeUI> Home;
    Ref<CombatUI> Combat;
    Ref<VisitUI> Visit;
    Ref<ReplayUI> Replay;
    Ref<NotificationSystemUI> Notify;
    Ref<BattleReplayUI> BattleReplay;
    Ref<BuildUI> Build;
    Ref<BuilderManager> MapLayout;
    Ref<SceneObject> vinjet;
    Ref<CanvasGroup> tint;
    Ref<Image> _tintImage;
    Ref<Canvas> _tintCanvas;
    Routine honeyRoutine, flowersRoutine;
    int64_t battleHoneyNow = 0, battleFlowersNow = 0;  // loot that is still there
    Map<ResourceType, int64_t> gathered;               // of it, what the player's storages took
    struct Treasure {
        int64_t all = 0, taken = 0;
    };
    Map<ResourceType, Treasure> treasures;  // a mission's: the more is destroyed, the more of it is found
    Ref<engine::RenderTexture> renderTexture;
    Ref<RawImage> backgroundImage;
    int lastCullingMask = 0;

    Ptr<HudManager> SetTempalte(const WorldSettingsData& settings);
    void SetHomeTemplate();
    void SetVisitTemplate();
    void SetBattleReplayTemplate();
    void SetReplayTemplate();
    void SetBattleTemplate();
    void SetBuildTempalte();
    void SetMapLayoutTemplate();
    void DisableAll();

    void SetTintAlpha(bool active);
    void SetTintState(bool enabled);
    void SetTintOrder();
    void HandleStaticBackground(bool active);
    static void ToggleVinjet(bool state);
    void SetCulling(int cull);
    void GetCamCullingMask();

    Ptr<HudManager> SetBattleResources(int64_t honey, int64_t flowers);
    void SetMissionTreasure(ResourceType type, int64_t all, int64_t left);
    void OnMissionDestroyed(int percent);
    void OnGatherBattleResource(int64_t value, ResourceType type);
    void GiveBackGathered();                                    // the battle doesn't count
    Routine CountToResource(Ref<Label> label, int64_t target);  // within a second

    void ShowNotification(E_NotificationSystem type, const std::string& desc, int count);
    void RefreshHud() {}
    void OnCheckNotifications() {}
    void SetFamilyPerkDonationStatus() {}

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowOnly(Ptr<Component> shown);
    Routine WatchCamera();
    Routine TakeSnapshot();
    Routine FollowScreen();
    void OnScreenChanged() { StartRoutine(FollowScreen()); }
    void Gather(int64_t value, ResourceType type);
    void CountLoot(ResourceType type);
};
