// The definitions that the game holds of everything in the tables: content/data, and the templates of what is placed.
const { read, write, exists } = require('./files');
const cast = require('./cast');
const items = require('./items');
const gear = require('./gear');

// Class of the placed thing and of its looks, by type.
const kinds = {
  VelmoHeadquarters: ['Velmo::Headquarters', 'HeadquartersRenderer', 'Stone'], VelmoEngineerHut: ['EngineerHut', 'BuilderInfoRenderer', 'Wood'],
  InventoryHouse: ['Velmo::InventoryHouse', 'BuildingRenderer', 'Wood'], FamilyHideout: ['FamilyHideout', 'FamilyHideoutRenderer', 'Wood'],
  BlackMarket: ['DummyBuilding', 'BlackMarketRenderer', 'Wood'], VelmoGoldStorage: ['GoldStorage', 'GoldStorageRenderer', 'Stone'],
  VelmoOilStorage: ['Velmo::Storage', 'StorageRenderer', 'Metal'], VelmoGoldCollector: ['GoldCollector', 'GoldCollectorRenderer', 'Wood'],
  VelmoOilRig: ['Velmo::Producer', 'ProducerRenderer', 'Wood'], VelmoRallyPoint: ['RallyPoint', 'RallyPointRenderer', 'Wood'],
  VelmoInfantryFactory: ['InfantryFactory', 'InfantryFactoryRenderer', 'Stone'], VelmoVehicleFactory: ['VehicleFactory', 'VehicleFactoryRenderer', 'Metal'],
  VelmoAircraftFactory: ['AircraftFactory', 'AircraftFactoryRenderer', 'Metal'], VelmoLaboratory: ['Laboratory', 'LaboratoryRenderer', 'Stone'],
  Armory: ['Armory', 'BuildingRenderer', 'Stone'], VelmoHeroPedestal: ['HeroPedestal', 'HeroPedestalRenderer', 'Stone'],
  Generator: ['ElectricityTower', 'GeneratorRenderer', 'Metal'], VelmoTurret: ['Velmo::Turret', 'TurretRenderer', 'Metal'],
  VelmoSniperTower: ['SniperTower', 'SniperTowerRenderer', 'Wood'], VelmoMortar: ['Mortar', 'MortarRenderer', 'Stone'],
  VelmoFlameTower: ['FlameTower', 'FlameTowerRenderer', 'Metal'], VelmoAntiAirMissiles: ['AntiAirMissiles', 'AntiAirMissilesRenderer', 'Metal'],
  HiddenCannon: ['HiddenLaser', 'HiddenLaserRenderer', 'Metal'], SomeDefenseBuilding: ['SomeDefenseBuilding', 'SomeDefenseBuildingRenderer', 'Stone'],
  VelmoIceTower: ['IceTower', 'IceTowerRenderer', 'Stone'], AirSweeper: ['AirSweeper', 'AirSweeperRenderer', 'Metal'],
  VelmoRocketTower: ['RocketTower', 'RocketTowerRenderer', 'Metal'], ShiftCanon: ['Velmo::ShiftTower', 'ShiftTowerRenderer', 'Metal'],
  BombTower: ['DefenseBuilding', 'BombTowerRenderer', 'Stone'], InfernalTower: ['InfernalTower', 'InfernalTowerRenderer', 'Metal'],
  VelmoWall: ['Barrier', 'WallRenderer', 'Stone'], Mine: ['Mine', 'MineRenderer', 'Metal'], AirBomb: ['AirBomb', 'FlyingBombRenderer', 'Metal'],
  TrapSpring: ['TrapSpring', 'EnergyTrapRenderer', 'Metal'], CapoMine: ['Mine', 'MiniNukeRenderer', 'Metal'],
  DroneTrap: ['Trap', 'DroneTrapRenderer', 'Metal'], BarracksTrap: ['BarracksTrap', 'CritterTrapRenderer', 'Wood'],
  Flag: ['FlagBase', 'FlagRender', 'Wood'], DumbHouse: ['DummyBuilding', 'BuildingRenderer', 'Wood'], Obstacle: ['Obstacle', 'BuildingRenderer', 'Wood'],
  Decor: ['Decor', 'DecorationRenderer', 'Stone'], VelmoGoldProductionStatue: ['GoldProductionStatue', 'GoldProductionStatueRenderer', 'Metal'],
};
// What their templates set besides.
const settings = { VelmoGoldStorage: { isMoneyStorage: true }, VelmoGoldCollector: { isMoneyProducer: true } };
// Those with more than their looks.
const placed = { Generator: 'looks/Generator', VelmoHeroPedestal: 'looks/Altar' };
const guns = { VelmoMortar: 'Cannon', ShiftCanon: 'Cannon', VelmoRocketTower: 'Cannon', BombTower: 'Cannon', VelmoFlameTower: 'Flame', VelmoIceTower: 'Beam',
  HiddenCannon: 'Beam', InfernalTower: 'Beam' };
// Which defences turn toward their targets.
const turning = ['VelmoTurret', 'VelmoSniperTower', 'VelmoMortar', 'VelmoFlameTower', 'VelmoAntiAirMissiles', 'VelmoRocketTower'];

const modelOf = (row) => row.model || row.name.toLowerCase().replace(/ /g, '-');
const looksOf = (file) => Math.max(1, ...((read(file) || {}).levels || []).map((level) => level.visualLevel || 1));

// Where somebody stands and works beside a scaffold, by its size.
const builders = { 3: [-0.7, 0, -1.8], 4: [-1, 0, -2.25], 5: [-1.3, 0, -2.7] };

// A look is made once and refined by hand from then on.
function makeLook(model, type) {
  const file = `looks/${model}.json`;
  if (exists(file)) return;
  const look = { type: kinds[type][1], materialSwitch: `Material/${kinds[type][2]}` };
  if (turning.includes(type)) look.hasRotatableBase = true;
  write(file, { template: 'looks/Building', look, model: '$model' });
}

const skinsOf = (row) => (cast.dressed.includes(row.id) ? 'Skins' : undefined);

// Its own, or that of the others of its type.
const classOf = (row) => row.class || { VelmoHeadquarters: 'HeadquartersData' }[row.type] ||
  (cast.buildings.find((other) => other.type === row.type && other.class) || { class: 'BuildingData' }).class;

function building(row) {
  if (!kinds[row.type]) throw new Error(`definitions.js: kinds has no line for ${row.name}'s type ${row.type}`);
  const model = modelOf(row);
  const levels = looksOf(`config/buildings/${row.id}.json`);
  makeLook(model, row.type);
  return {
    type: classOf(row), _id: row.id, buildingColorSchemes: skinsOf(row), buildingType: row.type, _buildingGroup: row.group,
    _size: row.size, _length: row.length, _name: `building_${row.id}name`, _description: `building_${row.id}desc`,
    _defenseType: row.attacks, _damageType: row.damage, _resourceType: row.holds, _renderLevel: row.levels > 1 ? undefined : false,
    IncludeInBuilder: row.allowed || row.id === 5000 ? undefined : false, switchGroup: row.group === 'Defence' ? `Building/${guns[row.type] || 'Gun'}` : undefined,
    _prefab: { template: placed[row.type] || 'looks/Placed', kind: placed[row.type] ? undefined : { type: kinds[row.type][0], ...settings[row.type] } },
    useAddressablesForLevels: true,
    LevelPrefabRefs: Array.from({ length: levels }, (_, i) => `looks/${model}_${i + 1}`),
  };
}

const groups = { hero: 'Hero', 5106: 'Infantry', 5104: 'AircraftAndVehicles', 5105: 'AircraftAndVehicles', 0: 'AircraftAndVehicles' };
const cards = { red: ['#FF7A6B', '#C43B34', '#FFB09C'], yellow: ['#FFD257', '#E0912A', '#FFE9A3'], blue: ['#5BB8F5', '#2569B4', '#A9DCFF'], cyan: ['#5FDCCB', '#1F8F9C', '#B4F3EC'],
  violet: ['#B58BF0', '#6A45B8', '#DCC8FF'], green: ['#9BDB52', '#4B8F2B', '#D2F2A6'], grey: ['#90A2CC', '#52658F', '#C3CEE8'] };
const classes = { Assault: 51000, Support: 51001, Tank: 51002 };

// Who moves or looks in a way of their own.
const walkers = { 7004: 'Helicopter', 7005: 'FlyingWhale', 7006: 'Healcopter', 7007: 'BoomKart', 7008: 'Skyfire', 7009: 'Skyfire', 7012: 'Phage', 9103: 'Colossus', 9010: 'Critter',
  8000: 'Mira', 8001: 'TheDoctor', 8002: 'BigAxeKing', 8003: 'Kasumi', 8004: 'Spectre', 8005: 'GorillaKing', 8006: 'DogeKing', 8007: 'CopyCat' };
const figures = { 7004: 'HelicopterLevel', 7005: 'FlyingWhaleLevel', 7007: 'BoomKartLevel', 7008: 'SkyfireLevel', 7009: 'SkyfireLevel',
  7012: 'PhageLevelRenderer', 9010: 'CritterLevel' };

// Where shots leave them. Soldiers shoot from the hip.
const muzzles = { 7004: [0.36, 1.75, 0.5], 7005: [0, 1.5, 0.3], 7008: [0, 1.45, 0.4], 7009: [0.6, 1.6, 0.4], 9103: [0, 1.35, 0.45] };
// Who strikes where others shoot.
const fighters = [9002, 9004, 9006, 9010, 9012];
const splitters = { 7010: [0.26, 0.95, 0.35], 7011: [0.14, 0.42, 0.18] }; // from two sides at once
const figureOf = (row, figure) => {
  const moves = fighters.includes(row.id) || (row.class && row.class !== 'Support') ? 'fighter' : undefined;
  if (row.id === 7006) return { template: 'looks/Healcopter', figure };
  if (splitters[row.id]) {
    const [x, y, z] = splitters[row.id];
    return { template: 'looks/Splitter', figure, right: [x, y, z], left: [-x, y, z] };
  }
  if (!row.class) return { template: row.id === 7012 ? 'looks/Phage' : 'looks/Figure', figure, kind: figures[row.id] || (row.factory === 5106 ? 'InfantryLevel' : undefined), moves,
    muzzle: muzzles[row.id] };
  return { template: 'looks/Hero', figure, moves, size: row.size, hand: [0, round2(-0.9 * (row.size[1] || row.size)), 0] };
};
// Its model in the hero collection.
function makeHeroLook(row, model) {
  const { template, moves, size, hand } = figureOf(row);
  if (!exists(`looks/${model}.json`)) write(`looks/${model}.json`, { takes: { model: `${model}_1` }, template, figure: '$model', kind: 'CapoLevelRendererHighPoly', moves, size, hand });
}
const round2 = (value) => Math.round(value * 100) / 100;

// What is heard when they land, strike and fall.
const sounds = { 8000: 'HeroBlade', 8001: 'HeroGun', 8002: 'HeroFist', 8003: 'HeroBlade', 8004: 'HeroGun', 8005: 'HeroFist', 8006: 'HeroFist', 8007: 'HeroBlade',
  9002: 'Blade', 9004: 'Blade', 9005: 'Flame', 9006: 'Fist', 9010: 'Beast', 9012: 'Fist', 7004: 'Rotor', 7005: 'Whale', 7006: 'Rotor', 7008: 'Rotor', 7009: 'Rotor', 7012: 'Beast' };

// What heroes say when they are chosen, land, are hurt, have grown or get an altar.
const voices = { 8000: 'bright', 8001: 'deep', 8002: 'deep', 8003: 'bright', 8006: 'deep' };
const speechOf = (row) => {
  const voice = `voice_${voices[row.id] || 'odd'}`;
  return { audioPhraseSelectCombat: voice, audioPhraseDeploy: voice, audioPhraseLowHealth: 'voice_hurt', audioPhraseUpgradeFinish: voice, audioPhraseAssignWindow: voice };
};

function character(row) {
  const hero = !!row.class, soldier = row.factory === 5106;
  const folder = hero ? 'heros' : row.factory === 5106 ? 'Followers' : 'Artillery';
  const model = modelOf(row);
  const levels = looksOf(`config/${folder}/${row.id}.json`);
  const [base, edge, gradient] = cards[row.card || 'grey'];
  const pictures = Array.from({ length: levels }, (_, i) => `models/${model}_${i + 1}`);
  if (hero) makeHeroLook(row, model);
  const sound = `Unit/${sounds[row.id] || (soldier ? 'Rifle' : 'Machine')}`;
  return {
    type: 'CharacterData', _id: row.id, _characterSwitch: sound, _characterWeaponSwitch: sound, characterColorSchemes: skinsOf(row), Type: groups[hero ? 'hero' : row.factory], _classType: hero ? row.class : undefined,
    includeInLists: row.at === 0 ? false : undefined, _name: `unit_${row.id}name`, _description: `unit_${row.id}desc`,
    _attackType: row.attacks, _damageType: row.damage, _movementType: row.air ? 'Air' : undefined, unitGroundOffest: row.air ? 2 : undefined,
    _prefab: { template: 'looks/Unit', effects: hero ? { template: 'looks/HeroEffects' } : undefined, kind: soldier ? { type: walkers[row.id] || 'Infantry' } : { type: walkers[row.id] || 'Machinery', holderContent: 'Content' } },
    LevelPrefabs: pictures.map((picture) => figureOf(row, picture.slice(7))),
    _prefabHighPoly: hero ? `looks/${model}_${levels}` : undefined,
    _iconLevels: pictures, _iconLargeLevels: pictures, _iconHeadToCeiling: hero || row.factory === 5106 ? pictures[0].replace('models/', 'busts/') : pictures[0],
    StatsSetup: hero ? 'HeroStats' : 'UnitStats',
    ...(hero && { _appearEffect: { template: 'looks/Arrival', color: base }, ...speechOf(row) }), unitColor: base, unitColorHighlight: gradient, style1: { baseColor: base, edgeColor: edge, gradientColor: gradient },
    abilityVideo: hero ? `ability-${row.id}` : undefined, hasBattleEndAnim: hero ? true : undefined, characterDeathVFXData: hero ? undefined : 'UnitDeath', _rendererScale: hero ? undefined : [0.75, 0.75, 0.75],
  };
}

const abilityIcons = { ab_1002: 'nuclear-bomb', ab_1003: 'quake-stomp', ab_1005: 'enrage', ab_1007: 'jump-across', ab_1008: 'teleport', ab_1009: 'healing',
  ab_1010: 'bubble-field', ab_1011: 'two-shadows', ab_1013: 'sprint', ab_1014: 'saber-slash', ab_1015: 'invisible' };
const aimed = ['ab_1002', 'ab_1005', 'ab_1007', 'ab_1009', 'ab_1010', 'ab_1011'];

const decoration = (row) => ({
  type: row.type === 'Decor' ? 'BaseDecorationData' : 'GoldProductionStatueData', _id: row.id, buildingType: row.type, _buildingGroup: 'Decoration', _size: 3,
  _name: `decoration${row.id}_name`, _description: `decoration${row.id}_desc`, _prefab: { template: 'looks/Placed', kind: { type: kinds[row.type][0] } },
  useAddressablesForLevels: true, LevelPrefabRefs: [1, 2, 3].map((level) => `looks/${modelOf(row)}_${level}`),
});
const rarities = { common: 1, rare: 2, epic: 3, legendary: 4 };

const chest = (row) => `models/chest_${rarities[row.rarity || 'common']}`;

// A wall between two neighbours is a straight piece, everywhere else a post.
const wall = (model, turn) => [1, 2, 3, 4, 5].map((level) => ({ template: 'looks/WallPiece', model: `${model}_${level}`, turn }));

module.exports = function () {
  write('data/Buildings.json', { type: 'BuildingDatabase', AllBuildings: cast.buildings.map(building), wallConnection: wall('barrier'),
    wallConnectionHorizontal: wall('barrier-side', [0, 90, 0]), wallConnectionVertical: wall('barrier-side'),
    ...Object.fromEntries([1, 3, 4, 5].map((size) => [`Scafolding${size}x${size}`, { template: 'looks/Scaffold', model: `scaffold-${size}`, worker: builders[size] }])) });
  write('data/Characters.json', { type: 'CharacterDatabase', HeroListData: cast.heroes.map(character),
    RogueSoloAlternateEffect: 'effects/SoloBolt', AttackVisuals: { keys: ['Splitter', 'SplitterMini'], values: ['effects/SplitterBolt', 'effects/SplitterBolt'] }, FollowerListData: cast.units.filter((row) => row.factory === 5106).map(character),
    MachineryListData: cast.units.filter((row) => row.factory !== 5106).map(character),
    CharacterAbilityList: cast.abilities.map((row) => ({ type: 'CharacterAbilityData', abilityId: row.id, _name: `ability_${row.id.slice(3)}name`,
      desc: `ability_${row.id.slice(3)}desc`, abilityActionTarget: aimed.includes(row.id) ? 'Anywhere' : 'None', _abilityGraphics: abilityIcons[row.id], Stats: 'AbilityStats' })) });
  for (const row of cast.decorations) makeLook(modelOf(row), row.type);
  for (const row of cast.landDecorations) if (!exists(`looks/${modelOf(row)}.json`)) write(`looks/${modelOf(row)}.json`, { model: '$model' });
  write('data/Decorations.json', { type: 'DecorationDatabase', baseDecorations: cast.decorations.map(decoration),
    landDecorations: cast.landDecorations.map((row) => ({ type: 'LandDecorationData', id: row.id, rarity: rarities[row.rarity],
      LevelsLeft: [1, 2, 3].map((level) => `looks/${modelOf(row)}_${level}`), LevelsRight: [1, 2, 3].map((level) => `looks/${modelOf(row)}_${level}`) })) });
  write('data/Items.json', { type: 'CollectionDatabase',
    tokens: items.tokens.map((row) => ({ id: row.id, name: `item_${row.id}name`, rarity: row.rarity || 'common', icon: row.icon, inventoryIcon: row.icon })) });
  const season = (row) => [['xmas_tree_event', 'xmas'], ['halloween_holo', 'halloween']].map(([eventID, themeType]) =>
    ({ eventID, graphics: { type: 'ChestGraphics', icon: chest(row), inventoryIcon: chest(row), themeType } }));
  write('data/Chests.json', { type: 'ChestDatabase', listOfPredefinedChests: items.chests.map((row) => ({ type: 'ChestData', id: row.id, rarity: row.rarity || 'common',
    availableInShop: !row.hidden, guarandeedItemsList: row.sure && [{ rarity: row.sure[0], amount: row.sure[1] }], possibleRewards: !row.only ? gear.sets.filter((set, i) => row.chances[i]) : undefined,
    listOfVisuals: season(row), chestGraphics: { type: 'ChestGraphics', icon: chest(row), inventoryIcon: chest(row),
      themeType: { epic: 'Premium1', legendary: 'Premium2' }[row.rarity] || 'Default' } })) });
  write('data/Shields.json', { type: 'ShieldDatabase',
    AllShields: items.shields.map((row) => ({ type: 'ShopItemShieldData', _id: row.id, _priceResource: 'Gold', _name: `item_${row.id}name` })) });
  write('data/Flags.json', { type: 'FlagDatabase', nationFlagLastIndex: 0,
    // The fourth stands in for any that isn't known.
    listOfFlags: [...items.flags.slice(0, 3), { picture: items.flags[0].picture, id: '' }, ...items.flags.slice(3)]
      .map((row, i) => ({ flagSprite: row.picture, flagSpriteID: i, flagCollectionID: row.id })) });
  write('data/Leagues.json', { type: 'LeagueDatabase', localRewardStart: '{"items":', localRewardEnd: '}' });
  write('data/Avatars.json', { type: 'AvatarDatabase', listOfAvatars: cast.heroes.slice(0, 6).map((row, i) => ({ avatarID: `${21001 + i}`, unitID: row.id })) });
};
