#pragma once
#include <string>

namespace engine {

// Lays out the files of a tar archive below a folder. On a phone the archive may be part of the game's package.
void UnpackArchive(const std::string& archive, const std::string& folder);

}  // namespace engine
