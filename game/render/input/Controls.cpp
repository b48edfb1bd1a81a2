#include "game/render/input/Controls.h"

#include "game/render/camera/SimpleCamera.h"

FIELDS(Controls, BASE(BaseBehaviour), _controller)

bool Controls::CurrentWorldIsSelectable() const { return UNBUILT; }
bool Controls::IsOverUI(Vector2 position) const { return UNBUILT; }
void Controls::OnStartPress(int touchCount, int fingerId, Vector3 position) { UNBUILT; }
void Controls::OnDrag(int touchCount, int fingerId, Vector3 position) { UNBUILT; }
void Controls::OnStopPress(int touchCount, int fingerId, Vector3 position) { UNBUILT; }
void Controls::OnClick(int touchCount, int fingerId, Vector3 position) { UNBUILT; }
void Controls::OnAllStopPress() { UNBUILT; }
void Controls::OnTouchUp(int touchCount, const Vector3& position) { UNBUILT; }
void Controls::TouchPress(float x, float y) { UNBUILT; }
void Controls::OnBegin(const Vector3& position) { UNBUILT; }
void Controls::OnDrag(const Vector3& position) { UNBUILT; }
void Controls::OnRelease(const Vector3& position) { UNBUILT; }
void Controls::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void Controls::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}
void Controls::OnFrame() { UNBUILT; }
