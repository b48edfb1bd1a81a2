#pragma once
#include "base/Base.h"

// Whether the armoury sells something now. The answer is the key of the text that says why not, and empty when it does.
namespace Rules {
// A pack of gold or oil: `most` are sold at this level of the headquarters, `amount` finds room.
std::string WhyNoPack(int bought, int most, int64_t amount);
// `waits`: the same one was bought a short while ago.
std::string WhyNoShield(bool waits, double secondsLeft, int64_t longest);
}  // namespace Rules
