/*
 * Moves the decoration of the worlds: birds, floating islands, fountains, ships, the district map,
 * a war's countdown, vanishing tiles and fill bars. Most of these classes work alone, driven by
 * their own frames, tweens or routines. The birds are a chain: a routine in WorldDecorManager
 * takes a free flock or copies a new one, places it and plays its effects. A handler on each
 * effect tells the flock when it stops, and after the last one the flock goes back to the free
 * ones. A battle stops the routine and puts the flocks away.
 */
#include "game/worldentry/worlds/WorldScenery.h"

#include "game/alliance/war/AllianceWar.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventDataModels.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(ParticleSystemHandler)
FIELDS(BirdsFlockDecor)
FIELDS(WorldDecorManager, BASE(QualityListener), decorObjects, birdsFlockPrefab, birdsFlockPoolSize, spawnSpline,
       flyTargetSpline, spawnInterval)
FIELDS(WorldMapFeatures, floatingIslands)
FIELDS(WorldMapFeatures::floatingIsland, strengthY, speedY, delayTime, objects)
FIELDS(WorldMapFountainFeature, floatingObjParent, spawnPoints)
FIELDS(ShipFloater, shadowReference)
FIELDS(DistrictsEnvironment, explosionVulcano, mapHolder, map)
FIELDS(AWCountdownBanner, imgBgIcon, imgIcon, txtCaption, txtCountDown)
FIELDS(Foundation, _tiles)
FIELDS(GameWorldFiller)

using engine::Ease;

static float Between(float low, float high) { return Random::Shared().Range(low, high); }
template <class T>
static Ref<T> AnyOf(const List<Ref<T>>& things) {
    // The list must not be empty, because the number drawn is used as an index unchecked.
    return things[Random::Shared().Range(0, things.Count())];
}

// ---- Birds ---------------------------------------------------------------------------------------------------------

void ParticleSystemHandler::Initialize(Ptr<ParticleSystem> effect) {
    system = effect;
    effect->Stop(false, true);
    effect->stopped.Add(Bound(this, [this] { OnParticleSystemStopped(); }));
}

void BirdsFlockDecor::Initialize(Ptr<WorldDecorManager> pool) { _birdsFlockPool = pool; }
// Each effect gets a handler of its own, since a flock is finished only when they have all
// stopped. Their number is taken once here, so effects added later would not be waited for.
void BirdsFlockDecor::OnCreated() {
    for (auto* effect : Object()->GetAllBelow<ParticleSystem>(true)) {
        auto handler = effect->Object()->Add<ParticleSystemHandler>();
        handler->Initialize(effect);
        handler->OnSystemStopped.Add(this, &BirdsFlockDecor::OnChildParticleSystemStopped);
        _particleSystemHandlers.Add(handler);
    }
    _particleSystemCount = _particleSystemHandlers.Count();
}
void BirdsFlockDecor::PlayAllSystems() {
    for (auto& handler : _particleSystemHandlers) handler->system->Play(false);
}
void BirdsFlockDecor::SetActive(bool isActive) { Object()->SetActive(isActive); }
// With three effects the first two calls raise the sum to 1 and 2 and leave. The third sets it
// back to 0 for the next flight and hands the flock back.
void BirdsFlockDecor::OnChildParticleSystemStopped() {
    if (++_particleSystemChecksum < _particleSystemCount) return;
    _particleSystemChecksum = 0;
    _birdsFlockPool->ReturnBirdsFlock(this);
}

// The copy goes below this object, where SendFlocks counts it, and into decorObjects, through
// which it is switched and destroyed. It isn't added to the free ones, because the caller sends it
// out at once.
Ptr<BirdsFlockDecor> WorldDecorManager::CreateBirdsFlock() {
    auto flock = birdsFlockPrefab->Object()->Copy(Object())->Get<BirdsFlockDecor>();
    flock->Object()->name = "Birds Flock";
    flock->Initialize(this);
    decorObjects.Add(flock->Object());
    return flock;
}
void WorldDecorManager::TakeBirdsFlock(Ptr<BirdsFlockDecor> flock) {
    _birdsFlockPool.Remove(flock);
    flock->SetActive(true);
}
void WorldDecorManager::ReturnBirdsFlock(Ptr<BirdsFlockDecor> flock) {
    // TurnOffBirdFlocks also returns flocks that are free already. Listed twice, a flock could be
    // sent out again while it is flying, and the count in SendFlocks would be wrong.
    if (_birdsFlockPool.Contains(flock)) return;
    flock->SetActive(false);
    _birdsFlockPool.Add(flock);
}
// Both lists have to let go of the flock, or it would be switched on or sent out after its end.
void WorldDecorManager::DestroyBirdsFlock(Ptr<BirdsFlockDecor> flock) {
    decorObjects.Remove(flock->Object());
    _birdsFlockPool.Remove(flock);
    flock->Object()->Destroy();
}

// The point of a line through the children, 0 to 1; beyond its ends it goes straight on.
static Vector3 PointOn(Ptr<SceneObject> line, float part) {
    // The line needs at least two children. With five, part 0.6 gives place 2.4, which is 0.4 of
    // the way from child 2 to child 3. Part 1.25 gives place 5: from is held at 3, and the factor
    // of 2 leads one whole step past the last child.
    float place = part * float(line->ChildCount() - 1);
    int from = std::clamp(int(place), 0, line->ChildCount() - 2);
    Vector3 start = line->Child(from)->Position(), end = line->Child(from + 1)->Position();
    return start + (end - start) * (place - float(from));
}
Routine WorldDecorManager::SendFlocks() {
    while (true) {
        // Created less free is the number in flight, and that is what birdsFlockPoolSize limits.
        // With 4 created and 1 free, 3 are flying and the free one may go; with none free this
        // round is skipped. The count has to include inactive objects, because free flocks are
        // switched off.
        int created = Object()->GetAllBelow<BirdsFlockDecor>(true).Count();
        if (created - _birdsFlockPool.Count() < birdsFlockPoolSize) {
            auto flock = _birdsFlockPool.Empty() ? CreateBirdsFlock() : Ptr<BirdsFlockDecor>(_birdsFlockPool.Last());
            TakeBirdsFlock(flock);
            // The target lies near the opposite end, so that the birds cross the base. Part 0.2
            // aims somewhere from 0.55 to 1.05; PointOn accepts values outside 0 to 1.
            float part = Between(0, 1), target = 1 - part + Between(-0.25f, 0.25f);
            // The position is set before LookAt, since the direction depends on where the flock
            // stands.
            flock->Object()->SetPosition(PointOn(spawnSpline, part));
            flock->Object()->LookAt(PointOn(flyTargetSpline, target));
            flock->PlayAllSystems();
        }
        co_await Seconds(spawnInterval);
    }
}

void WorldDecorManager::TurnOnBirdFlocks() {
    if (!VFXEnabled() || CSimulationWorld::Instance) return;
    for (auto& object : decorObjects) object->SetActive(true);
    // Without this a second call would leave two routines sending flocks.
    spawning.Stop();
    spawning = StartRoutine(SendFlocks());
}
// The routine is stopped first, so that no flock goes out while the others are put away. Returning
// a flock changes the list of free ones but not decorObjects, so the loop may go over the latter.
void WorldDecorManager::TurnOffBirdFlocks() {
    spawning.Stop();
    for (auto& object : decorObjects)
        if (auto flock = object->Get<BirdsFlockDecor>())
            ReturnBirdsFlock(flock);  // nobody tells when its effects end
        else
            object->SetActive(false);
}
void WorldDecorManager::OnVFXSettingChanged(bool val) {
    QualityListener::OnVFXSettingChanged(val);
    // The battle counts for more than the setting: effects switched on during a fight still end in
    // TurnOffBirdFlocks.
    val && !CSimulationWorld::Instance ? TurnOnBirdFlocks() : TurnOffBirdFlocks();
}
void WorldDecorManager::OnFirstFrame() {
    QualityListener::OnFirstFrame();
    CSimulationEvents::OnMatchStarted.Add(this, &WorldDecorManager::TurnOffBirdFlocks);
    CSimulationEvents::OnCombatFinished.Add(this, &WorldDecorManager::OnCombatFinished);
    // A battle that is cleared still has its host; at home that is gone.
    if (auto hub = Velmo::Game::Instance) hub->OnWorldChanged.Add(this, [this] { TurnOnBirdFlocks(); });
}
void WorldDecorManager::OnDestroyed() {
    QualityListener::OnDestroyed();
    // These events don't belong to this object and can outlast it, so they must forget it here.
    CSimulationEvents::OnMatchStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
    for (auto& object : decorObjects)
        if (object) object->Destroy();
    decorObjects.Clear();
}

// ---- Islands, fountains, ships -------------------------------------------------------------------------------------

void WorldMapFeatures::OnFirstFrame() {
    // The objects of an island get a common parent, so that one move lifts them together and keeps
    // their distances. An island needs at least one object, as the first tells where the parent
    // belongs.
    for (auto& island : floatingIslands) {
        island.Grouped = SceneObject::Make("FloatingIsland", island.objects[0]->Parent());
        for (auto& object : island.objects) object->SetParent(island.Grouped);
    }
}
void WorldMapFeatures::OnFrame() {
    for (auto& island : floatingIslands) {
        if (island.delayTime > 0) {
            island.delayTime -= Time::Delta();
            continue;
        }
        // An island's own time starts after its delay, so the sine begins at 0 and nothing jumps.
        // With strength 1 and speed 3 it swings between -1 and 1 about every 2.1 seconds.
        island.customTime += Time::Delta();
        island.Grouped->SetLocalPosition({0, island.strengthY * std::sin(island.customTime * island.speedY), 0});
    }
}

void WorldMapFountainFeature::OnCreated() {
    for (auto* point : spawnPoints->Children()) SpawnPointPool.Add(point);
    ChangeSpawn();
}
void WorldMapFountainFeature::RegisterSpawn() {
    if (++currentSpawns >= spawnLimit) ChangeSpawn();
}
// Starts a new count with a new random limit; with a limit of 3 the third RegisterSpawn leads here
// again. The place is drawn from the whole pool, so the same one may come twice in a row.
void WorldMapFountainFeature::ChangeSpawn() {
    currentSpawns = 0;
    spawnLimit = Random::Shared().Range(3, 7);
    CurrentSpawnpoint = AnyOf(SpawnPointPool);
}
static Routine ShowOneByOne(Ref<SceneObject> parent) {
    parent->SetActive(true);
    // The parent may be destroyed during a wait, so it is tested before each child. The routine
    // keeps its own Ref, as it runs on after the call that started it.
    for (int i = 0; parent && i < parent->ChildCount(); i++) {
        parent->Child(i)->SetActive(true);
        co_await Seconds(Between(0.05f, 0.75f));
    }
}
void WorldMapFountainFeature::OnEnabled() { StartRoutine(ShowOneByOne(floatingObjParent)); }

void ShipFloater::OnCreated() {
    initialHeight = Object()->LocalPosition().y;
    if (shadowReference) initialShadowPosition = shadowReference->LocalPosition();
}
void ShipFloater::OnEnabled() {
    // The random wait of up to a second keeps ships that appear together from swaying in step.
    Tweens::After(Between(0, 1), this, [this] { OnMove(); });
}
static void Sway(const Tween& tween) { tween.Easing(Ease::SineInOut).ThereAndBack(-1); }
void ShipFloater::OnMove() {
    Vector3 place = Object()->Position();
    Object()->SetPosition({place.x, initialHeight, place.z});
    Sway(Tweens::MoveLocalY(Object(), initialHeight - 0.35f, 3));
    if (shadowReference) Sway(Tweens::MoveLocal(shadowReference, initialShadowPosition + Vector3{0.15f, -0.15f, 0}, 3));
}
// The wait from OnEnabled hangs on this component and the sways hang on the objects they move, so
// each is cancelled by itself. Otherwise the next OnEnabled would add a second sway to the first.
void ShipFloater::OnDisabled() {
    Tweens::Cancel(this);
    Tweens::Cancel(Object());
    if (shadowReference) Tweens::Cancel(shadowReference);
}

void DistrictsEnvironment::OnCreated() {
    if (explosionVulcano) explosionVulcano->Object()->SetActive(false);
    if (!map.IsSet()) return;
    StartRoutine(PlaceMap());
}
// Asks once a frame whether the map is there, so the game runs on meanwhile. If the load brings
// nothing, mapHolder stays as it is.
Routine DistrictsEnvironment::PlaceMap() {
    auto load = map.Load();
    while (!load.IsDone()) co_await NextFrame();
    if (auto scenery = load.Result()) scenery->Copy(mapHolder);
}
void DistrictsEnvironment::ExplodeVulcano() {
    // OnCreated switched this object off, so it has to be active before it plays. The effect must
    // be set here, while OnCreated also accepts none.
    explosionVulcano->Object()->SetActive(true);
    explosionVulcano->Play();
}

// ---- The banner of a war -------------------------------------------------------------------------------------------

using WarMeta = AllianceWarVideoCard_AllianceWarCardMeta;

void AWCountdownBanner::InitAW(const Shared<EventDataModels_Event>& event) {
    struct Look {
        const char* war;
        Ref<Sprite> SpriteDatabase::*icon;
        const char* color;
    };
    // Each row names a kind of war by its event key and points to the sprite database's field for
    // its icon. A key without a row makes the banner remove itself.
    static constexpr Look looks[] = {{"war_25_25", &SpriteDatabase::AlianceWars25Icon, "004989"},
                                     {"war_50_50", &SpriteDatabase::AlianceWars50Icon, "5F0061"}};
    eventData = event;
    auto war = event ? event->GetMeta<WarMeta>() : nullptr;
    // This is a moment, not a length of time: Init keeps it as expireAt. Without an event, its war
    // data or a family it is 0, and the banner goes away.
    int64_t next = war && Player::hasFamily() ? war->TimeToNextStateChange() : 0;
    auto look =
        std::find_if(std::begin(looks), std::end(looks), [&](auto& each) { return event && event->key == each.war; });
    if (next == 0 || look == std::end(looks)) return Object()->Destroy();
    Init(next, Database::Sprites()->*look->icon, ColorUtility::HexToColor(look->color));
    txtCaption->SetText(war->CurrentStateTimestampText());
    // The caption is fixed text once it is set, so a change of language runs this whole method
    // again.
    LocalizationManager::OnLanguageChanged.AddOnce(this, &AWCountdownBanner::Refresh);
}
void AWCountdownBanner::Init(int64_t expireTime, Ptr<Sprite> icon, const Color& bgColor) {
    expireAt = expireTime;
    imgBgIcon->SetColor(bgColor.WithAlpha(0.68f));
    imgIcon->SetSprite(icon);
}
void AWCountdownBanner::OnFrame() {
    int seconds = int(TimeUtility::SecondsUntil(expireAt));
    // The label is written only when the number of seconds changes, not each frame.
    if (seconds == cachedExpire) return;
    // The stage is over. Refresh asks the event for the next one, or destroys the banner if there
    // is none.
    if (seconds < 1) return Refresh();
    txtCountDown->SetText(TimeUtility::SecondsToReadableTime(seconds, 3, false, false, true));
    cachedExpire = seconds;
}

// ---- Tiles that vanish, bars that fill -----------------------------------------------------------------------------

static constexpr const char* BaseColor = "_BaseColor";

static Ptr<Material> MaterialOf(Ptr<SceneObject> tile) { return tile->FirstChild()->Get<engine::Renderer>()->Own(); }
// A tile has two layers: its own renderer, and that of its first child, which starts white and
// invisible. Vanish uses the child to cover the tile.
void Foundation::Init() {
    for (auto& tile : _tiles) {
        tile->SetActive(true);
        MaterialOf(tile)->SetColor(BaseColor, Color::White.WithAlpha(0));
    }
}
void Foundation::Remove(bool instant) {
    if (instant) return Object()->Destroy();
    removal = StartRoutine(Vanish());
}
Routine Foundation::Vanish() {
    co_await Seconds(0.5f);
    // The routine waits inside the loop, so it goes over a copy that changes to _tiles can't
    // disturb.
    for (auto& tile : List(_tiles)) {
        auto material = MaterialOf(tile);
        // The child turns white in 0.25 seconds, then the tile's own renderer goes off behind it
        // and the white fades in another 0.25. The next tile starts after 0.025 seconds, so about
        // twenty overlap. The callback comes after the loop has moved on and therefore holds its
        // own Ref.
        Tweens::MaterialColor(material, BaseColor, Color::White, 0.25f).OnComplete([tile = Ref(tile), material] {
            if (auto own = tile->Get<engine::Renderer>()) own->SetEnabled(false);
            Tweens::MaterialColor(material, BaseColor, Color::White.WithAlpha(0), 0.25f);
        });
        Tweens::Scale(tile->FirstChild(), 1.15f, 0.25f).Easing(Ease::SineInOut).ThereAndBack();
        co_await Seconds(0.025f);
    }
    // The last tile still needs about half a second, which must pass before the object goes.
    co_await Seconds(1);
    Object()->Destroy();
}

void GameWorldFiller::OnCreated() { _fillBarRenderer = Get<engine::MeshRenderer>(); }
static void ShiftTexture(Ptr<engine::Renderer> bar, float x) {
    if (bar) bar->Own()->SetTextureOffset("_BaseMap", {x, 0});
}
void GameWorldFiller::SetFillPercentage(float value) {
    Object()->SetActive(true);
    // The texture is shifted from 0.7 for an empty bar to 0 for a full one; half full gives 0.35.
    // Values outside 0 to 1 count as the nearer end.
    ShiftTexture(_fillBarRenderer, 0.7f - 0.7f * std::clamp(value, 0.f, 1.f));
}
// Hides the bar and shifts its texture to 1, beyond the 0.7 of an empty one. SetFillPercentage
// shows it again.
void GameWorldFiller::SetStatic(float value) {
    Object()->SetActive(false);
    ShiftTexture(_fillBarRenderer, 1);
}
