#pragma once

// Enumerations that the battle simulation, the server and the rest of the game share. Their numbers travel in
// messages, configuration and saved replays.

enum class TeamType { Friendly = 0, Enemy = 1 };  // The attacker and the defender.

enum class CombatWinCondition { None = 0, Standard = 1, HeadquartersRush = 2 };
enum class CombatType { None = 0, Multiplayer = 1, Mission = 2, Raid = 3, Special = 4 };

enum class ResourceType {
    Cash = 0,
    Flowers = 1,
    Gold = 2,
    Star = 3,
    None = 4,
    FamilyToken = 5,
    CapoTags = 6,
    SoldierTags = 7,
    ArtileryTags = 8,
    GearMaterialCommon = 9,
    GearMaterialRare = 18,
    GearMaterialEpic = 19,
    GearMaterialLegendary = 20,
    ChristmasClue = 1993,
    ChristmasBall = 1994,
    VipRewards = 1995,
    AbilityPoints = 1996,
    DoubleAbilityPoints = 1997,
    Power = 1998,
    DailyJobPoints = 1999,
    HolidayEvent = 2002,
    TechPoint = 9996,
    FamilyCash = 9997,
    BlackCredit = 9998,
    MarketCredits = 9999,
    MarketRuby = 10000,
    Vip = 10001,
    RankPoints = 10002,
    AllianceRankPoints = 10003,
    DontBuyVIP = 10004,
    Shields = 10005,
    Engineers = 10006
};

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

constexpr int HeadquartersId = 5000;

enum class BuildingType {
    None = 0,
    VelmoHeadquarters = 1,
    VelmoLaboratory = 3,
    VelmoHeroPedestal = 4,
    Armory = 5,
    VelmoGoldStorage = 6,
    VelmoGoldCollector = 7,
    VelmoTurret = 8,
    VelmoSniperTower = 9,
    VelmoVehicleFactory = 10,
    VelmoAircraftFactory = 11,
    VelmoFlameTower = 12,
    MachineBase = 13,
    VelmoWall = 14,
    VelmoMortar = 15,
    AirBomb = 16,
    Mine = 18,
    EnergyTrap = 19,
    MiniNuke = 20,
    InventoryHouse = 21,
    Flag = 22,
    DumbHouse = 23,
    VelmoRallyPoint = 24,
    HiddenCannon = 25,
    VelmoAntiAirMissiles = 26,
    SomeDefenseBuilding = 27,
    CapoMine = 28,
    Generator = 29,
    RedBlock = 30,
    BarracksTrap = 32,
    VelmoOilStorage = 33,
    VelmoOilRig = 34,
    TrapSpring = 44,
    FamilyHideout = 45,
    BlackMarket = 46,
    VelmoEngineerHut = 47,
    ShiftCanon = 48,
    DroneTrap = 50,
    BombTower = 51,
    AirSweeper = 52,
    InfernalTower = 53,
    VelmoInfantryFactory = 54,
    VelmoRocketTower = 55,
    VelmoIceTower = 56,
    Obstacle = 101,
    Decor = 102,
    LandPlot = 103,
    VelmoGoldProductionStatue = 104,
    TheDock = 999
};

enum class CapoAttachmentType { none = -1, WEAPON = 0, TORSO = 1, LEGS = 2 };

// The skills that a hero ability may carry, spelled as the configuration spells them.
enum class HeroSkill {
    none = 0,
    quickdash = 1,
    multislash = 2,
    invisible = 3,
    healfield = 4,
    nuke = 5,
    groundsmash = 6,
    jumpfield = 7,
    blink = 8,
    shieldfield = 9,
    dublicate = 10
};
