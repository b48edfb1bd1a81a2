#include "game/ui/localization/FontManager.h"

FIELDS(LanguageFontConfigV2, defaultFonts, fallbackFonts)
FIELDS(FontManager, BASE(Component), config)
OPERATIONS(FontManager, ToggleUnitCharsDefaultFont)

Ref<FontManager> FontManager::Instance;

void FontManager::ToggleUnitCharsDefaultFont(bool enable) {
    UNBUILT;
}
void FontManager::ToggleFont(engine::Font* font, bool enable) {
    UNBUILT;
}
void FontManager::OnCreated() {
    UNBUILT;
}
