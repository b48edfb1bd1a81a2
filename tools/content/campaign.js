// The campaign: its missions with their bases, and six defences.
const fs = require('fs');
const { read, write } = require('./files');
const { room, round } = require('./economy');
const { levelsAt } = require('./base');
const cast = require('./cast');
const missions = require('./missions');

// First and last mission, its ground, and what grows there; each mission follows the one before it.
const districts = [
  { first: 55, last: 57, land: 'DESERT', plants: [6105, 6105, 6105, 6102, 6103] },
  { first: 1, last: 5, land: 'TROPICAL', plants: [6105, 6101, 6102, 6104] },
  { first: 6, last: 15, land: 'TROPICAL', plants: [6101, 6101, 6102, 6102, 6200] },
  { first: 16, last: 26, land: 'DESERT', plants: [6106, 6106, 6103] },
  { first: 27, last: 41, land: 'SNOW', plants: [6100, 6100, 6100, 6103] },
  { first: 42, last: 54, land: 'DESERT', plants: [6107, 6107, 6103, 6104] },
];
// From which mission on which headquarters level is asked, in the order of the campaign.
const asked = [[55, 1], [1, 2], [4, 3], [12, 4], [24, 5], [34, 6], [42, 7], [48, 8]];
const order = missions.map((mission) => mission.id);
function districtOf(id) {
  const found = districts.findIndex(({ first, last }) => id >= first && id <= last);
  if (found < 0) throw new Error(`missions.js: ${id} belongs to no district; their first and last missions stand in campaign.js`);
  return found;
}
const requiredLevel = (id) => asked.filter(([first]) => order.indexOf(first) <= order.indexOf(id)).pop()[1];

// What the letters of a drawing stand for. Each fills as many fields as the building does.
const letters = { H: 5000, '#': 5310, P: 5110,
  T: 5300, S: 5301, M: 5302, F: 5304, A: 5308, C: 5307, G: 5309, I: 5312, W: 5317, R: 5311, X: 5315, B: 5316, N: 5318, // defences
  m: 5400, e: 5401, s: 5404, h: 5209, d: 5405, t: 5403, // traps
  g: 5200, o: 5211, c: 5201, f: 5210, r: 5112, i: 5106, v: 5104, a: 5105, l: 5500,
  1: 6001, 2: 6002, 3: 6003, 4: 6004, 5: 6005, 7: 6007, 8: 6008 }; // houses, a fountain, lanterns
const fighting = ['Defence', 'Walls', 'Traps'];
const field = 46; // cells, each way

function drawing({ base, turn = 0 }) {
  let rows = fs.readFileSync(`${__dirname}/bases/${base}.txt`, 'utf8').trimEnd().split('\n').map((row) => [...row]);
  if (turn > 3) rows = rows.map((row) => row.reverse());
  for (let i = turn % 4; i > 0; i--) rows = rows[0].map((_, x) => rows.map((row) => row[x]).reverse());
  return rows;
}

// The level of what fights at a place of the drawing: "5.5" makes half of the guns 5 and the others 6. Where there is an
// old side, levels fall towards it, and grow as much the other way: players see it by the walls.
const sides = { left: ([x]) => x, right: ([x]) => 1 - x, above: ([, y]) => y, below: ([, y]) => 1 - y };
function gunsAt({ guns, old }, index, place) {
  const here = old ? guns + 3 * (2 * sides[old](place) - 1) : guns;
  return Math.max(1, Math.floor(here + ((index * 0.618) % 1)));
}

function base(mission) {
  const rows = drawing(mission), hq = requiredLevel(mission.id);
  // The camera arrives over the middle of the map.
  const left = Math.floor((field - rows[0].length) / 2), top = Math.floor((field - rows.length) / 2);
  const cell = (x, y) => field * (left + x) + top + y;
  const buildings = [], taken = new Set();
  rows.forEach((row, y) => row.forEach((letter, x) => {
    if (letter === '.' || taken.has(cell(x, y))) return;
    const thing = cast.buildings.find(({ id }) => id === letters[letter]);
    for (let i = 0; i < thing.size * thing.size; i++) {
      const [column, line] = [x + (i % thing.size), y + Math.floor(i / thing.size)];
      if ((rows[line] || [])[column] !== letter) throw new Error(`bases/${mission.base}.txt: "${letter}" in line ${y + 1}, column ${x + 1} has the wrong size`);
      taken.add(cell(column, line));
    }
    const level = fighting.includes(thing.group) ? Math.min(gunsAt(mission, thing.group === 'Walls' ? 0 : buildings.length, [x / rows[0].length, y / rows.length]), thing.levels) : thing.id === 5000 ? hq : levelsAt(thing, hq);
    buildings.push({ id: thing.id, level, position: cell(x, y), uniqueId: `b${buildings.length + 1}` });
  }));
  return { buildings, obstacles: plants(mission.id, taken) };
}

// Plants keep off the base and each other. They are always the same for a mission.
function plants(id, taken) {
  let seed = 1000 + id;
  const random = (end) => Math.floor(((seed = (seed * 16807) % 2147483647) / 2147483647) * end);
  const kinds = districts[districtOf(id)].plants, grown = [], used = new Set(taken);
  for (let tries = 0; tries < 400 && grown.length < 30; tries++) {
    const kind = kinds[random(kinds.length)], size = cast.buildings.find((row) => row.id === kind).size;
    const [x, y] = [random(field - size), random(field - size)];
    const around = Array.from({ length: (size + 4) ** 2 }, (_, i) => [x - 2 + (i % (size + 4)), y - 2 + Math.floor(i / (size + 4))]);
    if (around.some(([column, line]) => used.has(field * column + line))) continue;
    for (let i = 0; i < size * size; i++) used.add(field * (x + (i % size)) + y + Math.floor(i / size));
    grown.push({ id: kind, level: 1, position: field * x + y, uniqueId: `o${grown.length + 1}` });
  }
  return grown;
}

const tags = ['5', '2', '3'];
const speakers = ['engineer', 'sergeant', 'mira', 'warrior']; // in the order of the faces in UIDialogueView.json
function attack(mission) {
  const { id, hero } = mission, hq = requiredLevel(id), district = districtOf(id);
  const loot = round(room[hq - 1] / (hq < 5 ? 4 : 6));
  const { buildings, obstacles } = base(mission);
  const capos = hero && [{ id: hero[0], level: hero[1], altar: buildings.find((each) => each.id === letters.P).uniqueId }];
  return { ID: `${id}`, districtID: `District ${district}`, name: `mission_${id}name`, description: `mission_${id}desc`, land: districts[district].land, honey: loot, elixir: loot,
    power: 5, sapphire: hero ? 50 : 5, requireHQ: hq, engineerArt: speakers.indexOf(mission.by) + 1, rewards: [{ itemId: tags[order.indexOf(id) % 3], amount: 10, level: 1 }], capos, buildings, obstacles };
}

const texts = () => Object.fromEntries(missions.flatMap(({ id, name, about, said }) =>
  [[`mission_${id}name`, name], [`mission_${id}desc`, about], [`mission_${id}dialogue`, said]]));

module.exports = function () {
  for (const mission of missions) write(`config/missions/attack/${mission.id}.json`, attack(mission));
  districts.forEach((_, i) => {
    const file = `config/missions/defense/${i + 1}.json`;
    const { timeLimit, waves } = read(file);
    const hq = requiredLevel(districts[i].last);
    write(file, { ID: `${i + 1}`, districtID: `District ${i}`, name: 'defense_mission_name', description: 'defense_mission_desc', honey: round(room[hq - 1] * 0.3),
      elixir: round(room[hq - 1] * 0.3), power: 5, sapphire: 10, requireHQ: hq, rewards: [{ itemId: tags[i % 3], amount: 15, level: 1 }], timeLimit, waves });
  });
  write('config/districts/game.json', districts.map(({ first, last }, i) => ({ id: `District ${i}`, name: `district_title_${i + 1}`, avatarid: 21007 + i, index: i,
    attackData: Array.from({ length: last - first + 1 }, (_, k) => ({ id: first + k, ...(k ? { nodeReq: first + k - 1 } : {}), showLine: 0, lockType: '' })),
    defenseData: [{ id: i + 1 }] })));
  write('config/districts/deliveries.json', { tiers: districts.map((_, i) => ({ district: i + 1,
    prizes: [{ itemId: '5', min: 5 + 5 * i, max: 10 + 10 * i }, { itemId: '1021', min: 1, max: 2 + i }, { itemId: '2', min: 2 + 2 * i, max: 5 + 5 * i }] })) });
  write('config/districts/milestones.json', { districts: districts.map(({ first, last }, i) => ({ district: `District ${i}`,
    levels: [1, 2, 3].map((third) => ({ stars: (last - first + 1) * third, rewards: [{ type: 'gold', amount: 10 * (i + 1) * third }, { type: 'keys', amount: 5 * third, id: 5 }] })) })) });
  write('config/districts/generator.json', { districts: districts.map((_, i) => ({ count: i + 1, powerGenerate: 5 * (i + 1) })) });
};
Object.assign(module.exports, { texts, order, requiredLevel, attack });
