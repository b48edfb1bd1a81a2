#include "game/render/camera/SimpleCamera.h"

FIELDS(SimpleCamera, BASE(Component), GameCamera, UiCamera, GameCameraPivot, audioListenerPivot, advanced,
       commandCenterPosition, commandCenterZoom, moveDeceleration, zoomDeceleration, cameraTiltOnZoom, xBaseAngle,
       tweenLengthHome, tweenLengthCombat, editorDragSpeed)

float SimpleCamera::ZoomValue() const { return UNBUILT; }
float SimpleCamera::MaxZoom() const { return UNBUILT; }
float SimpleCamera::GetZoomPercentage() const { return UNBUILT; }
Vector3 SimpleCamera::TopLeft() const { return UNBUILT; }
Vector3 SimpleCamera::TopRight() const { return UNBUILT; }
Vector3 SimpleCamera::BottomRight() const { return UNBUILT; }
Vector3 SimpleCamera::BottomLeft() const { return UNBUILT; }
Vector3 SimpleCamera::ViewportWidth() const { return UNBUILT; }
Vector3 SimpleCamera::ViewportHeight() const { return UNBUILT; }
bool SimpleCamera::IsOverUI(Vector2 screenPosition) const { return UNBUILT; }
Vector3 SimpleCamera::GetWorldPositionFromScreen(Vector2 screenPosition) const { return UNBUILT; }
void SimpleCamera::SetCameraLimits(const Vector3& min, const Vector3& max, float minZoom, float maxZoom) { UNBUILT; }
void SimpleCamera::StopCameraZoom() { UNBUILT; }
void SimpleCamera::OnSpecialCancel() { UNBUILT; }
void SimpleCamera::SaveCurrentPosition() { UNBUILT; }
void SimpleCamera::SavePos(const Vector3& position) { UNBUILT; }
void SimpleCamera::SetAntiAliasing(int setting) { UNBUILT; }
void SimpleCamera::SetAsAudioListenerParent() { UNBUILT; }
void SimpleCamera::DoLoadPrep() { UNBUILT; }
void SimpleCamera::DoLoadZoom() { UNBUILT; }
float SimpleCamera::GetDefaultZoomByActiveWorld() const { return UNBUILT; }
float SimpleCamera::DetermineZoomDistance() const { return UNBUILT; }
void SimpleCamera::TargetCommandCenter() { UNBUILT; }
void SimpleCamera::HandleZoom(float time) { UNBUILT; }
void SimpleCamera::FollowObject() { UNBUILT; }
void SimpleCamera::GoToLocation() { UNBUILT; }
void SimpleCamera::FallbackFollowObject() { UNBUILT; }
void SimpleCamera::OnLocationReached() { UNBUILT; }
void SimpleCamera::OnCreated() {
    if (Instance) Instance->Object()->Destroy();
    Instance = this;
}
void SimpleCamera::OnFirstFrame() { UNBUILT; }
void SimpleCamera::OnFrame() { UNBUILT; }
