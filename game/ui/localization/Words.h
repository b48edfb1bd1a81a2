#pragma once
#include "game/Game.h"

// The text of a key in the player's language, with values in it: Words("members_count", members, room). "T:" and the
// key where there is no text. Whoever needs more of the languages includes LocalizationManager.h.
std::string WordsWith(const std::string& key, const std::vector<FormatArg>& args);
template <class... Args>
std::string Words(const std::string& key, const Args&... args) {
    return WordsWith(key, {FormatArg(args)...});
}
