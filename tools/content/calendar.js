// What comes again every day, week and season.
const { write } = require('./files');
const { room, round } = require('./economy');
const { flags } = require('./items');

// What counts is a deed and what it was about. "times" counts how often it was done, "level" the level that was reached.

// Daily jobs: id, deed, filter, texts, goal for a headquarters level and a difficulty from 1 to 3.
const daily = [
  ['d_recruit', 'RECRUIT', 'soldier', 'Boot camp', 'Train {0} {0|soldier|soldiers}.', (hq, hard) => 5 * hq * hard],
  ['d_battle', 'MULTIPLAYER_BATTLE', 'win', 'Winner', 'Win {0} {0|battle|battles} against other players.', (hq, hard) => hard],
  ['d_collect', 'COLLECT_PRODUCER', 'cash', 'Treasurer', 'Collect {0} gold.', (hq, hard) => round((room[hq - 1] / 20) * hard)],
  ['d_upgrade', 'UPGRADE_BUILDING', '', 'Builder', 'Finish {0} {0|upgrade|upgrades}.', (hq, hard) => hard],
];
// What a day's points bring; the second prize is for premium players. All jobs of a day give 140.
const steps = [[20, ['200', 1], ['92', 5]], [50, ['5', 5], ['1021', 2]], [80, ['200', 1], ['92', 10]], [110, ['2', 5], ['1022', 1]], [140, ['4g2gjvs6vz21', 1], ['92', 20]]];
const hq = ['UPGRADE_BUILDING', '5000', 'level'], missions = ['CAMPAIGN_MISSION', ''];
const achievements = [
  ['a_hq3', 3, 'common', 20, 'Village', 'Reach headquarters level {0}.', hq], ['a_hq5', 5, 'common', 50, 'Town', 'Reach headquarters level {0}.', hq],
  ['a_hq8', 8, 'epic', 200, 'City', 'Reach headquarters level {0}.', hq], ['a_hq10', 10, 'legendary', 500, 'Empire', 'Reach headquarters level {0}.', hq],
  ['a_missions10', 10, 'common', 30, 'Traveller', 'Win {0} {0|mission|missions}.', missions], ['a_missions57', 57, 'legendary', 500, 'Conqueror', 'Win {0} {0|mission|missions}.', missions],
  ['a_wins50', 50, 'rare', 100, 'Rival', 'Win {0} {0|battle|battles} against other players.', ['MULTIPLAYER_BATTLE', 'win']], ['a_heroes8', 8, 'epic', 250, 'Good company', 'Find {0} {0|hero|heroes}.', ['FIND_HERO', '']],
  ['a_obstacles25', 25, 'common', 25, 'Gardener', 'Remove {0} {0|obstacle|obstacles}.', ['REMOVE_BUILDING', '']], ['a_trained1000', 1000, 'rare', 100, 'General', 'Train {0} {0|soldier|soldiers}.', ['RECRUIT', 'soldier']],
];
const challenges = [['recruit', 10, 'Fresh soldiers', 'Train {0} {0|soldier|soldiers}.', ['RECRUIT', 'soldier']], ['battle', 2, 'Two fights', 'Fight {0} {0|battle|battles}.', ['BATTLE', '']],
  ['collect', 5, 'Round trip', 'Empty {0} {0|collector|collectors}.', ['COLLECT_PRODUCER', '', 'times']]];
const counted = ([hook, filterValue, counts]) => ({ hook, filterValue, ...(counts && { counts }) });
// Below 1: a part of the room.
const gifts = [['90', 0.05], ['91', 0.05], ['5', 10], ['1021', 2], ['2', 10], ['92', 20]];

// Four weeks; each seventh day is better, and the last one brings a legendary weapon. "week" counts whole rounds.
const days = Array.from({ length: 29 }, (_, i) => {
  const week = Math.floor(i / 7) + 1;
  const [itemId, amount] = i === 28 ? ['50101', 1] : i % 7 === 6 ? [['4g2gjvs6vz21', '4g2gjvtc0zab', '4g2gjvs6pmpw', '4g2gjvs7i4cx'][week - 1], 1]
    : [['90', 500], ['5', 5], ['91', 500], ['1021', 2], ['2', 5], ['92', 10]][i % 7].map((value) => (typeof value === 'number' ? value * week : value));
  return { day: i + 1, week: 1, itemName: '', itemId, amount, level: 1 };
});
const levels = room.map((_, i) => i + 1);

function texts() {
  const all = {};
  for (const [id, , , name, about] of daily) Object.assign(all, { [`${id}_title`]: name, [`${id}_desc`]: about });
  for (const [id, , , , name, about] of achievements) Object.assign(all, { [`${id}_title`]: name, [`${id}_desc`]: about });
  for (const [id, , name, about] of challenges) Object.assign(all, { [`challenge_${id}`]: name, [`challenge_${id}_desc`]: about });
  return all;
}

module.exports = function () {
  write('config/vip_system/daily_rewards.json', { bufferDays: 1, items: days });
  write('config/achievements/daily_jobs.json', { points: { easy: 10, medium: 20, hard: 40 },
    milestones: steps.map(([points, ...items]) => ({ points, items: items.map(([id, amount], i) => ({ id, amount, isPremium: i > 0 })) })),
    rewards: daily.flatMap(([id, , , , , goal]) => levels.flatMap((hq) => ['easy', 'medium', 'hard'].map((difficulty, i) => ({ id, hqLevel: `${hq}`, difficulty, title: `${id}_title`, description: `${id}_desc`, goal: goal(hq, i + 1),
      rewards: [{ id: i === 2 ? '92' : i ? '90' : '91', amount: i === 2 ? 5 : round((room[hq - 1] / 50) * (i + 1)), isPremium: false }] })))),
    jobs: daily.map(([id, hook, filterValue]) => ({ id, hook, filterName: '', filterValue, filter2Name: '', filter2Value: '' })) });
  write('config/achievements/achievements.json', { achievements: achievements.map(([id, goal, rarity, amount, , , deed]) => ({ id, googlePlayId: '', title: `${id}_title`, description: `${id}_desc`, goal, rarity, reward: { itemId: 92, amount }, ...counted(deed) })) });
  write('config/achievements/daily_challenges.json', {
    dailyJobs: levels.flatMap((hqLevel) => challenges.map(([kind, goal, , , deed], i) => ({ id: `${hqLevel}${i}`, hqLevel, key: `${kind}_${hqLevel}`, difficulty: 'easy', goal: goal * (kind === 'recruit' ? hqLevel : 1), countDown: 0,
      filterName: '', ...counted(deed), rewards: [{ itemId: 5, amount: 2 * hqLevel }] }))),
    localization: Object.fromEntries(challenges.map(([kind]) => [kind, { title: `challenge_${kind}`, description: `challenge_${kind}_desc` }])) });
  write('config/achievements/daily_gifts.json', { dailyGifts: levels.flatMap((hqLevel) => gifts.map(([itemId, amount], i) => ({ id: `${hqLevel}${i}`, hqLevel, key: `gift_${i + 1}`, image: `gift_${i + 1}`,
    rewards: [{ itemId: Number(itemId), amount: amount < 1 ? round(amount * room[hqLevel - 1]) : amount }] }))) });
  write('config/items/power_rewards.json', { rewards: [{ id: '5' }, { id: '2' }, { id: '3' }] });
  write('config/market/blackMarket.json', { refreshPrices: [5, 10, 20] });
  write('config/social/list.json', { list: [['discord', 20], ['facebook', 10], ['youtube', 10], ['twitter', 10]].map(([type, gemReward], i) =>
    ({ id: i + 1, type, gemReward, clickUrl: `https://www.velmo.example/${type}`, enabled: true })) });
  write('config/social/creators.json', { days: 14, codes: ['MIRA', 'KASUMI', 'DOCTOR'] });
  write('config/Other/layouts.json', { layout_editor: { main: { base_slots: 3, hq_level_require: [1, 5, 8] }, fight_it_ruby_cost_none_nft: 0 } });
  write('config/Other/subtitles.json', {
    // Seconds of the first film.
    subtitles: [
      { key: 'promo_1', start: 0, end: 1 },
      { key: 'promo_2', start: 2, end: 3 },
      { key: 'promo_3', start: 4, end: 6 },
    ],
  });
  const bands = [[1, 1, 500], [2, 2, 300], [3, 3, 200], [4, 10, 100], [11, 50, 50], [51, 100, 20]];
  write('config/sessions/rewards.json', { league: ['bronze', 'silver', 'gold', 'diamond', 'masters'].flatMap((league) => [league, league, league]), division: [3, 2, 1, 3, 2, 1, 3, 2, 1, 3, 2, 1, 3, 2, 1],
    itemid: Array(15).fill('92'), amount: Array.from({ length: 15 }, (_, i) => 20 * (i + 1)) });
  // Decorations of the base, and by month the flags of the best families.
  write('config/sessions/unlock_session_buildings.json', { position_start: [1, 2, 4], position_end: [1, 3, 10], unlocked_buildings: [6006, 6007, 6008] });
  write('config/sessions/flags.json', Object.fromEntries(Array.from({ length: 12 }, (_, month) => [month + 1, flags.filter((flag) => flag.place).map((flag) => flag.id)])));
  for (const [file, factor] of [['local', 1], ['alliance', 2]])
    write(`config/sessions/${file}_rewards.json`, bands.map(([min, max, amount]) => ({ min, max, items: [{ itemId: '92', itemType: 'resources', amount: amount * factor }] })));
  const rubies = (base) => [2, 3].map((level, i) => ({ level, ruby: base * (i + 1) }));
  write('config/land_decoration/upgrade_price.json', { common: rubies(5), rare: rubies(10), epic: rubies(20), legendary: rubies(40) });
  write('config/land_decoration/unlock_price.json', { common: [0, 1000, 10000, 50000, 200000, 1000000].map((gold) => ({ gold, ruby: 0 })), legendary: [10, 50].map((ruby) => ({ gold: 0, ruby })) });
};
module.exports.texts = texts;
