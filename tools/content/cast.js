// Everything that can stand on a base and everybody who fights. docs/content.md tells what the columns mean.
// Battle numbers aren't here: they are edited in content/config itself, and the generator leaves them alone.

const buildings = [
  // ---- Heart of the base
  { id: 5000, name: 'Headquarters', type: 'VelmoHeadquarters', group: 'Army', size: 5, from: 1, levels: 10,
    about: 'The bigger it is, the more may stand around it. Lose it and the battle is as good as lost.' },
  { id: 5001, name: 'Engineer Hut', type: 'VelmoEngineerHut', group: 'Army', size: 3, from: 1, levels: 1, allowed: '1',
    about: 'Engineers live here. They claim the coffee is for the machines.' },
  { id: 5555, name: 'Inventory House', type: 'InventoryHouse', class: 'InventoryHouseData', group: 'Army', size: 4, from: 1, levels: 1,
    allowed: '1', about: 'Boosters, keys and everything that nobody wanted to throw away.' },
  { id: 5113, name: 'Hideout', type: 'FamilyHideout', class: 'FamilyHideoutData', group: 'Army', size: 3, from: 1, levels: 8, allowed: '1',
    price: 'gold 12', time: 60, attacks: 'GroundAndAir',
    about: 'Your family meets here. Units that it lends you move in and defend your base.' },
  { id: 5502, name: 'Black Market', type: 'BlackMarket', class: 'BlackMarketData', group: 'Army', size: 4, from: 4, levels: 1,
    allowed: '0 0 0 1', price: 'gold 5', time: 50, about: 'Rare goods at fair prices. Nobody says fair to whom.' },

  // ---- Resources
  { id: 5200, name: 'Gold Storage', model: 'cash-storage', type: 'VelmoGoldStorage', class: 'GoldStorageData', group: 'Resource', size: 3,
    from: 1, levels: 10, allowed: '1 1 2 2 3 3 3 4 4 4', price: 'oil 12', time: 50, holds: 'Cash',
    about: 'Keeps your gold dry. A better one has room for more.' },
  { id: 5211, name: 'Oil Storage', model: 'flower-storage', type: 'VelmoOilStorage', class: 'StorageData', group: 'Resource', size: 3,
    from: 1, levels: 10, allowed: '1 1 2 2 3 3 3 4 4 4', price: 'gold 12', time: 50, holds: 'Flowers',
    about: 'Barrels of flower oil. Smells like summer, burns like a charm.' },
  { id: 5201, name: 'Gold Collector', model: 'cash-collector', type: 'VelmoGoldCollector', class: 'GoldCollectorData', group: 'Resource',
    size: 3, from: 1, levels: 10, allowed: '1 2 3 4 5 5 6 6 7 7', price: 'oil 5', time: 35, holds: 'Cash',
    about: 'Finds gold by itself, day and night. Empty it now and then.' },
  { id: 5210, name: 'Flower Farm', type: 'VelmoOilRig', class: 'ProducerData', group: 'Resource', size: 3, from: 1, levels: 10,
    allowed: '1 2 3 4 5 5 6 6 7 7', price: 'gold 5', time: 35, holds: 'Flowers',
    about: 'Presses oil from flowers. The bees have agreed to this.' },

  // ---- Army
  { id: 5112, name: 'Rally Point', type: 'VelmoRallyPoint', group: 'Army', size: 4, from: 1, levels: 8, allowed: '1 1 2 2 3 3 4',
    price: 'oil 10', time: 50, about: 'Your troops wait here for their turn. More tents, more troops.' },
  { id: 5106, name: 'Infantry Factory', type: 'VelmoInfantryFactory', class: 'InfantryFactoryData', group: 'Army', size: 4, from: 1,
    levels: 10, allowed: '1', price: 'oil 10', time: 60, about: 'Turns volunteers into soldiers. Each level brings a new kind.' },
  { id: 5104, name: 'Vehicle Factory', type: 'VelmoVehicleFactory', class: 'VehicleFactoryData', group: 'Army', size: 4, from: 3, levels: 10,
    allowed: '0 0 1', price: 'oil 12', time: 60, about: 'Builds everything that rolls, stomps or crawls.' },
  { id: 5105, name: 'Aircraft Factory', type: 'VelmoAircraftFactory', group: 'Army', size: 4, from: 4, levels: 10, allowed: '0 0 0 1',
    price: 'oil 15', time: 60, about: 'Builds everything that flies, the whale included.' },
  { id: 5500, name: 'Laboratory', type: 'VelmoLaboratory', class: 'LaboratoryData', group: 'Army', size: 4, from: 1, levels: 10, allowed: '1',
    price: 'oil 15', time: 70, about: 'Makes your units stronger and finds new heroes. Please knock before you enter.' },
  { id: 5501, name: 'Gunsmith', type: 'Armory', class: 'ArmoryData', group: 'Army', size: 4, from: 3, levels: 10, allowed: '0 0 1',
    price: 'oil 12', time: 60, about: 'Sharpens, mends and melts the gear of your heroes.' },
  { id: 5600, name: 'Hero Altar', type: 'VelmoHeroPedestal', class: 'HeroPedestalData', group: 'Army', size: 3, from: 1, levels: 10,
    allowed: '1 1 2 2 3 3 4 5 6 8', price: 'oil 12', time: 60, attacks: 'GroundAndAir',
    about: 'A hero stands here, recovers here and defends your base from here.' },
  { id: 5110, name: 'Hero Altar', model: 'hero-pedestal', type: 'VelmoHeroPedestal', class: 'HeroPedestalData', group: 'Army', size: 3,
    from: 1, levels: 10, attacks: 'GroundAndAir', about: 'A hero of the enemy guards it.' },
  { id: 5325, name: 'Generator', type: 'Generator', group: 'Army', size: 3, from: 1, levels: 1, about: 'It hums. Better not to ask why.' },

  // ---- Defences
  { id: 5300, name: 'Turret', type: 'VelmoTurret', class: 'TurretData', group: 'Defence', size: 3, from: 1, levels: 10,
    allowed: '1 2 2 3 3 4 5 5 6 6', price: 'gold 8', time: 50, about: 'Never sleeps, never complains, hits everything on the ground.' },
  { id: 5301, name: 'Sniper Tower', type: 'VelmoSniperTower', class: 'SniperTowerData', group: 'Defence', size: 3, from: 2, levels: 10,
    allowed: '0 1 2 2 3 3 4 5 5 6', price: 'gold 9', time: 60, attacks: 'GroundAndAir',
    about: 'Sees far and hits hard, on the ground and in the air.' },
  { id: 5302, name: 'Mortar', type: 'VelmoMortar', class: 'MortarData', group: 'Defence', size: 3, from: 3, levels: 10,
    allowed: '0 0 1 1 2 2 3 3 4 4', price: 'gold 12', time: 80, damage: 'Area',
    about: 'Scatters whole crowds. Whoever stands right in front of it is safe.' },
  { id: 5304, name: 'Flame Tower', type: 'VelmoFlameTower', class: 'FlameTowerData', group: 'Defence', size: 3, from: 4, levels: 10,
    allowed: '0 0 0 1 1 2 2 2 3 3', price: 'gold 12', time: 80, damage: 'Area', about: 'Short range, warm welcome.' },
  { id: 5308, name: 'Missile Battery', type: 'VelmoAntiAirMissiles', class: 'AntiAirMissilesData', group: 'Defence', size: 3, from: 4,
    levels: 10, allowed: '0 0 0 1 2 2 3 3 4 4', price: 'gold 12', time: 80, attacks: 'Air', damage: 'Area',
    about: 'Keeps the sky clean. Walkers may pass.' },
  { id: 5307, name: 'Hidden Cannon', type: 'HiddenCannon', class: 'HiddenCannonData', group: 'Defence', size: 3, from: 5, levels: 10,
    allowed: '0 0 0 0 1 2 2 3 3 4', price: 'gold 14', time: 90, attacks: 'GroundAndAir', about: 'Looks like a lawn until somebody walks on it.' },
  { id: 5309, name: 'Guard Barracks', type: 'SomeDefenseBuilding', class: 'DefenseBuildingData', group: 'Defence', size: 3, from: 6,
    levels: 10, allowed: '0 0 0 0 0 1 1 1 2 2', price: 'gold 15', time: 90, damage: 'NoDamage',
    about: 'Sends out warriors whenever an enemy comes near.' },
  { id: 5312, name: 'Ice Tower', type: 'VelmoIceTower', class: 'IceTowerData', group: 'Defence', size: 3, from: 6, levels: 10,
    allowed: '0 0 0 0 0 1 1 2', price: 'gold 14', time: 90, about: 'A cold beam that never lets go.' },
  { id: 5317, name: 'Air Sweeper', type: 'AirSweeper', class: 'DefenseBuildingData', group: 'Defence', size: 3, from: 6, levels: 10,
    allowed: '0 0 0 0 0 1 1 2', price: 'gold 12', time: 80, attacks: 'Air', damage: 'NoDamage', about: 'Blows flying units back to where they came from.' },
  { id: 5311, name: 'Rocket Tower', type: 'VelmoRocketTower', class: 'RocketTowerData', group: 'Defence', size: 3, from: 7, levels: 10,
    allowed: '0 0 0 0 0 0 1 1 2', price: 'gold 16', time: 100, attacks: 'GroundAndAir', damage: 'Area', about: 'Takes its time, then takes the whole field.' },
  { id: 5315, name: 'Shift Cannon', type: 'ShiftCanon', class: 'DefenseBuildingData', group: 'Defence', size: 3, from: 7, levels: 10,
    allowed: '0 0 0 0 0 0 1 1 2', price: 'gold 16', time: 100, about: 'Near, or far and up into the air: you choose.' },
  { id: 5316, name: 'Bomb Tower', type: 'BombTower', class: 'DefenseBuildingData', group: 'Defence', size: 3, from: 7, levels: 10,
    allowed: '0 0 0 0 0 0 1 1 2', price: 'gold 14', time: 100, damage: 'Area', about: 'Throws bombs. Falls down as one.' },
  { id: 5318, name: 'Infernal Tower', type: 'InfernalTower', class: 'DefenseBuildingData', group: 'Defence', size: 3, from: 8, levels: 10,
    allowed: '0 0 0 0 0 0 0 1 2', price: 'gold 20', time: 120, attacks: 'GroundAndAir', about: 'The longer it looks at somebody, the hotter it gets.' },

  // ---- Walls. The player's only one is 5310; the others belong to old maps.
  { id: 5310, name: 'Wall', model: 'barrier', type: 'VelmoWall', class: 'WallData', group: 'Walls', size: 1, from: 1, levels: 10,
    allowed: '25 50 75 100 125 150 175 200 225 250', price: 'gold 0.4', time: 0, switchFrom: 4,
    about: 'Holds enemies up while your towers have a word with them.' },
  { id: 5305, name: 'Long Wall', model: 'wall', type: 'VelmoWall', class: 'WallData', group: 'Walls', size: 1, length: 5, from: 1, levels: 10,
    about: 'Five cells of wall in one piece.' },
  { id: 5306, name: 'Iron Wall', type: 'VelmoWall', class: 'WallData', group: 'Walls', size: 5, length: 1, from: 1, levels: 10,
    about: 'Five cells of wall in one heavy piece.' },

  // ---- Traps
  { id: 5400, name: 'Mine', type: 'Mine', class: 'MineData', group: 'Traps', size: 1, from: 2, levels: 8,
    allowed: '0 1 3 4 6 6 8 8 10 12', price: 'oil 1.5', time: 10, damage: 'Area', about: 'Small, round, and best stepped on by others.' },
  { id: 5401, name: 'Air Bomb', type: 'AirBomb', class: 'AirBombData', group: 'Traps', size: 1, from: 4, levels: 8,
    allowed: '0 0 0 1 3 4 5 5 6 6', price: 'oil 2', time: 10, attacks: 'Air', damage: 'Area', about: 'Rises to greet whoever flies over it.' },
  { id: 5404, name: 'Shock Trap', type: 'TrapSpring', class: 'MineData', group: 'Traps', size: 1, from: 4, levels: 5,
    allowed: '0 0 0 1 2 4 4 6', price: 'oil 2', time: 10, damage: 'Area',
    about: 'A short circuit for long faces. It takes out troops at once, however strong: its damage is the room that they need in a camp.' },
  { id: 5209, name: 'Heavy Mine', type: 'CapoMine', class: 'MineData', group: 'Traps', size: 1, from: 5, levels: 8,
    allowed: '0 0 0 0 1 2 3 4 5 6', price: 'oil 3', time: 15, damage: 'Area', about: 'Made for a Colossus. It feels honoured, briefly.' },
  { id: 5405, name: 'Drone Trap', type: 'DroneTrap', class: 'TrapData', group: 'Traps', size: 1, from: 5, levels: 8,
    allowed: '0 0 0 0 1 2 3 4 4 5', price: 'oil 3', time: 15, attacks: 'Air', about: 'Lets a drone out that has been waiting for company.' },
  { id: 5403, name: 'Critter Trap', type: 'BarracksTrap', class: 'MineData', group: 'Traps', size: 1, from: 7, levels: 8,
    allowed: '0 0 0 0 0 0 1 2 3', price: 'oil 3', time: 15, damage: 'NoDamage', about: 'Open only in an emergency. The critters are hungry.' },

  // ---- For the eye
  { id: 6000, name: 'Flag', type: 'Flag', class: 'FlagData', group: 'Obstacle', size: 1, from: 1, levels: 1, repairCost: 1000,
    about: 'Shows whose land this is, in your own colours.' },
  { id: 7014, name: 'Flag', model: 'flag', type: 'Flag', class: 'FlagData', group: 'Obstacle', size: 1, from: 1, levels: 1, allowed: '1',
    cost: 100, resource: 'gold', about: 'Shows whose land this is.' },
  { id: 6001, name: 'Cottage', type: 'DumbHouse', group: 'Obstacle', size: 3, from: 1, levels: 1, allowed: '1 2', price: 'gold 5', time: 20,
    about: 'Somebody lives here and waves when you come home.' },
  { id: 6002, name: 'Workshop', type: 'DumbHouse', group: 'Obstacle', size: 3, from: 2, levels: 1, allowed: '0 1 2', price: 'gold 5', time: 20,
    about: 'Hammering until sunset. Nobody knows what it will be.' },
  { id: 6003, name: 'Bakery', type: 'DumbHouse', group: 'Obstacle', size: 3, from: 3, levels: 1, allowed: '0 0 1 2', price: 'gold 5', time: 20,
    about: 'An army marches on its stomach. This is where that begins.' },
  { id: 6004, name: 'Water Tower', type: 'DumbHouse', group: 'Obstacle', size: 3, from: 4, levels: 1, allowed: '0 0 0 1 2', price: 'gold 5',
    time: 20, about: 'Full of water, mostly.' },
  { id: 6005, name: 'Clock House', type: 'DumbHouse', group: 'Obstacle', size: 3, from: 5, levels: 1, allowed: '0 0 0 0 1 2', price: 'gold 5',
    time: 20, about: 'Always right, twice a day at least.' },
  // Won, never bought.
  { id: 6006, name: 'Champion Statue', model: 'garden-statue', type: 'Decor', group: 'Decoration', size: 3, from: 1, levels: 1,
    about: 'For the best player of a season. It looks a little like you.' },
  { id: 6007, name: 'Festival Fountain', model: 'fountain', type: 'Decor', group: 'Decoration', size: 3, from: 1, levels: 1,
    about: 'For the second and third place of a season. The water is free.' },
  { id: 6008, name: 'Festival Lanterns', model: 'lantern-row', type: 'Decor', group: 'Decoration', size: 3, from: 1, levels: 1,
    about: 'For the best ten players of a season, who stay up late.' },
  { id: 6100, name: 'Pine', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'Green all year, and in the way all year.' },
  { id: 6101, name: 'Oak', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'Older than your headquarters.' },
  { id: 6102, name: 'Bush', type: 'Obstacle', group: 'Obstacle', size: 1, removeCost: 50, removeTime: 5, about: 'Something rustles in it.' },
  { id: 6103, name: 'Boulder', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'It was here first.' },
  { id: 6104, name: 'Rubble', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'It used to be something.' },
  { id: 6105, name: 'Palm', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'Coconuts fall when you least expect them.' },
  { id: 6106, name: 'Cactus', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'Hugs are free.' },
  { id: 6107, name: 'Dead Tree', model: 'deadwood', type: 'Obstacle', group: 'Obstacle', size: 3, removeCost: 200, removeTime: 10, about: 'It has seen better days. All of them.' },
  { id: 6200, name: 'Grove', type: 'Obstacle', group: 'Obstacle', size: 5, removeCost: 2000, removeTime: 120, about: 'A small wood with a big shadow.' },
];

// Decorations that stand on the base like buildings. How many a player may place is in his own record.
const decorations = [
  { id: 40011, name: 'Fountain', type: 'Decor', rarity: 'common', about: 'Cool water and a few lucky coins.' },
  { id: 40012, name: 'Garden Statue', type: 'Decor', rarity: 'rare', about: 'Nobody knows who it shows. Everybody has a theory.' },
  { id: 40013, name: 'Lantern Row', type: 'Decor', rarity: 'common', about: 'A warm light for late homecomers.' },
  { id: 40014, name: 'Golden Statue', type: 'VelmoGoldProductionStatue', rarity: 'epic', goldProductionBonus: 0.1, about: 'While it watches, your gold collectors make {0}% more.' },
];

// Decorations of the land around the base.
const landDecorations = [
  { id: 20001, name: 'Palm Bay', rarity: 'common', about: 'A beach of your own.' },
  { id: 20002, name: 'Windmill', rarity: 'common', about: 'Turns in every wind and sometimes without one.' },
  { id: 20003, name: 'Lighthouse', rarity: 'rare', about: 'Visible from three districts away.' },
  { id: 20004, name: 'Observatory', rarity: 'epic', about: 'The stars are fine, thank you.' },
  { id: 20005, name: 'Sky Garden', rarity: 'legendary', about: 'It floats. The gardeners wear ropes.' },
];

// Soldiers and machines. `oil`: the price of one at level 1. `at`: which level of the factory brings it.
const units = [
  { id: 9002, name: 'Warrior', factory: 5106, at: 1, oil: 10, about: 'First in, last to understand the plan.' },
  { id: 9000, name: 'Marine', attacks: 'GroundAndAir', factory: 5106, at: 2, oil: 15, about: 'Shoots from a distance and sleeps well.' },
  { id: 9006, name: 'Brute', factory: 5106, at: 3, oil: 100, about: 'Walks in front, so that others may live behind him.' },
  { id: 9001, name: 'Markswoman', attacks: 'GroundAndAir', factory: 5106, at: 4, oil: 30, about: 'Picks her targets carefully. Twice is never needed.' },
  { id: 9010, name: 'Critter', factory: 5106, at: 5, oil: 7.5, about: 'One is cute. Twenty are a problem.' },
  { id: 9004, name: 'Viking', factory: 5106, at: 6, oil: 35, about: 'Shouts before every fight. Says it is tradition.' },
  { id: 9005, name: 'Blaze', damage: 'Area', attacks: 'GroundAndAir', factory: 5106, at: 7, oil: 60, about: 'Carries fire to where it is missing.' },
  { id: 9011, name: 'Saboteur', factory: 5106, at: 8, oil: 40, about: 'Has a key for every wall. It is a bomb.' },
  { id: 9012, name: 'Wrecker', damage: 'Area', factory: 5106, at: 9, oil: 130, about: 'Looks for the spot where one swing hits the most.' },
  { id: 7007, name: 'Boom Kart', damage: 'Area', factory: 5104, at: 1, oil: 50, about: 'No brakes, no driver, no wall.' },
  { id: 7012, name: 'Phage', factory: 5104, at: 3, oil: 75, about: 'Grows bolder with every friend beside it.' },
  { id: 7010, name: 'Splitter', factory: 5104, at: 5, oil: 250, about: 'Break it and you have several problems.' },
  { id: 7011, name: 'Splitter Mini', factory: 0, at: 0, oil: 0, about: 'A smaller piece of a bigger problem.' },
  { id: 9103, name: 'Colossus', factory: 5104, at: 7, oil: 600, about: 'Takes the room of twenty and does the work of thirty.' },
  { id: 7008, name: 'Critter Drone', attacks: 'GroundAndAir', factory: 5105, at: 1, oil: 30, air: true, about: 'A critter with a pilot licence.' },
  { id: 7005, name: 'Flying Whale', damage: 'Area', factory: 5105, at: 2, oil: 150, air: true, about: 'Slow, gentle, full of bombs.' },
  { id: 7004, name: 'Helicopter', attacks: 'GroundAndAir', factory: 5105, at: 3, oil: 160, air: true, about: 'Turns any battle, mostly clockwise.' },
  { id: 7006, name: 'Healcopter', damage: 'Area', factory: 5105, at: 4, oil: 200, air: true, about: 'Patches up your troops while they fight.' },
  { id: 7009, name: 'Rogue Solo', attacks: 'GroundAndAir', factory: 5105, at: 5, oil: 190, air: true, about: 'Flies alone and is better for it.' },
];

// `lab`: the laboratory level that finds the hero. `size`: how much larger gear must be to fit; `body` and `leg` where that differs.
const heroes = [
  { id: 8000, name: 'Mira', size: 1.15, class: 'Assault', lab: 1, ability: 'ab_1013', passive: ['ab_1014', 'ab_1015'], card: 'red',
    about: 'Fast, sharp and always early. She has led this base since it was a tent.' },
  { id: 8001, name: 'The Doctor', size: 1.15, attacks: 'GroundAndAir', class: 'Support', lab: 2, ability: 'ab_1009', card: 'yellow',
    about: 'Heals whoever stands still and some who do not.' },
  { id: 8002, name: 'Big Axe King', size: [1.35, 1.25, 1.35], class: 'Tank', lab: 3, ability: 'ab_1003', card: 'blue', about: 'King of a very small hill, with a very big axe.' },
  { id: 8003, name: 'Kasumi', size: 1.12, attacks: 'GroundAndAir', class: 'Assault', lab: 4, ability: 'ab_1008', passive: ['ab_1015'], card: 'cyan',
    about: 'Here, there, and then behind you.' },
  { id: 8004, name: 'Spectre', size: 1.15, attacks: 'GroundAndAir', class: 'Support', lab: 5, ability: 'ab_1007', card: 'violet', about: 'Walls are a matter of opinion to him.' },
  { id: 8005, name: 'Gorilla King', size: 1.3, body: [1.95, 1.55, 2], leg: [1.5, 1.05, 1.45], class: 'Tank', lab: 6, ability: 'ab_1010', card: 'green', about: 'Protects his friends. Everybody is his friend, loudly.' },
  { id: 8006, name: 'Doge King', size: 1.12, class: 'Tank', lab: 8, ability: 'ab_1002', passive: ['ab_1014'], card: 'blue',
    about: 'Good boy with bad manners and one large button.' },
  { id: 8007, name: 'Copy Cat', size: 1.1, attacks: 'GroundAndAir', class: 'Assault', lab: 10, ability: 'ab_1011', card: 'blue', about: 'Why send one army when you can send it twice?' },
];

const abilities = [
  { id: 'ab_1002', name: 'Nuke', about: 'Drops one large bomb and four small ones around it.' },
  { id: 'ab_1003', name: 'Ground Smash', about: 'Shakes everything around the hero and hurts walls most.' },
  { id: 'ab_1005', name: 'Rage', about: 'Units in the circle run faster and hit harder.' },
  { id: 'ab_1007', name: 'Jump Field', about: 'Ground units leap over the walls in the circle.' },
  { id: 'ab_1008', name: 'Blink', about: 'Stuns all enemies around the hero, whom nothing can hurt meanwhile.' },
  { id: 'ab_1009', name: 'Heal Field', about: 'Heals all your units in the circle.' },
  { id: 'ab_1010', name: 'Shield Field', about: 'Gives your units in the circle a shield of their own.' },
  { id: 'ab_1011', name: 'Duplicate', about: 'Copies the units in the circle for a short while.' },
  { id: 'ab_1013', name: 'Quick Dash', about: 'The hero dashes to the target and strikes harder for a moment.' },
  { id: 'ab_1014', name: 'Multi Slash', about: 'Now and then one blow becomes many.' },
  { id: 'ab_1015', name: 'Invisible', about: 'Now and then nobody can see the hero.' },
];

// Who can wear the skins that the market sells.
const dressed = [5000, 5300, 5301, 5302, 8000, 8001, 8002, 9000, 9001];

module.exports = { buildings, decorations, landDecorations, units, heroes, abilities, dressed };
