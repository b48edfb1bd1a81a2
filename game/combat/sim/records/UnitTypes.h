#pragma once

// Units by name; their ids travel in messages, configuration and saved replays.

enum class CharacterGroup { None = 0, Hero = 1, Infantry = 2, AircraftAndVehicles = 3 };

// A unit id of the configuration is one of these numbers; ids without a name are possible.
enum class CharacterType {
    None = 0,
    Helicopter = 7004,
    FlyingWhale = 7005,
    Healcopter = 7006,
    BoomKart = 7007,
    CritterDrone = 7008,
    RogueSolo = 7009,
    Splitter = 7010,
    SplitterMini = 7011,
    Phage = 7012,
    Mira = 8000,
    TheDoctor = 8001,
    BigAxeKing = 8002,
    Kasumi = 8003,
    Spectre = 8004,
    GorillaKing = 8005,
    DogeKing = 8006,
    CopyCat = 8007,
    Marine = 9000,
    Markswoman = 9001,
    Warrior = 9002,
    MeleeFollower = 9003,
    Viking = 9004,
    Blaze = 9005,
    Brute = 9006,
    Critter = 9010,
    Saboteur = 9011,
    Wrecker = 9012,
    Colossus = 9103
};
CharacterGroup GroupOf(int unitId);  // also of ids without a name
