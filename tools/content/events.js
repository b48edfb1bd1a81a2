// Live events: what they count, what they give, when they run.
const { write } = require('./files');
const { round } = require('./economy');

const sapphires = '92', ticket = '111';
// What the levels of a track give; the second prize is for holders of its pass.
const free = [['5', 10], ['1021', 2], ['2', 5], ['9', 10], ['4g2gjvs6vz21', 1], ['1022', 2], ['3', 10], ['1012', 3], ['92', 30], ['4g2gjvs6pmpw', 1]];
const premium = [['92', 20], ['2', 10], ['1022', 2], ['8', 5], ['4g2gjvtc0zab', 1], ['92', 40], ['1023', 2], ['10', 10], ['4g2gjvs6pmpw', 1], ['4g2gjvs7i4cx', 1]];
const item = ([itemId, amount], isPremium = false) => ({ itemId, amount, isPremium });
const track = (first, growth, withPass) => free.map((prize, i) => ({ level: i + 1, requirement: round(first * growth ** i),
  items: withPass ? [item(prize), item(premium[i], true)] : [item(prize)] }));
// For the best of a list, by place.
const prizes = [[1, 1, 300, 10], [2, 2, 200, 8], [3, 3, 150, 6], [4, 10, 80, 4], [11, 50, 40, 2], [51, 100, 20, 1]].map(([min, max, stones, boosters]) =>
  ({ min, max, items: [item([sapphires, stones]), item(['1022', boosters])] }));

// Races count a deed and what it was about. Seconds, where time is saved.
const races = [
  ['steal_cash_event', 2000, 2, 'models/coins', 'Yellow', 'Gold Raid', 'Take gold from other bases. Each level has a prize, and so have the best raiders.', ['STEAL', 'cash']],
  ['steal_energy_event', 2000, 2, 'models/oil-drum', 'Green', 'Oil Raid', 'Take oil from other bases. Each level has a prize, and so have the best raiders.', ['STEAL', 'elixir']],
  ['power_event', 20, 1.6, 'models/power', 'Red', 'Growing Strong', 'Build and research: all the power that you gain counts.', ['GAIN_POWER', '']],
  ['speed_up_event', 1800, 1.6, 'models/hourglass', 'Blue', 'No Time to Lose', 'Every minute that your speed-ups save counts.', ['SPEED_UP', '']],
  ['building_speed_up_event', 1800, 1.6, 'models/hammer', 'Yellow', 'Quick Bricks', 'Minutes saved on buildings count.', ['SPEED_UP', 'building']],
  ['research_speed_up_event', 1800, 1.6, 'models/laboratory', 'Purpel', 'Bright Ideas', 'Minutes saved in the laboratory count.', ['SPEED_UP', 'research']],
  ['spend_gems_event', 20, 1.5, 'models/sapphire', 'Blue', 'Sparkling Days', 'Sapphires that you spend come back as prizes.', ['SPEND_SAPPHIRES', '']],
];
// Holidays: battles bring tokens, and each token one, two, three or five points.
const holidays = [
  ['xmas_tree_event', '110', '12-10', 21, 'models/pine', 'ChristmasGreen', 'The Holiday Tree', 'Win battles, find balls and hang them on the tree.'],
  ['easter_event', '112', '04-01', 14, 'easter-egg', 'LightYellow', 'Egg Hunt', 'Win battles and find painted eggs. Some hold more than others.'],
  ['anniversary', '121', '09-01', 14, 'models/gift', 'Holliday', 'Anniversary', 'The islands celebrate. Win battles and bring cake.'],
  ['halloween_holo', '120', '10-20', 14, 'models/pumpkin', 'EventOrange', 'Lantern Night', 'Win battles, find little lanterns and light them.'],
];
const others = {
  gem_dice_roll_event: ['DiceRollEventData', 'perspective-dice-six-faces-random', 'EventPurple', 'Lucky Arcade', 'Roll the dice and take what you land on. One place opens a game of cards.', 3],
  defense_event: ['DefenseEventData', 'models/turret_3', 'EventRed', 'Hold the Line', 'Wave after wave comes ashore. How long does your base stand?', 3],
  zombie_defense_event: ['DefenseEventData', 'shambling-zombie', 'EventOrange', 'Night of the Critters', 'They come in the dark, and they come in crowds. Hold out until the morning.', 3],
  gem_roll_event: ['GemRollEventData', 'models/sapphires', 'EventPurple', 'Sapphire Fever', 'The first roll of each day is free. Half of all prizes are sapphires.', 2],
  halloween_roll_event: ['GemRollEventData', 'models/pumpkin', 'EventOrange', 'Midnight Market', 'Masks, pumpkins and odd bargains. The first roll of each night is free.', 2],
  xmas_roll_event: ['GemRollEventData', 'models/gift', 'ChristmasGreen', 'Winter Workshop', 'Every day a first present for free, and all of them out of a golden case.', 2],
  new_player_event: ['RiseEventData', 'models/headquarters_1', 'EventYellow', 'First Steps', 'Grow in your first two weeks, and take a prize for each step.', 1],
  together_we_rise: ['RiseEventData', 'models/headquarters_3', 'EventYellow', 'Together We Rise', 'All islands grow at once. Each step has its prize, and the strongest share more.', 2],
};

// What families do together: in a showdown each day counts something else, and lists of tasks wait for all members.
const families = {
  alliance_event: ['ShowdownEventData', 'crossed-swords', 'EventRed', 'Family Showdown', 'Each day something else brings your family points. The best families share the prizes.', 2],
  alliance_challenge_event: ['AllianceChallengeEventData', 'models/hideout_2', 'EventGreen', 'All Hands on Deck', 'Three tasks a day for the whole family. They bring credits and ideas, and so do the chests on the way.', 2],
  xmas_challenge_event: ['AllianceChallengeEventData', 'models/gift', 'ChristmasGreen', 'The Lost Presents', 'Each day a task, each task a clue. The clues show where the presents went.', 2],
};
const leagues = 7;
// One number for the lowest league, three for each of the others; the two lowest only count full victories.
const victories = [3, ...Array.from({ length: leagues - 1 }, (_, i) => [1, 2, 3].map((stars) => stars * (i + 2))).flat()];
// What it is, for one player and for a family.
const tasks = [['win_battles', 'MULTIPLAYER_BATTLE', '', 2, 15, 'Raiders', 'Win battles against other players'], ['steal_gold', 'STEAL', 'cash', 2000, 40000, 'Heavy Pockets', 'Take gold from other bases'],
  ['train_units', 'RECRUIT', 'soldier', 20, 300, 'Fresh Boots', 'Train soldiers'], ['daily_jobs', 'DAILY_JOB', '', 2, 15, 'Busy Hands', 'Finish jobs of the day'],
  ['used_speed_ups', 'SPEED_UP', '', 3600, 36000, 'In a Hurry', 'Save minutes with speed-ups'], ['steal_oil', 'STEAL', 'elixir', 2000, 40000, 'Black Gold', 'Take oil from other bases'],
  ['upgrade_buildings', 'UPGRADE_BUILDING', '', 1, 10, 'Bigger and Better', 'Upgrade buildings'], ['win_missions', 'BATTLE', 'mission', 1, 12, 'Far Shores', 'Win missions']];
const task = ([key, hook, filterValue, own, shared], more) => ({ key, name: `task_${key}_name`, description: `task_${key}_description`, hook, filterValue, requirement: more.currency ? shared : own, ...more });
// All clues are needed, so none asks for upgrades: some players have nothing left to upgrade.
const clueRows = tasks.filter(([key]) => key !== 'upgrade_buildings'), moreClues = clueRows.filter(([key]) => key !== 'used_speed_ups');
const clueTasks = [...clueRows.map((row) => task(row, {})), ...['again', 'once_more'].flatMap((more) => moreClues.map((row) => task(row, { key: `${row[0]}_${more}` })))].slice(0, 14);
const currencies = ['BLACK_CREDITS', 'TECH_POINTS'];

const gemPrices = [0, 20, 50, 100, 200];
const rollNames = { halloween_roll_event: 'HalloweenRollEvent', xmas_roll_event: 'XmasRollEvent' };

const board = (times) => ({ rewards: [['5', 10], ['1021', 3], ['FREE_SPINS', 2], ['2', 5], ['92', 20], ['BONUS_GAME', 1], ['1022', 1], ['9', 10], ['DOUBLE_PRIZE', 1], ['4g2gjvs6vz21', 1]]
  .map(([itemId, amount], i) => ({ slot: i + 1, itemId, amount: /_/.test(itemId) ? amount : amount * times, gemValue: 0, discount: 0 })) });

// Waves for as long as anybody can hold out.
const shores = [115, 1060, 2001, 1101, 141];
const waves = (attackers, crowd) => Array.from({ length: 20 }, (_, i) => ({ id: `${i + 1}`, delay: 20,
  units: [0, 1].slice(0, 1 + (i % 2)).map((k) => ({ position: shores[(i + k) % 5], level: 1 + (i >> 1), amount: crowd * (4 + i), id: attackers[(i + 2 * k) % attackers.length] })) }));
const defense = (missionId) => ({ missionId, rewards: prizes, prizes, coins: { refillTime: 14400, refillLimit: 3, prices: [[1, 20], [3, 50], [5, 75]].map(([amount, price]) => ({ amount, price })) },
  waveRewards: [[3, '5', 20], [6, '1022', 2], [9, '2', 15], [12, '92', 50], [16, '4g2gjvs6pmpw', 1], [20, '4g2gjvs7i4cx', 1]].map(([wave, itemId, amount]) => ({ wave, itemId, amount, gemValue: 0 })) });
// Half of the prizes are sapphires, up to the best. With `itemId` all come out of that case.
const gemRolls = (more) => ({ minHq: 2, maxRolls: gemPrices.length, rollReset: 86400, items: gemPrices.map((price, i) => ({ roll: i + 1, price, best: [50, 100, 200, 400, 800][i] })), ...more });
const rollPrizes = [['1022', 2], ['4g2gjvs6vz21', 1]].map(([itemId, amount]) => ({ itemId, amount }));

const rules = {
  ...Object.fromEntries(races.map(([id, first, growth, , , , , [hook, filterValue]]) => [id, { hook, filterValue, levels: track(first, growth), prizes }])),
  ...Object.fromEntries(holidays.map(([id, token]) => [id, { premiumPrice: 500, token, found: { MULTIPLAYER_BATTLE: 3, CAMPAIGN_MISSION: 2 }, levels: track(5, 1.25, true), prizes,
    chances: [[1, 0.5], [2, 0.25], [3, 0.15], [5, 0.1]].map(([modifier, chance]) => ({ modifier, chance, audioFx: modifier })) }])),
  gem_dice_roll_event: { minHq: 3, duration: 7, price: 30, ticketsNeeded: 1, doublePrice: 150, cardsNeeded: 3, visualIndex: 'default', rollLimit: 50, limitActive: true,
    token: ticket, found: { MULTIPLAYER_BATTLE: 1 }, basic: board(1), gold: board(6),
    cards: [['92', 100], ['4g2gjvs7i4cx', 1], ['50101', 1]].flatMap(([itemId, amount], i) => [0, 1, 2].map((k) => ({ itemId, amount, picked: -1, notify: i === 2 && k === 2 }))) },
  gem_roll_event: gemRolls({ others: rollPrizes }),
  halloween_roll_event: gemRolls({ others: rollPrizes }),
  xmas_roll_event: gemRolls({ itemId: '4g2gjvs7i4cx' }),
  defense_event: defense(7),
  zombie_defense_event: defense(8),
  alliance_event: { battle: { bonus: [1, 4, 7], points: victories }, bounty: { bonus: [2, 5], points: [5, 10, 20] }, dailyQuest: { bonus: [3, 6], points: [3, 6, 12] }, rewards: prizes, prizes, neighbourBest: 150 },
  alliance_challenge_event: { duration: 7, bonuses: [5, 10, 15, 20].map((count, i) => ({ tasks: count, amount: 50 * (i + 1), currency: currencies[i % 2] })),
    tasks: Array.from({ length: 7 }, (_, day) => [0, 1, 2].map((k) => task(tasks[(3 * day + k) % tasks.length], { amount: 20, currency: currencies[(day + k) % 2] }))) },
  xmas_challenge_event: { duration: 16, tasks: clueTasks.map((row, day) => [{ ...row, itemId: [5, 1022, 2, 9, 92, 1021, 8][day % 7], amount: [10, 2, 5, 10, 15, 3, 5][day % 7] }]),
    images: [[['92', 50], ['5', 30]], [['92', 150], ['4g2gjvtc0zab', 1]], [['4g2gjvs7i4cx', 1], ['1023', 2]]].map((gifts, i) => ({ key: `clue_${i + 1}`, clues: [5, 10, 14][i], rewards: gifts.map(([itemId, amount]) => ({ itemId, amount })) })) },
  new_player_event: { hook: 'GAIN_POWER', premiumPassPrice: 500, product: 'new_player_premium', levels: track(50, 1.45, true), prizes },
  together_we_rise: { hook: 'GAIN_POWER', premiumPassPrice: 500, product: 'rise_premium', levels: track(100, 1.5, true), prizes },
};
rules.anniversary.levels[0].items[0] = item(['21023', 1]); // its picture, for all who celebrate

const definition = (type, id, icon, themeType, requiredCoreLevel, sortingPriority, more) =>
  ({ type, id, requiredCoreLevel, sortingPriority, themeType, showInfoButtons: true, largeGraphic: icon.replace('models/', 'stage/'), smallGraphic: icon, ...more });

function texts() {
  const all = {};
  const add = (id, name, about) => Object.assign(all, { [`${id}_name`]: name, [`${id}_description`]: about });
  for (const [id, , , , , name, about] of races) add(id, name, about);
  for (const [id, , , , , , name, about] of holidays) add(id, name, about);
  for (const [id, [, , , name, about]] of Object.entries({ ...others, ...families })) add(id, name, about);
  for (const [key, , , , , name, about] of tasks) add(`task_${key}`, name, about);
  return all;
}

module.exports = function () {
  for (const [id, rule] of Object.entries(rules)) write(`config/events/types/${id}.json`, rule);
  for (const [id, attackers, crowd] of [[7, ['9000', '9010', '9002', '9004', '9012', '7005'], 1], [8, ['9010', '9006', '9010', '9011'], 2]])
    write(`config/missions/defense/${id}.json`, { ID: `${id}`, districtID: 'District 0', name: 'defense_mission_name', description: 'defense_mission_desc', honey: 0, elixir: 0, power: 0, sapphire: 0,
      requireHQ: 3, rewards: [], timeLimit: 3600, waves: waves(attackers, crowd) });
  // Days since a Monday: what has "every" comes round after so many; what has a date, once a year; "player" counts from the first day of each.
  write('config/events/calendar.json', { graceHours: 24, items: [
    ...races.map(([key], i) => ({ key, group: 'gather', every: 4 * races.length, from: 4 * i, days: 4 })),
    ...holidays.map(([key, , date, days]) => ({ key, group: 'holiday', date, days })),
    { key: 'gem_dice_roll_event', group: 'roll', every: 7, from: 0, days: 7 },
    { key: 'defense_event', group: 'defense', every: 14, from: 4, days: 3 },
    { key: 'zombie_defense_event', group: 'defense', date: '10-27', days: 7 },
    { key: 'gem_roll_event', group: 'gems', every: 14, from: 11, days: 3 },
    { key: 'halloween_roll_event', group: 'gems', date: '10-20', days: 14 },
    { key: 'xmas_roll_event', group: 'gems', date: '12-18', days: 14 },
    { key: 'alliance_event', group: 'showdown', every: 14, from: 0, days: 7 },
    { key: 'alliance_challenge_event', group: 'family', every: 14, from: 7, days: 7 },
    { key: 'xmas_challenge_event', group: 'clues', date: '12-08', days: 16 },
    { key: 'new_player_event', group: 'rise', player: true, from: 0, days: 14 },
    { key: 'together_we_rise', group: 'rise', every: 84, from: 28, days: 14 },
    // Wars follow each other without a pause; tournaments have their days. Their phases are minutes.
    { key: 'war_5_5', group: 'war', phases: { registration: 20, preparation: 5, battle: 25, results: 10 } },
    { key: 'war_25_25', group: 'war', phases: { registration: 60, preparation: 20, battle: 90, results: 10 } },
    { key: 'war_50_50', group: 'war', phases: { registration: 120, preparation: 40, battle: 180, results: 20 } },
    { key: 'ot_5_5', group: 'war', every: 14, from: 4, phases: { registration: 1440, preparation: 720, battle: 1440, results: 720 } },
    { key: 'ot_summer', group: 'war', date: '07-15', season: 'summer', phases: { registration: 2880, preparation: 1440, battle: 2880, results: 1440 } } ] });
  write('data/Events.json', { type: 'EventDatabase', _events: [
    ...Object.entries(others).map(([id, [type, icon, theme, , , hq]], i) => definition(type, id, icon, theme, hq, 30 - i, rollNames[id] && { EventAPI: rollNames[id] })),
    ...Object.entries(families).map(([id, [type, icon, theme, , , hq]]) => definition(type, id, icon, theme, hq, 25,
      type === 'ShowdownEventData' ? { rules: [['battle', 'crossed-swords'], ['bounty', 'scroll-unfurled'], ['dailyQuest', 'sun']].map(([rule, picture]) => ({ id: rule, icon: picture })) } : {})),
    ...holidays.map(([id, tokenId, , , icon, theme]) => definition('HolidayEventData', id, icon, theme, 2, 40, { tokenId })),
    ...races.map(([id, , , icon, theme]) => definition('GatheringEventData', id, icon, `Gather${theme}`, 2, 20,
      { gatherIcon: icon, unknownHeroEvent: /^steal|speed_up/.test(id), PopupTheme: `Event${theme.replace('Purpel', 'Purple')}`, ProgressBarTheme: `Event${theme.replace('Purpel', 'Purple')}` })) ] });
};
Object.assign(module.exports, { texts });
