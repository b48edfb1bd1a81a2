#pragma once

// The sides of a battle, and what is fought for. Their numbers travel in messages and saved replays.

enum class TeamType { Friendly = 0, Enemy = 1 };  // The attacker and the defender.

enum class CombatWinCondition { None = 0, Standard = 1, HeadquartersRush = 2 };
enum class CombatType { None = 0, Multiplayer = 1, Mission = 2, Raid = 3, Special = 4 };
