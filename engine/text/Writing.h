#pragma once
#include "engine/text/Font.h"

namespace engine {

// How the player's language is written. Set it before the labels get their texts (see Label::TranslateAll).
struct Writing {
    // Where a letter has several forms it takes those of this language: "ja", "zh-hans". Empty: the font's first.
    static inline std::string Language;
    // Set instead of the interface's own type by a language whose letters that has only in part, so that no word stands
    // in two typefaces.
    static inline Ref<Font> Typeface;
};

}  // namespace engine
