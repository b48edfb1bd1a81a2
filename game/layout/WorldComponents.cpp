/*
 * Holds small scene components that work independently of each other: a canvas that gets its
 * camera, an object that keeps its size on the screen, the borders for what flies, the money over
 * a collector under attack, and objects rising from a fountain. Most of the work is done in engine
 * callbacks, while map size, border queries and the collector come in through calls from outside.
 */
#include "game/layout/WorldComponents.h"

#include "engine/draw/Camera.h"
#include "engine/physics/Physics.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(WorldCanvasUtility)
FIELDS(FacesViewer)
FIELDS(MapLimitForPlanes, listOfInsideWalls, outsideMap, insideMap)
FIELDS(MoneyArrow, moneyArrow, moneyAmount_25, moneyAmount_50, moneyAmount_75, moneyAmount_100)
FIELDS(MapObjectFloater, Fountain)

void WorldCanvasUtility::OnCreated() {
    _canvas = Object()->Get<Canvas>();
    if (_canvas && Velmo::Game::Instance) _canvas->SetCamera(Velmo::Game::Instance->MainCamera());
}

void FacesViewer::OnLateFrame() {
    auto camera = Camera::Main();
    auto hud = HudManager::Instance;
    if (!camera || !hud) return;
    float distance = camera->WorldToScreen(Object()->Position()).z;
    // The height of the view at this depth: dividing by 360 both halves the angle and turns
    // degrees into radians. At 60 degrees and depth 10 it is about 11.55, so with 1080 pixels and
    // a canvas scale of 1 the object is scaled to about 0.0107.
    float height = 2 * distance * std::tan(camera->fieldOfView * Pi / 360);
    Object()->SetRotation(camera->Object()->Rotation());
    Object()->SetLocalScale(height / camera->PixelSize().y * hud->Get<Canvas>()->Scale());
}

// ---- The map's borders

static Vector3 HitFrom(const Vector3& target, const SceneObject& reference, const Vector3& direction) {
    // Starts above or below the target, at the height of the reference object, so the ray meets
    // walls at that height however high the target flies.
    return engine::Physics::Raycast({{target.x, reference.Position().y, target.z}, direction}).point;
}
Vector3 MapLimitForPlanes::OnGetMapOutsideLimitVec(const Vector3& targetPosition, const Vector3& direction) const {
    return HitFrom(targetPosition, *outsideMap, direction);
}
Vector3 MapLimitForPlanes::OnGetMapInsideLimitVec(const Vector3& targetPosition, const Vector3& direction) const {
    return HitFrom(targetPosition, *insideMap, direction);
}
void MapLimitForPlanes::OnSetMapSize(float mapSizeWidth, float mapSizeHeight) {
    // Width runs along z and height along x. With width 40 and height 60 the first two walls stand
    // at z 20 and -20 and are 60 long, the other two at x 30 and -30 and are 40 long. The list has
    // to keep this order.
    float x = mapSizeHeight / 2, z = mapSizeWidth / 2;
    Vector3 places[] = {{0, 0, z}, {0, 0, -z}, {x, 0, 0}, {-x, 0, 0}};
    for (int i = 0; i < 4; i++) {
        listOfInsideWalls[i]->SetLocalScale({i < 2 ? mapSizeHeight : mapSizeWidth, 1, 1});
        listOfInsideWalls[i]->SetLocalPosition(places[i]);
    }
}

// ---- The money over a damaged collector

void MoneyArrow::OnAssignBuilding(Ptr<Velmo::Building> build) {
    assignedBuilding = build;
    // Counts as full at first, so OnFrame leaves the packs alone until the share differs from 1.
    lastHitpointPercentage = 1;
    isCashProducer = build->buildingData->buildingType == BuildingType::VelmoGoldCollector;
    Tweens::MoveLocalY(Object(), 0.3f, 1).Easing(engine::Ease::SineOut).ThereAndBack(-1);
}
void MoneyArrow::OnFrame() {
    if (!assignedBuilding) return;
    auto& stats = assignedBuilding->Stats;
    float share = stats.MaxHitpoints > 0 ? stats.Hitpoints / stats.MaxHitpoints : 0;
    if (share == lastHitpointPercentage) return;
    lastHitpointPercentage = share;
    // Comes before the end below, so that the last burst is still thrown when nothing is left.
    ShowPacks();
    if (share > 0) return;
    // The bobbing repeats without end and has to be stopped before its object goes.
    Tweens::Cancel(Object());
    assignedBuilding = nullptr;
    Object()->Destroy();
}
void MoneyArrow::ShowPacks() {
    float share = lastHitpointPercentage, above = 0;
    bool changed = share <= 0;
    for (auto& pack : {moneyAmount_25, moneyAmount_50, moneyAmount_75, moneyAmount_100}) {
        // Each pack covers the quarter up to and including its own mark: 0.6 shows the third,
        // exactly 0.5 the second. The last one has no upper end, so a share above 1 still shows
        // it.
        float upTo = pack == moneyAmount_100 ? INFINITY : above + 0.25f;
        bool isShown = share > above && share <= upTo;
        changed |= pack->IsSelfActive() != isShown;
        pack->SetActive(isShown);
        above = upTo;
    }
    auto effects = Database::PrefabsS();
    auto& effect = isCashProducer ? effects->_moneyParticle : effects->_elixirParticle;
    // Thrown when the visible pack changes or nothing is left, and not on every hit. It goes to
    // the parent, as this object may be destroyed right after.
    if (changed && effect) effect->Copy(Object()->Parent());
}

// Each flight calls this again when it is done, which makes the rise endless. The random delay and
// duration keep several floaters from rising in step.
void MapObjectFloater::Respawn() {
    Random& random = Random::Shared();
    Object()->SetPosition(Fountain->CurrentSpawnpoint->Position());
    Fountain->RegisterSpawn();
    Tweens::MoveLocalY(Object(), 90, random.Range(14.f, 16.f))
        .Delay(random.Range(0.f, 0.1f))
        .Easing(engine::Ease::SineOut)
        .Owner(this)
        .OnComplete([this] { Respawn(); });
}
void MapObjectFloater::OnEnabled() { Respawn(); }
void MapObjectFloater::OnDisabled() {
    // The flight is owned by this component. Left running, it would end in another Respawn
    // although the object is switched off.
    Tweens::Cancel(this);
    Object()->SetActive(false);
}
