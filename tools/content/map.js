// The map of the campaign: where its islands lie, how the way winds over them, and what stands beside it.
const { read, write } = require('./files');

// Places are measured from the island's middle: x to the right, z away from the player. The way leads through the given
// points; missions stand on it at equal distances, and the defence a little off it. `sights` have their places, `plants`
// grow wherever there is room.
const islands = [
  { at: [0, 0], half: [12, 9], way: [[-8, -3], [-1, 2], [7, 0]], defence: [1, 7],
    sights: [['palm-bay_3', -2, -5], ['boulder_1', -11, 1], ['cottage_1', 3.5, 5.4], ['rally-point_1', -7.5, 3.4], ['villager', 1.5, -3]],
    plants: ['palm_1', 14, 'bush_1', 6] },
  { at: [31, 8], half: [14, 10], way: [[-11, -2], [-5, -6], [1, -1], [7, 3], [11, -3]], defence: [3, 7],
    sights: [['lighthouse_3', 14, 5], ['dock_1', 4, -9.5], ['cottage_2', -9, 5], ['water-tower_1', -4, 5.5], ['cash-storage_2', -0.5, 7.6], ['workshop_1', 6.5, -4]],
    plants: ['palm_1', 8, 'oak_1', 5, 'bush_1', 8] },
  { at: [71, 16], half: [20, 15], way: [[-17, -5], [-8, -10], [2, -7], [11, -10], [16, -2], [6, 1], [-5, 0], [-12, 4], [-5, 8], [6, 8]], defence: [14, 7],
    sights: [['windmill_3', -17, 2], ['flower-farm_3', -3, -3.4], ['windmill_1', 10, 4.4], ['bakery_1', -13, -13], ['cottage_3', 17, 4.6], ['clock-house_1', 0.5, 4.2], ['oak_1', 6, -3], ['fountain_1', -10, -5]],
    plants: ['oak_1', 26, 'bush_1', 16, 'grove_1', 3] },
  { at: [74, 54], half: [21, 15], way: [[12, -11], [2, -11], [-8, -10], [-16, -4], [-9, 1], [1, -2], [11, -3], [17, 2], [9, 5], [0, 6], [-8, 8]], defence: [-15, 5],
    sights: [['cash-collector_3', 5, -6.8], ['water-tower_1', -12, -7], ['turret_4', -4, -6], ['mortar_3', 5, 1.4], ['cottage_1', 16, -7], ['infantry-factory_2', -3.6, 2.6]],
    plants: ['cactus_1', 26, 'boulder_1', 12] },
  { at: [24, 58], half: [23, 18], way: [[19, -9], [9, -12], [-2, -10], [-13, -12], [-19, -5], [-9, -3], [2, -4], [13, -3], [19, 3], [9, 5], [-2, 4], [-13, 5], [-17, 10], [-6, 11], [5, 11]], defence: [13, 10],
    sights: [['observatory_3', -8, 1], ['cottage_2', 4, -8], ['ice-tower_3', 14, 1], ['sniper-tower_4', -15, -8], ['clock-house_1', 3.4, 0.4], ['cottage_3', -19, 2]],
    plants: ['pine_1', 46, 'boulder_1', 8] },
  { at: [34, 103], half: [21, 17], way: [[-2, -14], [8, -12], [17, -8], [9, -4], [-2, -7], [-13, -8], [-18, -1], [-8, 0], [3, 0], [14, 2], [16, 8]], defence: [-12, 5],
    sights: [['infernal-tower_3', 2.6, -3.7], ['flame-tower_4', -8, -4], ['missile-battery_3', 9, 0.4], ['generator_4', -15, 3], ['rocket-tower_4', 12, -11], ['headquarters_8', 10, 11]],
    plants: ['deadwood_1', 24, 'boulder_1', 14] },
];

// Ships between the islands, small islands that float, and where balloons rise: place, then the ship's level and course.
const ships = [[17, -11, 1, 70], [48, -8, 2, 100], [55, 36, 3, 200], [48, 52, 3, 20], [98, 36, 4, 160], [-4, 34, 4, 130], [60, 82, 5, 60], [2, 86, 5, 240], [66, 104, 6, 10]];
const islets = [[10, 22, 30], [41, 29, 200], [103, 58, 110], [74, 88, 310]];
const balloons = [[18, 20], [50, 34], [49, 70], [0, 92], [96, 2]];

// A smooth line through the points, as many small steps.
function curve(points) {
  const at = (i) => points[Math.max(0, Math.min(points.length - 1, i))];
  const line = [];
  for (let i = 0; i < points.length - 1; i++)
    for (let step = 0; step < 20; step++) {
      const t = step / 20, [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
      line.push([0, 1].map((k) => 0.5 * (2 * b[k] + (c[k] - a[k]) * t + (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * t * t + (3 * b[k] - a[k] - 3 * c[k] + d[k]) * t ** 3)));
    }
  return [...line, points[points.length - 1]];
}
const distance = (a, b) => Math.hypot(a[0] - b[0], a[1] - b[1]);
// The points of the line that part it into equal lengths, and the pieces between them.
function divide(line, count) {
  const lengths = [0];
  for (let i = 1; i < line.length; i++) lengths.push(lengths[i - 1] + distance(line[i - 1], line[i]));
  const places = Array.from({ length: count }, (_, i) => lengths.findIndex((length) => length >= (lengths[lengths.length - 1] * i) / (count - 1) - 1e-6));
  return { stops: places.map((place) => line[place]), pieces: places.slice(1).map((place, i) => line.slice(places[i], place + 1).filter((_, k, all) => k % 4 === 0 || k === all.length - 1)) };
}

const unit = 0.026; // of the missions' canvas, in the world
let seed = 7;
const random = () => ((seed = (seed * 16807) % 2147483647) - 1) / 2147483646;
const rounded = (values) => values.map((value) => Math.round(value * 100) / 100);

// Plants keep off the way, the sights and each other.
function grow(island, line) {
  const taken = [...line.map((point) => [point, 2.3]), [island.defence, 3], ...island.sights.map(([, x, z]) => [[x, z], 2.6])];
  const grown = [];
  for (let kind = 0; kind < island.plants.length; kind += 2)
    for (let i = 0, tries = 0; i < island.plants[kind + 1] && tries < 2000; tries++) {
      const turn = 2 * Math.PI * random(), far = Math.sqrt(random()) * 0.95;
      const place = [Math.cos(turn) * far * island.half[0], Math.sin(turn) * far * island.half[1]];
      if (taken.some(([other, room]) => distance(place, other) < room)) continue;
      taken.push([place, 1.5]);
      grown.push({ model: island.plants[kind], place, turn: Math.round(random() * 360), scale: 1 + 0.5 * random() });
      i++;
    }
  return grown;
}

module.exports = function () {
  const campaign = read('config/districts/game.json');
  const land = [], missions = [], paths = [], areas = [], centres = [], veils = [], clouds = [];
  let last, number = 0;
  islands.forEach((island, i) => {
    const to = ([x, z], y = 0) => rounded([island.at[0] + x, y, island.at[1] + z]);
    const line = curve(island.way);
    const { stops, pieces } = divide(line, campaign[i].attackData.length);
    const node = (name, place, isDefence) => {
      const [x, , z] = to(place);
      missions.push({ template: 'World/MissionNode', name, offset: [x, z].map((value) => Math.round(value / unit)), ShouldBeDefense: isDefence });
      return name;
    };
    const path = (from, end, points) => paths.push({ name: `Path${paths.length + 1}`, parts: [
      { type: 'LineRenderer', points, inWorld: false, startWidth: 0.7, endWidth: 0.7 },
      { type: 'MissionNodeLink', pathRenderer: 'self', startNode: from, endNode: end }] });

    land.push({ name: `Island${i}`, position: to([0, 0]), model: `district_${i + 1}` });
    for (const [model, x, z] of island.sights) land.push({ name: 'Sight', position: to([x, z]), rotation: [0, 20, 0], scale: 1.1, model });
    for (const { model, place, turn, scale } of grow(island, line)) land.push({ name: 'Plant', position: to(place), rotation: [0, turn, 0], scale: rounded([scale])[0], model });

    stops.forEach((stop, k) => {
      const name = node(`Mission${++number}`, stop, false);
      if (k) path(last.name, name, pieces[k - 1].map((point) => to(point, 0.12)));
      else if (last) path(last.name, name, [last.place, to(stop, 0.12)]);
      last = { name, place: to(stop, 0.12) };
      if (k === Math.floor(stops.length / 2)) island.guard = last;
    });
    path(island.guard.name, node(`Defence${i + 1}`, island.defence, true), [island.guard.place, to(island.defence, 0.12)]);

    const size = [2.4 * island.half[0], 2.6 * island.half[1]];
    areas.push({ name: `${i + 1}`, layer: 'DistrictAreas', position: to([0, 0]), parts: [{ type: 'BoxCollider', size: [size[0], 0.2, size[1]] }] });
    centres.push({ name: `Centre${i}`, position: to([0, 0]) });
    veils.push({ template: 'World/DistrictVeil', name: `Veil${i}`, position: to([0, 0], 4), size: rounded([36 * island.half[0], 36 * island.half[1]]), words: `district_title_${i + 1}` });
    clouds.push({ template: 'World/DistrictClouds', name: `Clouds${i}`, position: to([0, 0], 10), shapeSize: [size[0], 2, size[1]] });
  });

  for (const [x, z, level, turn] of ships)
    land.push({ name: 'Ship', position: [x, -1.2, z], rotation: [0, turn, 0], scale: 1.2, model: `ship_${level}`, parts: [{ type: 'ShipFloater' }] });
  land.push({ name: 'Islets', parts: [{ type: 'WorldMapFeatures', floatingIslands: islets.map((_, i) => ({ strengthY: 0.15, speedY: 0.8, delayTime: 0.9 * i, objects: [`Islet${i + 1}`] })) }],
    children: islets.map(([x, z, turn], i) => ({ name: `Islet${i + 1}`, position: [x, -0.8, z], rotation: [0, turn, 0], scale: 0.9, model: `islet_${1 + (i % 2)}` })) });
  land.push({ name: 'Balloons', parts: [{ type: 'WorldMapFountainFeature', floatingObjParent: 'Flying', spawnPoints: 'Fields' }], children: [
    { name: 'Fields', children: balloons.map(([x, z], i) => ({ name: `Field${i + 1}`, position: [x, -2, z] })) },
    { name: 'Flying', children: balloons.map((_, i) => ({ name: `Balloon${i + 1}`, active: false, parts: [{ type: 'MapObjectFloater', Fountain: 'Balloons' }], children: [
      { name: 'Balloon', position: [[0, 0, 0], [9, -6, 4], [-8, -11, 6], [5, -17, -7], [-6, -24, -5]][i], model: `balloon_${1 + (i % 3)}` }] })) }] });

  const names = (list) => list.map(({ name }) => name);
  write('World/CampaignLand.json', { about: 'The islands of the campaign. Written by tools/content/make from map.js.', children: land });
  write('World/Campaign.json', {
    about: 'The missions of the campaign on its islands. Written by tools/content/make from map.js.',
    children: [
      { name: 'Paths', children: paths },
      { name: 'Nodes', canvas: 'World', rotation: [90, 0, 0], scale: unit, size: [10, 10],
        parts: [{ type: 'MissionNodesHelper', nodesParent: 'Nodes', nodeLinksParent: 'Paths', nodes: names(missions), MissionNodeLinks: names(paths) }],
        stack: [...missions, { template: 'World/MissionMarker' }] },
      { name: 'Areas', children: areas },
      { name: 'Centres', children: centres },
      { name: 'Veils', parts: [{ type: 'Animator', controller: 'district-veils' }], children: veils },
      { name: 'Clouds', parts: [{ type: 'DistrictCloudCtrl', AllClouds: names(clouds) }], children: clouds },
    ],
  });
};
