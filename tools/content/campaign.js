// The campaign: 57 bases to attack, put together from eight maps, and six defences.
const { read, write } = require('./files');
const { room, round } = require('./economy');
const { allowed, levelsAt } = require('./base');
const cast = require('./cast');

// District, first and last mission; each mission follows the one before it.
const districts = [[55, 57], [1, 5], [6, 15], [16, 26], [27, 41], [42, 54]];
// From which mission on which headquarters level is asked, in the order of the campaign.
const asked = [[55, 1], [1, 2], [9, 3], [16, 4], [27, 5], [34, 6], [42, 7], [48, 8]];

// Ten by ten fields of four cells. H: headquarters (two by two fields). Small letters: what can be looted or trains troops,
// large ones: defences. A building appears as often as a player of that level may have it, from the top left on.
const letters = { T: 5300, S: 5301, M: 5302, F: 5304, A: 5308, C: 5307, G: 5309, I: 5312, W: 5317, R: 5311, X: 5315, B: 5316, N: 5318,
  g: 5200, o: 5211, c: 5201, f: 5210, r: 5112, i: 5106, v: 5104, a: 5105, l: 5500, p: 5600 };
// Walls run around the fields from x, y to x, y; the first ones are built first.
const maps = [
  { name: 'camp', about: 'A loose camp. Whoever comes from the open side meets the fewest guns.', walls: [[3, 3, 6, 6]], map: `
    . . c . . . . f . .
    . r . . T . . . c .
    . . . S g o . . . .
    f . T H H T M g . .
    . . F H H A . o S .
    . i . T C T . . . .
    . . . l . S r . c .
    . c . M A F . . . .
    . . f . T . . T f .
    . . . c . . . . . .` },
  { name: 'gate', about: 'A wall with one gate. The guns behind it know the way through.', walls: [[2, 4, 7, 8]], map: `
    . c . . f . . c . .
    . . r . . . . i . .
    . . . . T S . . . .
    . f . S . . T . c .
    . . . g M F o A . .
    . . T T H H S I . .
    . l . g H H o . r .
    . . . A C R G F . .
    . . . S T T M . f .
    . c . . . . . . . .` },
  { name: 'storehouse', about: 'Full storages in the north, an empty stomach in the south.', walls: [[2, 0, 7, 3], [3, 5, 6, 8]], map: `
    . . . g o g o . . .
    . . T S M F T A . .
    . . . o g o g . . .
    . c . T S C T . f .
    . . . . . . . . . .
    . r . . H H . . l .
    . . . T H H S . . .
    . c . A M F G . f .
    . . i . S T . r . .
    . f . . . . . . c .` },
  { name: 'corners', about: 'Four strong corners and little between them. Pick one and stay with it.', walls: [[0, 0, 2, 2], [7, 0, 9, 2], [0, 7, 2, 9], [7, 7, 9, 9], [4, 4, 5, 5]], map: `
    T S g . c . . o S T
    M F . . . . . . F M
    o . . r . i . . . g
    . . . . T S . . . .
    c . . T H H A . . f
    . . . S H H T . . .
    . l . . C M . . r .
    g . . . . . . . . o
    A T . . f . . . T A
    T S o . c . . g S T` },
  { name: 'ring', about: 'Rings within rings. The loot is in the outer one, the trouble in the inner one.', walls: [[3, 3, 6, 6], [1, 1, 8, 8]], map: `
    . . c . . . . f . .
    . T g . S S . o T .
    c . F . . . . M . f
    . . . T C A T . . .
    . S . M H H R . S .
    . S . I H H X . S .
    . . . T A F T . . .
    f . M . . . . F . c
    . T o . S S . g T .
    . r . l . i . v r .` },
  { name: 'harbour', about: 'Built along the water: long, narrow and open to the sky.', walls: [[1, 2, 8, 5]], map: `
    . . c f c f c f . .
    . . . . . . . . . .
    . . T S T S T S . .
    . g o M H H F g o .
    . T A C H H A T S .
    . . T G T M T S . .
    . r . . . . . . l .
    . . i . v . a . . .
    . . . . . . . . . .
    . . c . f . c . . .` },
  { name: 'fortress', about: 'Walls all around and no door. Bring something that jumps, flies or explodes.', walls: [[3, 3, 6, 6], [2, 2, 7, 7]], map: `
    . c . r . . i . f .
    . . . . . . . . . .
    . . T S M A S T . .
    c . S g F R g S . f
    . . M C H H N M . .
    . . A B H H X A . .
    f . S o I W o S . c
    . . T S M A S T . .
    . . . . . . . . . .
    . l . v . . a . r .` },
  { name: 'spiral', about: 'One long way leads to the middle. Everybody shoots at it.', walls: [[2, 2, 7, 7], [4, 4, 7, 7]], map: `
    . c . . f . . c . .
    . . T . S . T . . f
    . r . T M F S A . .
    . . S g . . o T . .
    c . M . H H N S . .
    . . A . H H R M . f
    . . S o C X g T . .
    . . T A I G B F . .
    . l . S . T . S . c
    . . i . v . a . r .` },
];

const names = {
  55: 'First Steps', 56: 'The Old Crane', 57: 'Beach Party', 1: 'Salt and Rope', 2: 'Fish Market', 3: 'The Night Watch', 4: 'Broken Anchor', 5: 'Harbour Master',
  6: 'Green Door', 7: 'Honey Road', 8: 'The Sleeping Mill', 9: 'Beekeeper', 10: 'Long Grass', 11: 'Stone Bridge', 12: 'Sunday Market', 13: 'Two Hills',
  14: 'The Quiet Village', 15: 'Valley Lord', 16: 'Dust', 17: 'Red Gate', 18: 'The Toll House', 19: 'Lizard Pass', 20: 'Copper Mine', 21: 'Echo Wall', 22: 'Noon',
  23: 'The Dry Well', 24: 'Scorpion Nest', 25: 'High Road', 26: 'Canyon King', 27: 'Snow Line', 28: 'The Warm Hut', 29: 'Frozen Lake', 30: 'Wolf Trail', 31: 'Ice Mill',
  32: 'Thin Air', 33: 'The Lost Pass', 34: 'White Wall', 35: 'Cloud Bridge', 36: 'Avalanche', 37: 'Bell Tower', 38: 'Blue Cave', 39: 'The Last Tree', 40: 'Storm Watch',
  41: 'Queen of the Peaks', 42: 'Black Sand', 43: 'The Silent Port', 44: 'Ember Field', 45: 'Glass Beach', 46: 'Smoke', 47: 'Iron Garden', 48: 'The Red Moon',
  49: 'Deep Forge', 50: 'Ash Road', 51: 'The Broken Crown', 52: 'Fire Gate', 53: 'Heart of the Island', 54: 'The Emperor',
};
const said = [
  ['Every empire begins with a beach.', 'They have a crane. We want a crane.', 'They are celebrating. Let us join them.'],
  ['The harbour is theirs. For about five more minutes.', 'Smell that? Fish, tar and loot.', 'The harbour master wants to see our papers. Show him the army.'],
  ['So green, so peaceful. Sorry about that.', 'Somebody has been saving for the winter.', 'The lord of the valley has never lost. He has never met us, either.'],
  ['Keep your hats on. It is hot and they are shooting.', 'The canyon repeats everything. Mind your words.', 'He calls himself a king. He has a very large chair.'],
  ['Warm socks, everybody.', 'The air is thin up here. So is their patience.', 'She has ruled these peaks since before the snow.'],
  ['Nobody comes back from the island. Nobody has brought a whale before.', 'The ground is warm. That is not a good sign.', 'This is it. Straighten your helmets.'],
];

const order = districts.flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => first + i));
const requiredLevel = (mission) => {
  const place = order.indexOf(mission);
  return asked.filter(([first]) => order.indexOf(first) <= place).pop()[1];
};

// The base of a mission. The later it comes among those of its headquarters level, the higher are its levels.
function base(mission, map) {
  const hq = requiredLevel(mission);
  const peers = order.filter((each) => requiredLevel(each) === hq);
  const strength = Math.max(1, hq - 1 + (peers.indexOf(mission) + 1) / peers.length);
  const things = [], counts = {};
  map.map.trim().split('\n').forEach((row, y) => row.trim().split(' ').forEach((letter, x) => {
    const thing = cast.buildings.find((each) => each.id === (letter === 'H' ? 5000 : letters[letter]));
    if (!thing) return;
    counts[letter] = (counts[letter] || 0) + 1;
    if (counts[letter] <= (letter === 'H' ? 1 : allowed(thing)[hq - 1])) things.push({ thing, x, y, fields: letter === 'H' ? 2 : 1 });
  }));
  // Small bases stand close together: rows and columns without a building are left out.
  const used = (axis) => new Set(things.flatMap((each) => Array.from({ length: each.fields }, (_, i) => each[axis] + i)));
  const [columns, lines] = [used('x'), used('y')];
  const column = (x) => [...columns].filter((each) => each < x).length, line = (y) => [...lines].filter((each) => each < y).length;
  // The camera arrives over the middle of the map.
  const left = 23 - 2 * columns.size, top = 23 - 2 * lines.size;

  const taken = new Set(), buildings = [];
  const cell = (x, y) => 46 * (left + x) + top + y;
  const place = (id, level, x, y, size) => {
    buildings.push({ id, level, position: cell(x, y), uniqueId: `b${buildings.length + 1}` });
    for (let i = 0; i < size * size; i++) taken.add(cell(x + (i % size), y + Math.floor(i / size)));
  };
  for (const { thing, x, y, fields } of things) {
    const edge = fields === 2 ? 2 : thing.size === 4 ? 0 : 1;
    place(thing.id, fields === 2 ? hq : levelsAt(thing, strength), 4 * column(x) + edge, 4 * line(y) + edge, thing.size);
  }
  const wall = cast.buildings.find((each) => each.id === 5310);
  let free = allowed(wall)[hq - 1];
  for (const [x0, y0, x1, y1] of map.walls) {
    const [west, north, east, south] = [column(x0), line(y0), column(x1 + 1), line(y1 + 1)].map((field) => Math.min(4 * field, 39)); // the land ends there
    const ring = [];
    for (let x = west; x <= east; x++) ring.push([x, north], [x, south]);
    for (let y = north + 1; y < south; y++) ring.push([west, y], [east, y]);
    const open = ring.filter(([x, y]) => !taken.has(cell(x, y)));
    if (open.length > free) continue; // half a wall helps nobody
    free -= open.length;
    for (const [x, y] of open) place(5310, levelsAt(wall, strength), x, y, 1);
  }
  return buildings;
}

const tags = ['5', '2', '3'];
function attack(mission) {
  const hq = requiredLevel(mission), place = order.indexOf(mission);
  const loot = round(room[hq - 1] * 0.3);
  const district = districts.findIndex(([first, last]) => mission >= first && mission <= last);
  return { ID: `${mission}`, districtID: `District ${district}`, name: `mission_${mission}name`, description: `mission_${mission}desc`, honey: loot, elixir: loot,
    power: 5, sapphire: 5, requireHQ: hq, rewards: [{ itemId: tags[place % 3], amount: 10, level: 1 }], buildings: base(mission, mapOf(mission)), obstacles: [] };
}
const mapOf = (mission) => maps[order.indexOf(mission) < 3 ? 0 : order.indexOf(mission) % maps.length];

function texts() {
  const all = {};
  districts.forEach(([first, last], i) => {
    for (let mission = first; mission <= last; mission++) {
      all[`mission_${mission}name`] = names[mission];
      all[`mission_${mission}desc`] = mapOf(mission).about;
      all[`mission_${mission}dialogue`] = said[i][mission === last ? 2 : (mission - first) % 2];
    }
  });
  return all;
}

module.exports = function () {
  for (const mission of order) write(`config/missions/attack/${mission}.json`, attack(mission));
  districts.forEach((_, i) => {
    const file = `config/missions/defense/${i + 1}.json`;
    const { timeLimit, waves } = read(file);
    const hq = requiredLevel(districts[i][1]);
    write(file, { ID: `${i + 1}`, districtID: `District ${i}`, name: 'defense_mission_name', description: 'defense_mission_desc', honey: round(room[hq - 1] * 0.3),
      elixir: round(room[hq - 1] * 0.3), power: 5, sapphire: 10, requireHQ: hq, rewards: [{ itemId: tags[i % 3], amount: 15, level: 1 }], timeLimit, waves });
  });
  write('config/districts/game.json', districts.map(([first, last], i) => ({ id: `District ${i}`, name: `district_title_${i + 1}`, avatarid: 21007 + i, index: i,
    attackData: Array.from({ length: last - first + 1 }, (_, k) => ({ id: first + k, ...(k ? { nodeReq: first + k - 1 } : {}), showLine: 0, lockType: '' })),
    defenseData: [{ id: i + 1 }] })));
  write('config/districts/deliveries.json', { tiers: districts.map((_, i) => ({ district: i + 1,
    prizes: [{ itemId: '5', min: 5 + 5 * i, max: 10 + 10 * i }, { itemId: '1021', min: 1, max: 2 + i }, { itemId: '2', min: 2 + 2 * i, max: 5 + 5 * i }] })) });
  write('config/districts/milestones.json', { districts: districts.map(([first, last], i) => ({ district: `District ${i}`,
    levels: [1, 2, 3].map((third) => ({ stars: (last - first + 1) * third, rewards: [{ type: 'gold', amount: 10 * (i + 1) * third }, { type: 'keys', amount: 5 * third, id: 5 }] })) })) });
  write('config/districts/generator.json', { districts: districts.map((_, i) => ({ count: i + 1, powerGenerate: 5 * (i + 1) })) });
};
Object.assign(module.exports, { texts, order, requiredLevel });
