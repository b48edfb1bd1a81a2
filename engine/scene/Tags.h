#pragma once

namespace engine {
// The tags that code looks for. Content may give others.
struct Tags {
    static constexpr const char *World = "World", *Player = "Player", *Validate = "Validate", *Ground = "Ground",
                                *FloatingInfo = "FloatingInfo", *CombatInventoryHolder = "CombatInventoryHolder",
                                *UIGrayscaleException = "UIGrayscaleException";
};
}  // namespace engine
