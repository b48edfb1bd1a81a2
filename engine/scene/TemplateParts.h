#pragma once
#include <string>

#include "base/Json.h"

namespace engine {
// Templates that others are made of, with what these give them. A key with a capital letter names one of
// content/ui/parts/; what stands behind it is the node's name:
//
//     { "Tile": "weapon", "picture": "models/rifle", "amount": { "says": "12" } }
//
// Tile.json says where these values go:
//
//     { "takes": { "look": "common" }, "panel": "$look", "stack": [
//         { "icon": "icon", "picture": "$picture", "at": "fill" },
//         { "text": "amount", "with": "$amount", "at": "bottom right" } ] }
//
// "$picture" is the value given as "picture", or else what the part "takes" for it; without either the key is left out.
// "with" is for nodes that needn't be there: only with a value there is one. A text names it, an object's keys go over
// its own. "if" only asks for the value. All other keys of the user go over the part's first node: its place, its size,
// its class.
class TemplateParts {
public:
    static std::string PathOf(const Json& node);  // of the part that the node is made of; empty: of none
    static std::string NameOf(const Json& node);  // what such a node is called
    static Json Fill(const Json& part, const Json& user);
};
}  // namespace engine
