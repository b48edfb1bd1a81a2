/*
 * Shows reach on the ground by scaling flat shapes, and marks the place of a hero's ability for a
 * limited time. SetRange sets the sizes at once and ChangeRange animates them; both use two
 * circles for a common building and one turned sector for a building that can rotate.
 * TargettingRadius comes from a pool: Initialize starts its pulse and a timer, and the timer calls
 * Clear, which gives it back.
 */
#include "game/combat/presentation/widgets/RangeCircles.h"

#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/render/renderers/AirSweeperRenderer.h"
#include "game/world/defence/DefenseBuilding.h"

using engine::Ease;

FIELDS(GameRangeRenderer, _content, _scaler, _min, _max, rotatable120Angle)
FIELDS(TargettingRadius, fieldScaler, rotater)

void GameRangeRenderer::Toggle(bool flag) {
    if (_scaler) _scaler->FadePercentage(flag ? 1 : 0);
}

// Gives null for a building that can't turn, and that is how the callers choose circles over the
// sector.
static Ptr<IBuildingRotateable> Turning(Ptr<Velmo::Building> building) { return As<IBuildingRotateable>(building); }

// Scale is the diameter, hence the doubling: a range of 7 gives 14. A radius of 0, such as no
// minimum range, hides the circle.
static void ShowCircle(Ptr<SceneObject> circle, float radius) {
    if (!circle) return;
    circle->SetActive(radius > 0);
    circle->SetLocalScale(2 * radius);
}
static void GrowTo(Ptr<SceneObject> circle, float radius) {
    if (!circle) return;
    // An earlier growth would go on pulling the scale towards its old size.
    Tweens::Cancel(circle);
    Tweens::Scale(circle, 2 * radius, 0.7f);
}
static void HideIt(Ptr<SceneObject> object) {
    if (object) object->SetActive(false);
}

void GameRangeRenderer::SetCustomRangeForAirSweeper(float range, int state) {
    HideIt(_min);
    HideIt(_max);
    if (!rotatable120Angle) return;
    // Turned and sized before it is switched on, so it never shows an old direction.
    rotatable120Angle->SetLocalEuler({0, float(AirSweeperRenderer::GetRotationAngle(state)), 0});
    rotatable120Angle->SetLocalScale(2 * range);
    rotatable120Angle->SetActive(true);
}

void GameRangeRenderer::SetRange(float minRange, float maxRange, Ptr<Velmo::Building> building) {
    // A sector has no inner limit, so minRange isn't used for a building that turns.
    if (auto turning = Turning(building)) return SetCustomRangeForAirSweeper(maxRange, turning->CurrentState());
    HideIt(rotatable120Angle);
    ShowCircle(_min, minRange);
    ShowCircle(_max, maxRange);
}

void GameRangeRenderer::ChangeRange(float minRange, float maxRange, Ptr<Velmo::Building> building) {
    auto turning = Turning(building);
    // Without a sector to draw, even a turning building falls back to circles.
    if (!turning || !rotatable120Angle) {
        GrowTo(_min, minRange);
        return GrowTo(_max, maxRange);
    }
    Vector3 turn{0, float(AirSweeperRenderer::GetRotationAngle(turning->CurrentState())), 0};
    if (_min) Tweens::Cancel(_min);
    rotatable120Angle->SetActive(true);
    // Must come before the rotation starts, because GrowTo cancels the tweens of the sector.
    GrowTo(rotatable120Angle, maxRange);
    Tweens::RotateLocal(rotatable120Angle, turn, 0.5f).Easing(Ease::SineInOut).OnComplete([this, turn] {
        rotatable120Angle->SetEuler(turn);
    });
}

void GameRangeRenderer::SetColor(const std::string& colorName) {
    auto material = Database::Materials()->GetRangeMaterialByName(colorName);
    // The sector isn't recoloured; a missing circle or renderer is skipped.
    for (auto& circle : {_min, _max})
        if (auto renderer = circle ? circle->Get<engine::MeshRenderer>() : nullptr) renderer->SetMaterial(material);
}

// ---- Where a hero's ability works ----------------------------------------------------------------------------------

void TargettingRadius::Initialize(float radius, float time, const Vector3& position) {
    Object()->SetPosition(position);
    fieldScaler->SetActive(true);
    // From hundredths of a cell to a diameter in cells: a radius of 350 becomes 7.
    fieldScaler->SetLocalScale(radius / 100 * 2);
    Tweens::Cancel(rotater);
    rotater->SetLocalScale(0.75f);
    // Repeats without end between 0.75 and 1, so Clear has to cancel it.
    Tweens::Scale(rotater, 1, 0.25f).Easing(Ease::SineOut).ThereAndBack(-1);
    // Sixty steps make a second: 90 steps give 1.5, plus a quarter second to spare, so 1.75.
    Tweens::After(time / 60 + 0.25f, this, [this] { Clear(); });
}
void TargettingRadius::Clear() {
    Tweens::Cancel(rotater);
    fieldScaler->SetActive(false);
    // Comes last, since the pool may hand the object to somebody else afterwards.
    Pooling::ReturnObject(Object());
}
