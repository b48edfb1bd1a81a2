#pragma once
#include <string>

#include "base/Fields.h"

namespace engine {
class Component;
class SceneObject;

// The short form of screens. A node is one of these; the text behind the key is its name, and so the field of the
// screen that it fills:
//
//     containers   "row" "column" "grid" "stack": [ children ]        a stack leaves its children where they are put;
//                  a row that "turns" is a column on a screen held upright; a grid's "cell"s "expand" to fill its width
//                  "scroll": name + one of them                       its content scrolls; "upTo": at most so high
//     texts        "text": name, "says": the words or "key": a text's key
//     buttons      "button": name, "caption": key, "says": words, "icon": picture, "press": operation
//     pictures     "image": name, "icon": name, "rawImage": name; "picture": its sprite; "on": a plate behind it
//     lists        "list" "cells" "carousel": name, "sample": { one row } or [ one of each kind ]
//                  in a list "columns", or "cell": width for as many as fit      "pager": name, "pages": [ … ]
//     the rest     "input": name, "hint": key, "limit": letters; "slider" "progress" "toggle" "dropDown" "chart"
//                  "touch": name; "space": size; "line": true
//     parts        a key with a capital letter: see engine/scene/TemplateParts.h
//
// All of them know:
//     "view": Class     that component of the game stands on it, and its fields are filled from below
//     "panel": look, "style": look                       from the theme
//     "width" "height" "size" "minimum"                  what it would like; "grow": its share of the room left over
//     "at": "center", "top left", "fill", "fill top" …   its place in a stack, or [x, y] as parts of it;
//                       "offset": [x, y], "margin": edges, "share": part of the width that it fills
//     "depth": -100     nearer to who looks at it, on canvases that stand in the world
//     "aspect": 1       width : height; its width decides
//     "safe": true      keeps clear of the notch
//     "apart": true     in a row or column, but placed as in a stack: badges, close buttons
//     "spacing" "padding" "align" "expand"               of containers
//     "alpha" "group" "mask" "fit" "canvas" "fields" "parts" "name" "active"
//
// A field's own class counts: where a screen wants a GameButton named "yesButton", { "button": "yesButton" } is one.

// What a button is where the screen wants no class of its own. The game names its usual one here.
inline std::string buttonClass = "Button";
bool CanBePressed(const TypeInfo& type);  // the game's own buttons needn't be the engine's

// A plain widget for a field that a template leaves out, so that every screen runs before anybody has drawn it: titles
// above, pictures, the rest, buttons below, all with the words of their field's name. They stand last on the screen.
// Serves the engine's widgets and the game's own buttons, tiles and rows; none for managers, windows and the like.
Ptr<Component> MakeDefaultWidget(Ptr<SceneObject> parent, const std::string& field, const TypeInfo& wanted);
}  // namespace engine
