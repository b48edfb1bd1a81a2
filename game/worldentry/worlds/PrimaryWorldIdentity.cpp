/*
 * Keeps the home world's fixed objects in step with the world being shown and opens their screens
 * when tapped. The first frame subscribes to world changes; each change sets up the event objects
 * again and, away from home, may set the holiday object from the visited base's records. Taps on
 * the dock, the news and the wars pass one shared gate. Night scenery is loaded in the background
 * and placed only if it is still night, and the ground's look follows a level through a static
 * instance.
 */
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

#include "game/alliance/war/AllianceWarBoard.h"
#include "game/basescreens/buildings/UIWindowDocks.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/live/EventData.h"
#include "game/hud/UIWindowNews.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DeliveryArea.h"

FIELDS(PrimaryWorldIdentity, BASE(WorldIdentity), NewsObject, nightEffect, misc, dockArea, dockEnviroment, newsButton,
       newsDisplay, holidayEvent, SpecialGemRollEvent, gemRoll, notificationCanvases)
OPERATIONS(PrimaryWorldIdentity, OnShowDeliveryScreen, OnShowDeliveryInfo, OpenNews, OpenWars)
FIELDS(GroundChanger, SwapDelay, Materials, Particles, plane, PlaneWhereThereSupposedToBeAHole)

static void Show(const Ref<SceneObject>& object, bool shown) {
    if (object) object->SetActive(shown);
}

void PrimaryWorldIdentity::OnEnabled() {
    WorldIdentity::OnEnabled();
    Show(newsButton, false);
}
void PrimaryWorldIdentity::OnFirstFrame() {
    auto hub = Velmo::Game::Instance;
    // Without the hub there is no world to follow, so nothing is subscribed or set up.
    if (!hub) return;
    hub->OnWorldChanged.Add(this, &PrimaryWorldIdentity::OnWorldChanged);
    if (dockEnviroment) {
        dockEnviroment->SetWorld(hub->PrimaryWorld());
        if (auto dock = As<Velmo::Building>(dockEnviroment)) dock->SetCustomLevel(0);
    }
    for (auto& canvas : notificationCanvases)
        if (canvas) canvas->SetCamera(hub->MainCamera());
}

// ---- Events --------------------------------------------------------------------------------------------------------

void PrimaryWorldIdentity::InitializeEvents() {
    if (holidayEvent) holidayEvent->Init();
    InitializeGemRollEvent();
    if (auto wars = Managers::AllianceWars()) wars->OnReceivedEvents();
}
void PrimaryWorldIdentity::InitializeGemRollEvent() {
    if (SpecialGemRollEvent) SpecialGemRollEvent->Init();
    if (gemRoll) gemRoll->Init();
}
bool PrimaryWorldIdentity::SpecialGemRollIsActive(std::string& currentId) const {
    bool isActive = SpecialGemRollEvent && SpecialGemRollEvent->eventData;
    // The id is cleared when no event runs, so the caller never keeps an old one.
    currentId = isActive ? SpecialGemRollEvent->eventData->id : "";
    return isActive;
}
void PrimaryWorldIdentity::InitHolidayEventForVisit(int level) {
    if (holidayEvent) holidayEvent->InitForVisit(level);
    // The gem roll objects are hidden on a visit; only the holiday object is shown with a level.
    if (SpecialGemRollEvent) SpecialGemRollEvent->Object()->SetActive(false);
    if (gemRoll) gemRoll->Object()->SetActive(false);
}

static List<VisitEvent> EventsOfShownBase() {
    auto battle = Player::Combat();
    // The records exist only with a battle whose helper has its JSON; otherwise the list is empty,
    // which OnWorldChanged treats as level 0.
    bool isKnown = battle && battle->Helper && battle->Helper->commonJson;
    return isKnown ? battle->Helper->commonJson->events : List<VisitEvent>();
}

void PrimaryWorldIdentity::OnWorldChanged(WorldSettingsData settings) {
    Show(NewsObject, false);
    Show(misc, Tutorial::IsDone() && settings.isHomeWorld);
    if (dockArea) dockArea->OnWorldChanged(settings);
    InitializeEvents();
    if (settings.isHomeWorld) return;
    auto events = EventsOfShownBase();
    if (events.Empty()) return InitHolidayEventForVisit(0);
    auto holiday = events.Find([](auto& event) { return Contains(event.key, "halloween_holo"); });
    if (!holiday || holiday->levels.Empty()) return;
    auto& levels = holiday->levels;
    // Counts the levels met in a row from the start: with value/requirement 10/10, 20/20 and 5/30
    // it gives 2.
    int reached = 0;
    while (reached < levels.Count() && levels[reached].value >= levels[reached].requirement) reached++;
    // A last level met exactly counts as all levels reached, even if the loop stopped at an
    // earlier one.
    if (levels.Last().value == levels.Last().requirement) reached = levels.Count();
    InitHolidayEventForVisit(reached);
}

// ---- What can be tapped --------------------------------------------------------------------------------------------

bool PrimaryWorldIdentity::CanOpenWorldIcon() {
    if (!WorldSettingsData::Current().isHomeWorld || SceneLoader::SceneIsLoaded(AllianceWarScene::SceneName))
        return false;
    // A running dialogue or an unfinished tutorial also blocks the icons, so taps cannot interrupt
    // the script.
    auto dialogue = Tutorial::Dialogue();
    return !(dialogue && dialogue->IsHappening()) && Tutorial::IsDone();
}
void PrimaryWorldIdentity::OnShowDeliveryScreen() {
    if (!CanOpenWorldIcon()) return;
    // Clears the former selection before the dock is selected.
    Velmo::Environment::Deselect(false);
    dockEnviroment->Select(true);
}
void PrimaryWorldIdentity::OnShowDeliveryInfo() {
    GameUI::GetWindow<UIWindowDocks>()->Open(dockArea ? dockArea->CurrentDockLvl : 0);
}
void PrimaryWorldIdentity::OpenNews() {
    if (CanOpenWorldIcon()) GameUI::GetWindow<UIWindowNews>()->OpenWithType(false);
}
void PrimaryWorldIdentity::OpenWars() {
    if (CanOpenWorldIcon()) AllianceWar::OpenWar(nullptr);
}
void PrimaryWorldIdentity::ToggleNews(bool state) { Show(NewsObject, false); }
void PrimaryWorldIdentity::ToggleDeliveryArea(bool state) {
    if (dockArea) dockArea->OnWorldChanged(WorldSettingsData::Current());
}

// ---- Scenery -------------------------------------------------------------------------------------------------------

void PrimaryWorldIdentity::ToggleNightElements(bool active) {
    // Set before the load starts, because PlaceNightScenery reads it once the asset has arrived.
    IsNight = active;
    if (!active) {
        if (nightScenery_) nightScenery_->Destroy();
        // Forgetting the handle lets the next night load again; while the key is present, a
        // repeated call starts no second load.
        _asyncOpHandles.Clear();
    } else if (nightEffect.IsSet() && !_asyncOpHandles.Contains(nightEffect.key)) {
        _asyncOpHandles.Set(nightEffect.key, nightEffect.Load());
        StartRoutine(PlaceNightScenery());
    }
}
Routine PrimaryWorldIdentity::PlaceNightScenery() {
    // The handle is copied, since daybreak may clear the map during the wait.
    auto load = _asyncOpHandles[nightEffect.key];
    while (!load.IsDone()) co_await NextFrame();
    // Day may have come during the load, and a quick night, day, night leaves two routines
    // waiting; the check on nightScenery_ lets only one of them place a copy.
    if (IsNight == true && !nightScenery_ && load.Result()) nightScenery_ = load.Result()->Copy(Object());
}

// The ground created last is the one that SetLevel changes.
void GroundChanger::OnCreated() { _instance = this; }

void GroundChanger::SetLevel(int level, bool withEffect) {
    auto ground = _instance;
    if (!ground || !ground->Object()->IsActive()) return;
    Show(ground->PlaneWhereThereSupposedToBeAHole, level == 1);
    // Levels past the list use its last material: with 4 materials, level 7 gives look 4, which is
    // Materials[3].
    int look = std::min(level, ground->Materials.Count());
    Show(ground->plane, look != 1);
    // A look of 0, from level 0 or an empty list, would index before the first material.
    if (ground->plane && ground->plane->IsActive() && look > 0) {
        auto swap = [ground = ground.Get(), look] {
            ground->plane->Get<engine::Renderer>()->SetMaterial(ground->Materials[look - 1]);
        };
        // The particles below start at once, and the material changes SwapDelay later, while they
        // play.
        Tweens::After(ground->SwapDelay, ground, swap);
    }
    if (withEffect && ground->Particles) ground->Particles->Play();
}
