/*
 * Lists the enumerator names of the shared enumerations and sorts unit ids into groups. The lists
 * carry names only, while the numbers stand in the enum declarations. The grouping does not use
 * the names at all: it tests number ranges, so an id that has no enumerator still gets a group.
 */
#include "game/combat/sim/records/Kinds.h"

#include "base/Base.h"
#include "game/combat/sim/records/Visuals.h"

// A name's place in its list is not its number. GearMaterialRare is at index 10 of its list but
// has the value 18, and CapoAttachmentType begins at -1. An enumerator that is added or renamed
// must be changed in both the declaration and the list.
ENUM(CombatWinCondition, None, Standard, HeadquartersRush)
ENUM(CombatType, None, Multiplayer, Mission, Raid, Special)
ENUM(ResourceType, Cash, Flowers, Gold, Star, None, FamilyToken, CapoTags, SoldierTags, ArtileryTags,
     GearMaterialCommon, GearMaterialRare, GearMaterialEpic, GearMaterialLegendary, ChristmasClue, ChristmasBall,
     VipRewards, AbilityPoints, DoubleAbilityPoints, Power, DailyJobPoints, HolidayEvent, TechPoint, FamilyCash,
     BlackCredit, MarketCredits, MarketRuby, Vip, RankPoints, AllianceRankPoints, DontBuyVIP, Shields, Engineers)
ENUM(CharacterGroup, None, Hero, Infantry, AircraftAndVehicles)
ENUM(CharacterType, None, Helicopter, FlyingWhale, Healcopter, BoomKart, CritterDrone, RogueSolo, Splitter,
     SplitterMini, Phage, Mira, TheDoctor, BigAxeKing, Kasumi, Spectre, GorillaKing, DogeKing, CopyCat, Marine,
     Markswoman, Warrior, MeleeFollower, Viking, Blaze, Brute, Critter, Saboteur, Wrecker, Colossus)
ENUM(BuildingType, None, VelmoHeadquarters, VelmoLaboratory, VelmoHeroPedestal, Armory, VelmoGoldStorage,
     VelmoGoldCollector, VelmoTurret, VelmoSniperTower, VelmoVehicleFactory, VelmoAircraftFactory, VelmoFlameTower,
     MachineBase, VelmoWall, VelmoMortar, AirBomb, Mine, EnergyTrap, MiniNuke, InventoryHouse, Flag, DumbHouse,
     VelmoRallyPoint, HiddenCannon, VelmoAntiAirMissiles, SomeDefenseBuilding, CapoMine, Generator, RedBlock,
     BarracksTrap, VelmoOilStorage, VelmoOilRig, TrapSpring, FamilyHideout, BlackMarket, VelmoEngineerHut, ShiftCanon,
     DroneTrap, BombTower, AirSweeper, InfernalTower, VelmoInfantryFactory, VelmoRocketTower, VelmoIceTower, Obstacle,
     Decor, LandPlot, VelmoGoldProductionStatue, TheDock)
ENUM(CapoAttachmentType, none, WEAPON, TORSO, LEGS)
ENUM(HeroSkill, none, quickdash, multislash, invisible, healfield, nuke, groundsmash, jumpfield, blink, shieldfield,
     dublicate)
ENUM(ProjectileType, Bullet, BulletBurst, BulletBurstSpread, BulletBurstSpreadSimultaneous, ExplosiveAirDefense,
     ExplosiveGranade, ExplosiveSmokeBomb, ExplosiveBigBomb, HitSmall, HitMedium, HitLarge, ExplosiveHiddenCannon,
     MiscFlamethrower, MiscMedpack, MiscBulletRain, MiscRageZone, MiscBulletHeavy, MiscMedpackThrow, MiscMedpackFall,
     AbilityRage, AbilityWallSmash, AbilityEMP, AbilityShield, AbilityTranscendence, Raid, Nuke, Explosives, BombBlue,
     MechaHit, BulletDroneAttack, BulletShip, BulletSpecial, BulletWizard, BulletBlueCanon, MortarBlueBom, LaserRed,
     HealShot, HealField, CloneField, ShieldField, TeleportAOE, JumpField)

CharacterGroup GroupOf(int unitId) {
    // The upper bounds are exclusive: 8000 (Mira) to 8999 are heroes, and so is 8500, although it
    // has no name.
    if (unitId >= 8000 && unitId < 9000) return CharacterGroup::Hero;
    // Infantry takes only the first hundred ids from 9000, such as Wrecker with 9012; the next
    // hundred belongs to the machines.
    if (unitId >= 9000 && unitId < 9100) return CharacterGroup::Infantry;
    // Machines occupy two separate ranges. Helicopter, 7004, falls into the first and Colossus,
    // 9103, into the second, so a single test for 9000 and above would wrongly make Colossus
    // infantry.
    bool machine = (unitId >= 7000 && unitId < 7100) || (unitId >= 9100 && unitId < 9200);
    // Ids in the gaps, such as 0, 7100 or 9200, end up as None.
    return machine ? CharacterGroup::AircraftAndVehicles : CharacterGroup::None;
}
