/*
 * Holds the home world's references to its fixed objects, and the component that changes the
 * ground with a level. Once subscribed on the first frame, OnWorldChanged drives the dock and the
 * event objects, while night scenery and ground change by explicit calls.
 */
#pragma once
#include "game/worldentry/worlds/WorldManager.h"

class DeliveryArea;
class HalloweenGemRoll;
class HolidayEventWorldObject;
class NewsDisplay;
class SpecialGemRoll;
struct WorldSettingsData;
namespace Velmo {
class Environment;
}

// The home world, and the way to the fixed things in it: the dock, the news, the events' objects.
class PrimaryWorldIdentity : public WorldIdentity {
public:
    Ref<SceneObject> NewsObject;
    engine::AssetRef<SceneObject> nightEffect;
    Ref<SceneObject> misc;                                               // only at home, after the tutorial
    Map<std::string, engine::AssetHandle<SceneObject>> _asyncOpHandles;  // by asset key
    // Empty until ToggleNightElements is first called, so neither day nor night is assumed.
    std::optional<bool> IsNight;
    Ref<DeliveryArea> dockArea;
    Ref<Velmo::Environment> dockEnviroment;
    Ref<SceneObject> newsButton;
    Ref<NewsDisplay> newsDisplay;
    Ref<HolidayEventWorldObject> holidayEvent;
    Ref<SpecialGemRoll> SpecialGemRollEvent;
    Ref<HalloweenGemRoll> gemRoll;
    List<Ref<Canvas>> notificationCanvases;

    Ptr<DeliveryArea> TheDock() const { return dockArea; }
    Ptr<Velmo::Environment> OnGetDock() const { return dockEnviroment; }
    void InitializeEvents();
    void InitializeGemRollEvent();
    bool SpecialGemRollIsActive(std::string& currentId) const;
    void InitHolidayEventForVisit(int level);
    // Static, since it depends only on the current world settings, the loaded scenes and the
    // tutorial.
    static bool CanOpenWorldIcon();
    void OnWorldChanged(WorldSettingsData settings);
    void OnShowDeliveryScreen();
    void OnShowDeliveryInfo();
    void OpenNews();
    void OpenWars();
    void ToggleNightElements(bool active);
    void ToggleNews(bool state);
    void ToggleDeliveryArea(bool state);
    void PlaceEasterEggs() {}
    void ToggleActiveElements(bool state) {}

    void OnEnabled() override;
    void OnFirstFrame() override;

private:
    Routine PlaceNightScenery();
    // The placed copy of nightEffect, destroyed when day comes; while it is set, no second copy is
    // placed.
    Ref<SceneObject> nightScenery_;
};

// The home ground, which follows the headquarters' level.
class GroundChanger : public Component {
public:
    // Lets the static SetLevel reach the ground without a reference; without one it does nothing.
    inline static Ref<GroundChanger> _instance;
    float SwapDelay = 0.2f;         // seconds
    // Level 1 maps to index 0, and levels beyond the list use the last entry.
    List<Ref<Material>> Materials;  // by level
    Ref<ParticleSystem> Particles;
    Ref<SceneObject> plane;
    Ref<SceneObject> PlaneWhereThereSupposedToBeAHole;  // at level 1

    static void SetLevel(int level, bool withEffect);

    void OnCreated() override;
};
