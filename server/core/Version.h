#pragma once

// Of the game that plays here, and in which the server computes battles.
inline constexpr const char* GameVersion = "1.0.0";
