#pragma once
#include "engine/text/Font.h"
#include "game/Game.h"

// Which fonts the interface uses, and which ones help out where those lack a letter.
class LanguageFontConfigV2 : public DataAsset {
public:
    List<Ref<engine::Font>> defaultFonts;  // the second one's Latin letters can be switched off
    List<engine::AssetRef<engine::Font>> fallbackFonts;
};

// Gives every default font its fallbacks once, at start, so that no label changes its font with the language.
class FontManager : public Component {
public:
    static Ref<FontManager> Instance;

    Ref<LanguageFontConfigV2> config;
    Map<engine::Font*, int> fallbackIndex;  // how many fallbacks each had of its own
    List<Ref<engine::Font>> _fallbackFonts;
    Set<uint32_t> originalAsciiCharacters;
    Map<engine::Font*, bool> fontStates;

    void ToggleUnitCharsDefaultFont(bool enable);
    void ToggleFont(Ptr<engine::Font> font, bool enable);

    void OnCreated() override;
};
