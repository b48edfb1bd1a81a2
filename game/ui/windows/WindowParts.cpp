/*
 * Fits a window's title to the bar of resources: beside it on a canvas at least 1350 wide, 84
 * lower on a narrower one, and at full width without a bar.
 */
#include "game/ui/windows/WindowParts.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(WindowTitle, header, title, room)

void WindowTitle::Place() {
    constexpr float needed = 1350, lower = 84, bar = 790;
    auto window = Object()->GetAbove<UIWindow>();
    auto canvas = window ? Object()->Rect()->GetRootCanvas() : nullptr;
    bool hasBar = canvas && window->ShowResourceBar();
    bool low = hasBar && canvas->Rect()->Width() < needed;
    // Beside the bar a long title gets smaller.
    if (float end = hasBar && !low ? -bar : 0; title->OffsetMax().x != end)
        title->SetOffsetMax({end, title->OffsetMax().y});
    // The header grows or shrinks by 84 relative to its present size, so repeating this in each
    // frame would add up.
    if (low == std::exchange(isLow_, low)) return;
    room->SetActive(low);
    title->SetAnchoredY(low ? -lower : 0);
    header->SetSizeDelta(header->SizeDelta() + Vector2{0, low ? lower : -lower});
}
