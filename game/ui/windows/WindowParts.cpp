#include "game/ui/windows/WindowParts.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(WindowTitle, header, title, room)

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
