#include "game/core/util/TextLinkOpener.h"

FIELDS(TextLinkOpener, text)

void TextLinkOpener::OnCreated() { text = Get<Label>(); }
void TextLinkOpener::OnEnabled() { UNBUILT; }
void TextLinkOpener::OnFrame() { UNBUILT; }
