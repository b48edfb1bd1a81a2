/*
 * Gives two defences what the common targeting lacks. The electricity tower finds a path over the
 * ground to its linked building, or else to the headquarters, hands the corners to the power line,
 * which bends a smooth curve through them, and registers itself with the building at the end. The
 * hidden laser overrides the attack hooks so that its first attack reveals it and later ones
 * shoot; its two ways of showing share one flag, so whichever comes first wins.
 */
#include "game/world/defence/SpecialDefences.h"

#include "engine/physics/GridPath.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/render/renderers/HiddenLaserRenderer.h"
#include "game/world/grid/World.h"

FIELDS(PowerLinePath, controlLength, live, dead)
FIELDS(ElectricityTower, BASE(DefenseBuilding), creator)
FIELDS(HiddenLaser, BASE(DefenseBuilding))

// ---- The power line

// The way in which a line passes a point, from the middle of the angle there; none at its ends.
static Vector3 Heading(const List<Vector3>& points, int place) {
    // With no heading at the ends, the control point there falls on the end itself and the line
    // leaves it without a bend of its own.
    if (place == 0 || place == points.Count() - 1) return {};
    Vector3 before = points[place] - points[place - 1], after = points[place + 1] - points[place];
    // Both stretches are brought to length 1 first, so a long one does not pull the heading its
    // way: (2, 0, 0) and then (0, 0, 5) give about (0.71, 0, 0.71).
    return (before.Normalized() + after.Normalized()).Normalized();
}
// Draws a cubic Bezier curve for each stretch. Neighbouring stretches use the same heading at
// their common point, which keeps the bend smooth.
void PowerLinePath::SetPoints(const List<Vector3>& points) {
    constexpr int steps = 8;  // of each stretch
    auto line = Object()->Need<engine::LineRenderer>();
    line->points.Clear();
    for (int i = 0; i + 1 < points.Count(); i++) {
        // In proportion to the stretch: one of length 10 puts its control points 5.39 away at the
        // default controlLength.
        float reach = Distance(points[i], points[i + 1]) * controlLength;
        Vector3 a = points[i], b = a + Heading(points, i) * reach, d = points[i + 1],
                c = d - Heading(points, i + 1) * reach;
        for (int step = 0; step < steps; step++) {
            // Runs from 0 to 7/8 and leaves out the end, since the next stretch begins there; the
            // last point is added after the loop. Three points give 2 * 8 + 1 = 17.
            float t = float(step) / steps, rest = 1 - t;
            line->points.Add(a * (rest * rest * rest) + b * (3 * rest * rest * t) + c * (3 * rest * t * t) +
                             d * (t * t * t));
        }
    }
    if (!points.Empty()) line->points.Add(points.Last());
}
void PowerLinePath::SetLive(bool isLive) { Object()->Need<engine::LineRenderer>()->SetMaterial(isLive ? live : dead); }

// ---- The electricity tower

static Ptr<Chunk> ClosestOutline(const WorldObject& building, const Vector3& position) {
    Ptr<Chunk> closest;
    for (auto& chunk : building.OutlineChunks())
        if (!closest || Distance(chunk->worldPosition(), position) < Distance(closest->worldPosition(), position))
            closest = chunk;
    return closest;
}
static void LeadLineTo(ElectricityTower& tower, Ptr<Velmo::Building> target) {
    if (!target || !target->isPlaced()) return tower.DisableLine();
    tower.EnableLine(ClosestOutline(*target, tower.Object()->Position()), target->Object()->Position());
}
void ElectricityTower::SetLinkTarget(const std::string& linkedBuilding) {
    if (!linkedBuilding.empty()) {
        // The old target must forget this tower before the link moves on. An empty id skips all
        // this and just draws the line again.
        if (linkTarget) linkTarget->RemoveLinkedParent(this);
        if (auto target = _world ? _world->GetBuilding(linkedBuilding, true, true) : nullptr) linkTarget = target;
    }
    RefreshConnection();
}
void ElectricityTower::RefreshConnection() { linkTarget ? LeadLineTo(*this, linkTarget) : UpdateLineToHeadquarters(); }
void ElectricityTower::UpdateLineToHeadquarters() {
    LeadLineTo(*this, _world ? _world->GetBuildingByType(BuildingType::VelmoHeadquarters) : nullptr);
}
void ElectricityTower::EnableLine(Ptr<Chunk> endPoint, const Vector3& originPosition) {
    if (!isPlaced()) return;
    Vector3 end = endPoint->worldPosition();
    List<Vector3> corners;
    // The path runs between outline cells, from the tower's cell nearest to the end. If there is
    // no way through, the line is hidden and nothing is linked.
    if (!engine::FindGroundPath(ClosestOutline(*this, end)->worldPosition(), end, corners)) return DisableLine();
    if (creator) {
        // The path covers just the ground between the buildings, so the middle of each is added
        // for the line to reach into them.
        corners.Insert(0, Object()->Position());
        corners.Add(originPosition);
        creator->Object()->SetActive(true);
        creator->SetPoints(corners);
    }
    auto fed = endPoint->environment();
    // This runs again on each move or refresh, so the check keeps the tower from being listed
    // twice.
    if (fed && !fed->linkedParent.Contains(this)) fed->AddLinkedParent(this);
}
void ElectricityTower::DisableLine() {
    // A fallen tower keeps its line, so the dead material from OnDie stays in view.
    if (isAlive() && creator) creator->Object()->SetActive(false);
}
void ElectricityTower::OnMoved() {
    DefenseBuilding::OnMoved();
    RefreshConnection();
}
void ElectricityTower::OnDie(ObjectDeathReason reason) {
    DefenseBuilding::OnDie(reason);
    if (creator) creator->SetLive(false);
}

// ---- The hidden laser

static Ptr<HiddenLaserRenderer> LookOf(const HiddenLaser& laser) { return As<HiddenLaserRenderer>(laser._renderer); }
static void Idle(HiddenLaser& laser) {
    // An idle move would give away a laser that is still hidden.
    if (laser.isVisible() && laser.isAlive()) laser.OnIdle();
}
static void HideHealth(HiddenLaser& laser) {
    if (laser._healthBar) laser._healthBar->Object()->SetActive(false);
}
// Hidden only in a world that is neither home, nor a visit, nor build mode. A laser without a
// world, or one still in process outside the primary world, is shown.
static bool IsHidden(const HiddenLaser& laser) {
    if (!laser.world() || laser.IsProcessingOutsidePrimaryWorld()) return false;
    auto& settings = laser.world()->settings();
    return !settings.isHomeWorld && !settings.isVisit && !settings.isBuildMode;
}
void HiddenLaser::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    bool hidden = IsHidden(*this);
    // Comes before Idle, which asks for the visibility. _shown is left alone here, so even a laser
    // in plain view spends its first attack on OnForceShow.
    SetIsVisible(!hidden);
    if (auto look = LookOf(*this)) hidden ? look->HideCompletely() : look->ShowInWorld();
    Idle(*this);
    if (_world && _world->settings().isHomeWorld) HideHealth(*this);
}
void HiddenLaser::OnForceShow() {
    // Sets the flag and reads its old value in one go, so repeated calls do not start the reveal
    // again. The renderer appears at once, while the building counts as visible only after the
    // delay.
    if (std::exchange(_shown, true)) return;
    if (auto look = LookOf(*this)) look->ShowInWorld();
    Tweens::After(1, this, [this] { SetIsVisible(true); });
}
void HiddenLaser::OnShowAtHome() {
    if (std::exchange(_shown, true)) return;
    SetIsVisible(true);
    HideHealth(*this);
    if (auto look = LookOf(*this)) look->ShowInWorld();
}
void HiddenLaser::OnAttack(Ptr<WorldObject> troop) {
    DefenseBuilding::OnAttack(troop);
    // The first attack goes into the reveal and aims at nobody; the target reaches the renderer
    // from the next one on.
    if (!_shown) return OnForceShow();
    if (auto look = LookOf(*this); look && _attackTarget) look->SetAttackTarget(troop, Stats.Damage);
    didBoostAttackAnim = false;
}
void HiddenLaser::OnAttackTargetExit(Ptr<WorldObject> troop) {
    DefenseBuilding::OnAttackTargetExit(troop);
    Idle(*this);
}
void HiddenLaser::OnAttackTargetRemoved(Ptr<WorldObject> troop) {
    // The base clears the target first, so the idle move starts with none set.
    DefenseBuilding::OnAttackTargetRemoved(troop);
    Idle(*this);
}
void HiddenLaser::PlayLaserAudioLoop() {
    if (auto look = LookOf(*this)) look->StartShooting();
}
void HiddenLaser::OnDie(ObjectDeathReason reason) {
    if (auto look = LookOf(*this)) {
        look->OnRemoveProjectile();
        look->StopShooting();
    }
    DefenseBuilding::OnDie(reason);
}
