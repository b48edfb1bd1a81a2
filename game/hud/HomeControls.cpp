/*
 * Drives the small controls of the home screen: the arrow back to the base, button rows that fold
 * out, the yes and no while placing, and the news board. The arrow is shown by camera events and
 * hidden again by a check in each frame. Both kinds of row share one fold animation, which
 * switches the object on before it grows and off after it has shrunk. The placement question keeps
 * one instance and one pending handler, which an answer takes out before calling it.
 */
#include "game/hud/HomeControls.h"

#include "engine/draw/Camera.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowNews.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIReturnToBase, txtDistance, direction, btnReturnToBase, offsetExpand, minX, maxX, minZ, maxZ, originPosition,
       gameCamera, parentCamera)
OPERATIONS(UIReturnToBase, OnReturnToBase)
FIELDS(UIHomeExtraButtons, _canvasGroup, _buttons, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraButtons, ToggleVisibility)
FIELDS(UIHomeExtraExtraButtons, _canvasGroup, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraExtraButtons, ToggleVisibility)
FIELDS(UIHomePlacementConfirm)
OPERATIONS(UIHomePlacementConfirm, Confirm, Cancel)
FIELDS(UINewsWorldButton, _content, _multiplier, _minScale, _maxScale)
OPERATIONS(UINewsWorldButton, OnZoomChange, Open)

// ---- The way back to the base

void UIReturnToBase::OnCreated() { btnReturnToBase->Object()->SetActive(false); }
void UIReturnToBase::OnFirstFrame() { StartRoutine(Watch()); }
static bool IsBaseReady() { return Player::PrimaryWorld()->ChunkCount() > 0; }
Routine UIReturnToBase::Watch() {
    co_await EndOfFrame();
    // The bounds come from the corners of the world, so they can't be read before it has chunks.
    // Until then gameCamera is unset, and OnFrame relies on that.
    co_await Until(IsBaseReady);
    gameCamera = SimpleCamera::Instance;
    parentCamera = gameCamera->GameCameraPivot;
    // The way back leads to where the camera stands now, not to the headquarters that the arrow
    // points at.
    originPosition = parentCamera->Position();
    auto world = Player::PrimaryWorld();
    minX = world->TopLeft().x - offsetExpand;
    maxX = world->TopRight().x + offsetExpand;
    minZ = world->BotLeft().z - offsetExpand;
    maxZ = world->TopRight().z + offsetExpand;
    gameCamera->OnDrag.Add(this, [this](Vector3) { CheckPositionCamera(); });
    gameCamera->OnZoom.Add(this, &UIReturnToBase::CheckPositionCamera);
}

bool UIReturnToBase::CameraInsideBound() const {
    Vector3 place = parentCamera->Position();
    if (place.x >= minX && place.x <= maxX && place.z >= minZ && place.z <= maxZ) return true;
    // With its centre outside, the camera still counts as inside while its view overlaps the
    // bounds. For minX 0 and a half width of 10, a centre at -8 reaches to 2 and is inside; one at
    // -12 reaches to -2 and is outside.
    Vector3 corner = gameCamera->TopRight();
    float halfWidth = Distance(gameCamera->TopLeft(), corner) / 2;
    float halfHeight = Distance(corner, gameCamera->BottomRight()) / 2;
    if (place.x + halfWidth < minX || place.x - halfWidth > maxX) return false;
    return place.z + halfHeight >= minZ && place.z - halfHeight < maxZ;
}
void UIReturnToBase::CheckPositionCamera() {
    if (Velmo::Environment::IsSelected()) return;
    bool isInside = CameraInsideBound();
    btnReturnToBase->Object()->SetActive(!isInside);
    if (isInside) return;
    auto headquarters = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters);
    if (!headquarters) {
        btnReturnToBase->Object()->SetActive(false);
        return Log::Error(Format("Not found {0}", BuildingType::VelmoHeadquarters));
    }
    Vector3 home = headquarters->Object()->Position();
    txtDistance->SetText(ToText(int(Distance(home, parentCamera->Position()))) + "m");
    // In the camera's space x points right and y up, so atan2(x, y) is the clockwise angle from
    // straight up. Positive rotation runs the other way, hence the minus: a headquarters exactly
    // to the right gives 90 and turns the arrow by -90.
    Vector3 seen = gameCamera->GameCamera->Object()->ToLocal(home);
    direction->SetLocalRotation(Quaternion::Euler({0, 0, -std::atan2(seen.x, seen.y) * 180 / Pi}));
}
void UIReturnToBase::OnFrame() {
    auto button = btnReturnToBase->Object();
    // Who comes home from a battle, where the camera was far away, needs no way back.
    if (!button->IsSelfActive() || !gameCamera) return;
    // Hides only; showing is left to dragging and zooming. Moves made by code raise neither check
    // here, so the frame has to look.
    if (Velmo::Environment::IsSelected() || CameraInsideBound()) button->SetActive(false);
}
void UIReturnToBase::OnReturnToBase() {
    btnReturnToBase->Object()->SetActive(false);
    Tweens::Move(parentCamera, originPosition, 0.5f).Easing(engine::Ease::SineIn);
}

// ---- Rows that fold out

constexpr float FoldTime = 0.25f;

static engine::Ease FoldEase(bool show) { return show ? engine::Ease::BackOut : engine::Ease::BackIn; }
static void Fold(Ptr<SceneObject> row, Ptr<CanvasGroup> group, bool show, float delay) {
    if (show) row->SetActive(true);
    // A fold still running would fight over the scale, and its end could switch off a row that is
    // being shown again.
    Tweens::Cancel(row);
    auto apply = [row = Ref<SceneObject>(row), group = Ref<CanvasGroup>(group)](float part) {
        row->SetLocalScale(part);
        group->SetAlpha(part);
    };
    // Sets the starting state at once, or the row would keep its old look during the delay.
    apply(show ? 0 : 1);
    Tweens::Value(show ? 0.0f : 1.0f, show ? 1.0f : 0.0f, FoldTime, apply)
        .Delay(delay)
        .Easing(FoldEase(show))
        .Owner(row)
        .OnComplete([row = Ref<SceneObject>(row), show] { row->SetActive(show); });
}
void UIHomeExtraButtons::ToggleVisibility(bool show) {
    _visible = show;
    Fold(Object(), _canvasGroup, show, show ? _delayOnShow : _delayOnHide);
    for (int i = 0; i < _buttons.Count(); i++) {
        Tweens::Cancel(_buttons[i]);
        _buttons[i]->SetLocalScale(show ? 0.0f : 1.0f);
        // The buttons follow one another: the first starts after 0.05 seconds, the third after
        // 0.15.
        Tweens::Scale(_buttons[i], show ? 1.0f : 0.0f, FoldTime).Delay((i + 1) * 0.05f).Easing(FoldEase(show));
    }
    if (auto home = GameUI::Home(); !show && home && home->newMessage) home->newMessage->Open();  // it has waited
}
void UIHomeExtraButtons::OnFrame() {
    if (_visible && GameUI::IsAnyWindowOpen()) ToggleVisibility(false);
}
void UIHomeExtraExtraButtons::ToggleVisibility(bool show) {
    // Until the tutorial is done, a request to show folds the row away instead.
    _visible = show && Tutorial::IsDone();
    Fold(Object(), _canvasGroup, _visible, _visible ? _delayOnShow : _delayOnHide);
}

// ---- Yes and no for what is being placed

void UIHomePlacementConfirm::Show(std::function<void(bool)> onClicked) {
    if (!instance) return;
    instance->onResult = std::move(onClicked);
    isShown = true;
    instance->Object()->SetActive(true);
}
void UIHomePlacementConfirm::Hide() {
    // Gives no answer: the handler stays stored, but Answer ignores it while nothing is shown.
    isShown = false;
    if (instance) instance->Object()->SetActive(false);
}
void UIHomePlacementConfirm::ForceCancel() {
    if (instance) instance->Cancel();
}
static void Answer(UIHomePlacementConfirm& question, bool yes) {
    // A second tap, or a forced cancel with no question open, ends here. Hiding and emptying the
    // handler come before the call, so that the handler can show the next question without losing
    // it.
    if (!UIHomePlacementConfirm::isShown) return;
    UIHomePlacementConfirm::Hide();
    if (auto answered = std::exchange(question.onResult, {})) answered(yes);
}
void UIHomePlacementConfirm::Confirm() { Answer(*this, true); }
void UIHomePlacementConfirm::Cancel() { Answer(*this, false); }
void UIHomePlacementConfirm::OnCreated() {
    // A newer instance replaces the older one, since the static functions reach just one.
    if (instance) instance->Object()->Destroy();
    instance = this;
    Hide();
}

void UINewsWorldButton::OnZoomChange(float value) {
    // With the default scales of 1.5 and 2.5 and a multiplier of 1, a value of 0.5 gives 2; values
    // outside 0 to 1 stop at the ends.
    _content->SetLocalScale(_multiplier * Lerp(_minScale, _maxScale, Clamp(value, 0.0f, 1.0f)));
}
void UINewsWorldButton::Open() { GameUI::GetWindow<UIWindowNews>()->OpenWithType(false); }
