/*
 * Checks on each frame for a pointer press and opens the link that the label has under the
 * pointer, as long as the window above is open.
 */
#include "game/core/util/TextLinkOpener.h"

#include "engine/platform/WebView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(TextLinkOpener, text)

void TextLinkOpener::OnCreated() { text = Get<Label>(); }
void TextLinkOpener::OnEnabled() { window = Object()->GetAbove<UIWindow>(); }

void TextLinkOpener::OnFrame() {
    if (!Input::PointerDown() || !window || !window->isOpen() || window->IsSoftClosed) return;
    std::string link = text->LinkAt(Input::PointerPosition());
    if (!link.empty()) engine::Browser::Open(link);  // which refuses all but web pages
}
