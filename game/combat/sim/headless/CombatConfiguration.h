#pragma once
#include <string>

// Fills the combat tables from a folder of configuration files, for programs that run without the game's download.
struct CombatConfiguration {
    static void Load(const std::string& folder);  // Fails with the name of the file that can't be read.
};
