#pragma once
#include <string_view>

#include "base/Json.h"
#include "base/Vector.h"

namespace engine {
class Component;
class SceneObject;

// The looks of the interface by name: colours, type, plates, buttons, distances. All from content/theme.json, which
// docs/theme.md describes. Templates name a look with "style"; code uses Dress.
//
// Each of the game's rooms has its own colour: while a template is built, plates wear that of its room, and "@head" and
// "@pattern" are the room's pictures.
class Theme {
public:
    static const Json& Document();
    static void Reload();

    static Color ColorOf(std::string_view name);                     // a colour of the theme, or "#RRGGBB"
    static Json Room();                                              // of the template that is being built
    static float Number(std::string_view path, float fallback = 0);  // "spacing.large"

    // The fields that a look sets; `kind` is "text", "panel", "button" … None when it is unknown.
    static Json Look(std::string_view kind, std::string_view style);
    static bool Has(std::string_view kind, std::string_view style);

    // Puts a look on a living object: its text, its plate, or a button with both.
    static void Dress(Ptr<SceneObject> object, std::string_view style);
};
}  // namespace engine
