// Buildings, units, heroes and abilities: prices, times and unlocks join the battle numbers that stand in the files.
const { read, write } = require('./files');
const economy = require('./economy');
const cast = require('./cast');
const { cost, duration, place, round } = economy;

const resources = { gold: 'Cash', oil: 'Flowers', sapphires: 'Rubies' };
const headquartersNeeds = [
  '', '5300,1,1;5106,1,1;5500,1,1;5211,1,1', '5200,2,1;5211,2,1;5112,2,1',
  ...[4, 5, 6, 7, 8, 9, 10].map((level) => `5200,${level - 1},1;5211,${level - 1},1;5500,${level - 2},1`),
];
// What a unit shoots at, as its own card says it.
const targets = (row) => (row.attacks === 'GroundAndAir' ? 'Both' : 'Ground');
const without = (record, ...keys) => Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));

// "1 1 2" stands for ten numbers, the last one going on.
function allowed(row) {
  const numbers = (row.allowed || '').split(' ').filter(Boolean).map(Number);
  return numbers.length ? Array.from({ length: 10 }, (_, i) => numbers[Math.min(i, numbers.length - 1)]) : [];
}

// The highest level that a headquarters of that level allows; between two levels the nearest below.
function levelsAt(row, hq) {
  let level = 1;
  while (level < row.levels && place(row.from, row.levels, level + 1) <= hq + 1e-9) level++;
  return level;
}

const unlocked = (building, level) => cast.units.filter((unit) => unit.factory === building && unit.at === level).map((unit) => unit.id).join(',');

// What a level is good for, beyond its price.
function effects(id, level) {
  const i = level - 1;
  const rate = economy.production[i];
  const beds = (id === 5113 ? 10 : 20) + 5 * i;
  switch (id) {
    case 5200: case 5211: return { capacity: economy.storage[i] };
    case 5201: case 5210: return { capacity: rate * (3 + level), rate };
    case 5112: case 5113: return { unitMaximumCapacity: beds, capacity: beds };
    case 5106: return { unlockFollower: unlocked(id, level) };
    case 5104: return { unlockArtillery: unlocked(id, level) };
    case 5105: return { unlockArtillery: unlocked(id, level), maxAttachmentLevel: Math.min(10, level + 1) };
    case 5501: return { maxAttachmentLevel: Math.min(10, level + 1) };
    case 5500: return { unlockCapo: cast.heroes.filter((hero) => hero.lab === level).map((hero) => hero.id).join(',') };
    default: return {};
  }
}

function price(row, level) {
  if (row.id === 5000)
    return { baseLevelReq: 0, buildCost: level === 1 ? 0 : round(economy.room[level - 2] / 2), buildResource: 'Cash',
      buildTime: level === 1 ? 0 : economy.time[level - 1], upgradeReq: headquartersNeeds[level - 1] };
  const where = place(row.from, row.levels, level);
  const [resource, percent] = row.price ? row.price.split(' ') : [row.resource || 'gold', 0];
  if (!resources[resource]) throw new Error(`cast.js: ${row.name} costs ${resource}; there is ${Object.keys(resources).join(', ')}`);
  return { baseLevelReq: Math.floor(where + 1e-9), buildCost: row.cost || cost(percent, where), buildResource: resources[resource],
    buildTime: duration(row.time, where), switchResource: row.switchFrom && level >= row.switchFrom ? true : undefined };
}

// Numbers of a thing that has no file yet; they are tuned in its file from then on.
const plain = (row, level) => ({ hitpoints: round(500 * 1.17 ** (level - 1)), damage: row.group === 'Defence' ? round(15 * 1.17 ** (level - 1)) : undefined,
  power: 2 + 2 * level, visualLevel: Math.ceil(level / 2) });

function makeBuilding(row) {
  const file = `config/buildings/${row.id}.json`;
  // The oldest buildings have their kind in CombatTables.cpp, all others in their file.
  const old = read(file) || { kind: row.type, ...(row.group === 'Defence' ? { attackSpeed: 1, rangeMax: 8 } : {}) };
  const names = { id: row.id, name: `building_${row.id}name`, desc: `building_${row.id}desc`, size: row.size,
    ...(old.kind ? { kind: row.type, attacks: row.attacks } : {}) };
  if (!row.levels)
    return write(file, { ...names, removeCost: row.removeCost, removeResource: 'Cash', removeTime: row.removeTime });
  const levels = Array.from({ length: row.levels }, (_, i) => {
    const battle = without((old.levels || [])[i] || plain(row, i + 1), 'baseLevelReq', 'buildCost', 'buildResource', 'buildTime',
      'powerRequired', 'upgradeReq', 'switchResource', 'capacity', 'rate', 'reArmCost', 'unlockCapo', 'unlockFollower',
      'unlockArtillery', 'unitMaximumCapacity', 'maxAttachmentLevel', 'heroLevel');
    const paid = price(row, i + 1);
    return { ...battle, ...effects(row.id, i + 1), reArmCost: row.group === 'Traps' ? round(paid.buildCost / 4) : undefined, ...paid };
  });
  write(file, { ...names, available: allowed(row), repairCost: row.repairCost,
    ...without(old, 'id', 'name', 'desc', 'size', 'kind', 'attacks', 'available', 'repairCost', 'levels', 'produceSpeed'), levels });
}

const unitFile = ({ id }) => `config/${id >= 9000 && id < 9100 ? 'Followers' : 'Artillery'}/${id}.json`;

function makeUnit(row, i) {
  const file = unitFile(row);
  // Who has no file yet begins with the numbers of the row above.
  const old = read(file) || read(unitFile(cast.units[i - 1]));
  const levels = old.levels.map((level, i) => {
    const next = i + 1;
    const cash = next === 1 ? 0 : cost(10 + old.unitCapacity, next);
    return { ...without(level, 'unitPriceMoney', 'unitPriceFlowers', 'common_tag', 'rare_tag', 'cash', 'elixir', 'time', 'requiredManagerLevel'),
      unitPriceFlowers: round(row.oil * 1.8 ** i), common_tag: 5 * i * i, rare_tag: Math.max(0, next - 5), cash,
      elixir: round(cash * 0.75), time: next === 1 ? 0 : duration(80, next), requiredManagerLevel: next };
  });
  write(file, { id: row.id, name: `unit_${row.id}name`, desc: `unit_${row.id}desc`, ...without(old, 'id', 'name', 'desc', 'levels', 'unitHiringTime'),
    targetType: targets(row),
    unitHiringTime: economy.training.map((seconds) => seconds * old.unitCapacity), levels });
}

function makeHero(row) {
  const file = `config/heros/${row.id}.json`;
  const old = read(file);
  write(file, { ...without(old, 'levels'), name: `unit_${row.id}name`, desc: `unit_${row.id}desc`, ability3: row.ability, passiveAbilities: row.passive || [], targetType: targets(row),
    levels: old.levels.map((level, i) => ({ ...level, recoveringTime: economy.recovery(i + 1), requiredManagerLevel: Math.ceil((i + 1) / 2) })) });
}

function makeAbility(row) {
  const file = `config/heros/abilities/${row.id}.json`;
  const number = row.id.slice(3);
  write(file, { ...read(file), name: `ability_${number}name`, desc: `ability_${number}desc` });
}

// Reaching a hero's level costs the same for all heroes.
const nothing = { common_tag: 0, rare_tag: 0, cash: 0, elixir: 0, time: 0, power: 2, requiredManagerLevel: 1 };
const heroUpgrades = Array.from({ length: 20 }, (_, i) => {
  const where = 1 + (9 * i) / 19;
  if (!i) return nothing;
  const laboratory = Math.ceil((i + 1) / 2);
  return { common_tag: 5 * i, rare_tag: Math.max(0, laboratory - 5), cash: cost(20, where), elixir: cost(20, where), time: duration(80, where), power: i + 2,
    requiredManagerLevel: laboratory };
});

module.exports = function () {
  const all = [...cast.buildings, ...cast.units, ...cast.heroes];
  const twice = all.find((row, i) => all.findIndex((other) => other.id === row.id) < i);
  if (twice) throw new Error(`cast.js: ${twice.name} has the id ${twice.id}, which another has already`);
  cast.buildings.forEach(makeBuilding);
  cast.units.forEach(makeUnit);
  cast.heroes.forEach(makeHero);
  cast.abilities.forEach(makeAbility);
  write('config/upgrades/data.json', { capos: heroUpgrades, units: [nothing], artillery: [nothing] });
};
Object.assign(module.exports, { allowed, levelsAt });
