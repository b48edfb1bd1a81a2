#include "game/ui/windows/WindowParts.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(WindowTitle, header, title, room)
FIELDS(FittingPlate)

void WindowTitle::Place() {
    constexpr float needed = 1350, lower = 84;
    auto window = Object()->GetAbove<UIWindow>();
    auto canvas = window ? Object()->Rect()->GetRootCanvas() : nullptr;
    bool low = canvas && window->ShowResourceBar() && canvas->Rect()->Width() < needed;
    if (low == std::exchange(isLow_, low)) return;
    room->SetActive(low);
    title->SetAnchoredY(low ? -lower : 0);
    header->SetSizeDelta(header->SizeDelta() + Vector2{0, low ? lower : -lower});
}

void FittingPlate::Fit() {
    constexpr float beside = 32;  // the close button stands out so far
    auto canvas = Object()->Rect()->GetRootCanvas();
    float room = canvas ? canvas->Rect()->Width() - 2 * beside : 0;
    if (room <= 0 || room == std::exchange(room_, room)) return;
    if (width_ == 0) width_ = Object()->Rect()->Width();
    Object()->Rect()->SetWidth(std::min(width_, room));
}
