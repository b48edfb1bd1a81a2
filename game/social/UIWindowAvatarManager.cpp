/*
 * Lets the player move and zoom a chosen picture behind a square frame, then uploads the part
 * inside it. The window passes the picture to its crop view and forwards the upload's progress.
 * OnFrame turns fingers and wheel into Move and SetScale, which both end in PlaceAt, so the frame
 * stays filled. Cut turns the final place and scale back into texture pixels.
 */
#include "game/social/UIWindowAvatarManager.h"

#include "game/social/AvatarManager.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(UIWindowAvatarManager, BASE(UIWindow))
FIELDS(UIAvatarCropView, BASE(UIView), title, pickedAvatarImage, accept, progress)
OPERATIONS(UIAvatarCropView, OnAcceptImageCentring)

void UIWindowAvatarManager::Open(Ref<Texture> chosen) {
    // Stored before opening, because InitView reads it.
    picture = chosen;
    Open();
}
void UIWindowAvatarManager::InitView(Ptr<UIView> view) { view->As<UIAvatarCropView>()->Init(picture); }
void UIWindowAvatarManager::SetProgress(float value) {
    // Progress that arrives while there is no crop view is dropped.
    if (auto shown = ViewInstance<UIAvatarCropView>()) shown->SetProgress(value);
}

void UIAvatarCropView::Init(Ref<Texture> picture) {
    progress->Object()->SetActive(false);
    if (!picture) return;
    Vector2 size = picture->Size();
    // The shorter side fits the frame and the longer one sticks out: with a frame of 400, a
    // picture of 1200 by 800 becomes 600 by 400.
    fitted_ = size * (FrameSize / std::min(size.x, size.y));
    pickedAvatarImage->SetSprite(Sprite::Make(picture));
    pickedAvatarImage->Rect()->SetSize(fitted_);
}
void UIAvatarCropView::OnAcceptImageCentring() {
    // Only the first press uploads; clearing the flag also stops OnFrame from moving the picture.
    if (!std::exchange(imageCentring, false)) return;
    AvatarManager::Instance->Upload(Cut());
}
void UIAvatarCropView::SetProgress(float value) {
    title->SetKey("avatar_upload");
    accept->SetActive(false);
    progress->Object()->SetActive(true);
    progress->Set(value, 1, Format("{0}%", RoundHalfEven(value * 100)));
}
engine::Bitmap UIAvatarCropView::Cut() const {
    constexpr int UploadedSize = 256;
    auto texture = pickedAvatarImage->GetSprite()->texture;
    float pixels = float(texture->Width()) / fitted_.x;
    int side = std::max(1, int(FrameSize / scale_ * pixels));
    // Finds the frame's lower corner in the picture. In the example above, centred and at scale 1,
    // pixels is 2, side is 800 and the corner is (200, 0).
    Vector2 corner =
        (fitted_ / 2 - (pickedAvatarImage->Rect()->AnchoredPosition() + Vector2::One * (FrameSize / 2)) / scale_) *
        pixels;
    // Rounding could push the square past an edge, so its corner is held inside the texture.
    auto within = [&](float place, int size) { return Clamp(int(place), 0, size - side); };
    return texture->Read(within(corner.x, texture->Width()), within(corner.y, texture->Height()), side, side)
        .Scaled(UploadedSize, UploadedSize);
}

// ---- Fingers

void UIAvatarCropView::OnFrame() {
    if (!imageCentring || !pickedAvatarImage->GetSprite()) return;
    if (Input::TouchCount() == 2) return Pinch();
    if (float steps = Input::Wheel().y) SetScale(scale_ * (1 + steps / 10));
    // The finger left after a pinch begins a new drag; with the old starting points the picture
    // would jump.
    bool pinched = std::exchange(initialFingersDistance, 0) > 0;
    if (Input::PointerHeld()) Move(Input::PointerDown() || pinched);
}
void UIAvatarCropView::Move(bool begins) {
    Vector2 finger;
    pickedAvatarImage->Rect()->ParentRect()->ScreenToLocal(Input::PointerPosition(), finger);
    if (begins) {
        mouseStartVec = finger;
        imagePositionStartVec = pickedAvatarImage->Rect()->AnchoredPosition();
    }
    PlaceAt(imagePositionStartVec + finger - mouseStartVec);
}
void UIAvatarCropView::Pinch() {
    auto& fingers = Input::Touches();
    float distance = Distance(fingers[0].position, fingers[1].position);
    if (initialFingersDistance <= 0) {
        // At least 1, since the distance is divided by it. Fingers going from 100 to 150 apart
        // turn scale 1.2 into 1.8.
        initialFingersDistance = std::max(distance, 1.0f);
        initialScale = scale_;
    }
    SetScale(initialScale * distance / initialFingersDistance);
}
void UIAvatarCropView::SetScale(float scale) {
    scale_ = Clamp(scale, 1, 2);
    pickedAvatarImage->Object()->SetLocalScale(scale_);
    // Zooming out leaves less room, so the old place has to be clamped again.
    PlaceAt(pickedAvatarImage->Rect()->AnchoredPosition());
}
// The picture always fills the frame.
void UIAvatarCropView::PlaceAt(Vector2 position) {
    // Half of what sticks out on each axis: 600 by 400 in a frame of 400 may move 100 sideways and
    // 0 upwards, at scale 2 400 and 200.
    Vector2 room = (fitted_ * scale_ - Vector2::One * FrameSize) / 2;
    pickedAvatarImage->Rect()->SetAnchoredPosition(
        {Clamp(position.x, -room.x, room.x), Clamp(position.y, -room.y, room.y)});
}
