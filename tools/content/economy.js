// What things cost, how long they take and what is produced: everything follows from these rows,
// one number for each headquarters level from 1 to 10.
const room = [3000, 7500, 20000, 50000, 120000, 300000, 750000, 1800000, 4500000, 10000000]; // of one resource, in all storages
const time = [10, 30, 90, 240, 600, 3600, 18000, 50000, 100800, 144000]; // seconds
const storage = [3000, 7500, 10000, 25000, 40000, 100000, 250000, 450000, 1125000, 2500000]; // one storage of that level
const production = [1000, 1600, 2600, 4100, 6600, 10000, 17000, 27000, 43000, 69000]; // an hour, one collector of that level
const training = [6, 3, 2]; // seconds for each place that a unit takes, with one, two and three factories
const recovery = (level) => 230 + 10 * level; // seconds, a hero who fell

const round = (value) => Math.round(Number(value.toPrecision(2)));

// A row at any place between 1 and 10; between two columns it grows by equal factors.
function at(row, place) {
  const low = Math.min(Math.floor(place), 10);
  const from = row[low - 1];
  return low === 10 ? from : from * (row[low] / from) ** (place - low);
}

// Where level `level` of a thing with `levels` levels stands that begins at headquarters level `from`.
const place = (from, levels, level) => (levels === 1 ? from : from + ((level - 1) * (10 - from)) / (levels - 1));
const dearer = (where) => 1 + 0.2 * Math.max(0, where - 5); // later on there is more to win, and more to choose from
const cost = (percent, where) => round((percent / 100) * at(room, where) * dearer(where));
const duration = (percent, where) => (percent ? Math.max(1, round((percent / 100) * at(time, where))) : 0);

module.exports = { room, time, storage, production, training, recovery, round, at, place, cost, duration };
