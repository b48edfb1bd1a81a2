/*
 * Adds the shared fallbacks to the default fonts when the manager is created, and can later hide a
 * font's Latin letters by entering them under other codes, so that a fallback draws them.
 */
#include "game/ui/localization/FontManager.h"

using engine::Font;

FIELDS(LanguageFontConfigV2, defaultFonts, fallbackFonts)
FIELDS(FontManager, config)
OPERATIONS(FontManager, ToggleUnitCharsDefaultFont)

Ref<FontManager> FontManager::Instance;

// A letter that is entered with this bit isn't found under its own code, so that a fallback draws it.
static constexpr uint32_t Hidden = 1u << 31;

void FontManager::OnCreated() {
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    engine::Scenes::Keep(Object());
    fontStates.Clear();
    // The fonts' own fallbacks have to be counted before the shared ones are added below.
    for (auto& font : config->defaultFonts) {
        fallbackIndex.Set(font, font->fallbacks.Count());
        fontStates.Set(font, true);
    }
    for (auto& reference : config->fallbackFonts) {
        if (!reference.IsValid()) continue;
        Ptr<Font> font = reference.LoadNow();
        if (font && !_fallbackFonts.Contains(font)) _fallbackFonts.Add(font);
    }
    for (auto& font : config->defaultFonts)
        for (auto& fallback : _fallbackFonts)
            if (fallback != font && !font->fallbacks.Contains(fallback)) font->fallbacks.Add(fallback);
}

void FontManager::ToggleUnitCharsDefaultFont(bool enable) {
    if (config) ToggleFont(config->defaultFonts[1], enable);
}

void FontManager::ToggleFont(Ptr<Font> font, bool enable) {
    auto& characters = font->Characters();
    for (int i = 0; i < characters.Count(); i++) {
        // The bit is masked off first, so that a letter is recognised whether it is hidden or not.
        // "A" is entered as 65 when shown and as 65 + 2^31 when hidden. The old key has to leave
        // the index before the character gets its new one.
        uint32_t key = characters[i].unicode, code = key & ~Hidden;
        if (enable ? code >= 128 : !originalAsciiCharacters.Contains(code)) continue;
        if (enable) originalAsciiCharacters.Add(code);
        font->RemoveIndex(key);
        characters[i].unicode = enable ? code : code | Hidden;
        font->SetIndex(characters[i].unicode, i);
    }
}
