// What grows with the player: VIP levels, leagues, jobs, family rights.
const { read, write } = require('./files');
const { room, round } = require('./economy');
const { allowed } = require('./base');
const cast = require('./cast');
const { flags } = require('./items');

// ---- VIP

// What still grows above level 10, in percent a level. Battle perks don't: nobody buys a victory.
const growing = { cash_prod: 2, elixir_prod: 2, build_speed: 1, capo_recover: 2, capo_research: 1, soldier_training: 2, soldier_research: 1,
  artillery_training: 2, artillery_research: 1, black_market_discount: 1 };

// Battles add both rows of a level, so what works with premium only stands in its row alone.
function vip() {
  const old = read('config/vip_system/vip_system.json');
  const points = [0, 100, 200, 400];
  while (points.length < 16) points.push(round(points[points.length - 1] * 1.6));
  const row = (list, i, factor) => {
    const more = Object.entries(growing).filter(([perk]) => perk in list[10]).map(([perk, percent]) => [perk, Number((list[10][perk] + ((i - 10) * percent * factor) / 100).toFixed(3))]);
    return { ...list[Math.min(i, 10)], ...(i > 10 ? Object.fromEntries(more) : {}), points: points[i], free_finish: 60 * i };
  };
  return {
    streak_bonus: old.streak_bonus,
    levels: points.map((_, i) => ({ ...row(old.levels, i, 1), builders: i < 4 ? 2 : i < 9 ? 3 : 4,
      black_market_item_level: Math.floor(i / 3), black_market_refresh_timer: 600 * i })),
    premium: points.map((_, i) => ({ ...row(old.premium, i, 1.5), builders: 1,
      black_market_item_level: Math.floor(i / 3), black_market_refresh_timer: 900 * i })),
  };
}

// ---- Leagues

// Name, divisions, width of a division. Prizes are for rising, so the first league has none; all others also bring a
// frame for the player's picture.
const leagues = [['rookie', 1, 200], ['wildcard', 1, 200], ['bronze', 3, 200], ['silver', 3, 200], ['gold', 3, 200], ['diamond', 3, 250], ['masters', 3, 400]];

function divisions() {
  const items = [];
  let min = 0;
  leagues.forEach(([league, count, width], index) => {
    for (let division = count; division >= 1; division--) {
      const last = index === leagues.length - 1 && division === 1;
      items.push({ league, key: count === 1 ? league : `${league}_${division}`, name: `league_${index}_name`, min, max: last ? 99999 : min + width - 1,
        items: index === 0 ? [] : [{ id: '92', amount: 10 + 10 * items.length }, { id: '5', amount: 5 * (items.length + 1) },
          ...(division === count ? [{ id: `${31000 + index}`, amount: 1 }] : []),
          ...flags.filter((flag) => flag.league === league && division === 2).map((flag) => ({ id: flag.id, amount: 1 }))] });
      min += width;
    }
  });
  return items;
}

// ---- Main jobs: ten for each headquarters level. A job counts deeds from the moment it is given.

const job = (hook, value, filterValue = '', filterName = '', more = {}) => ({ hook, value, filterName, filterValue: `${filterValue}`, filter2Name: '', filter2Value: '', ...more });
const build = (id) => job('BUILD_BUILDING', 1, id, 'id');
const upgrade = (id) => job('UPGRADE_BUILDING', 1, id, 'id');
const missions = [57, 3, 11, 19, 30, 38, 45, 52]; // the mission of each level

// What may be built more often than a level before; what is there for the first time comes first.
function isNew(level) {
  if (level === 1) return [5300, 5211, 5106];
  const first = (row) => allowed(row)[level - 2] === 0;
  const more = cast.buildings.filter((row) => row.group !== 'Walls' && allowed(row)[level - 1] > allowed(row)[level - 2]);
  return [...more.filter(first), ...more.filter((row) => !first(row)).reverse()].map((row) => row.id).slice(0, 3);
}

function mainJobs() {
  const list = [], rewards = [], requirements = [];
  for (let level = 1; level <= 10; level++) {
    const mission = missions[level - 1];
    const jobs = [
      ...isNew(level).map(build),
      job('RECRUIT', 10 + 5 * level, 'soldier'),
      level === 1 ? build(5500) : job('RESEARCH', 1, 'soldier'),
      level === 1 ? job('CAMPAIGN_MISSION', 1, '', '', { filter2Name: 'attackid', filter2Value: '56' }) : upgrade(5200),
      mission ? job('CAMPAIGN_MISSION', 1, '', '', { filter2Name: 'attackid', filter2Value: `${mission}` }) : job('MULTIPLAYER_BATTLE', 3, 'win'),
      job('COLLECT_PRODUCER', round(room[level - 1] / 5), 'cash'),
      level === 1 ? build(6001) : upgrade(5201),
      job('REMOVE_BUILDING', 1),
    ];
    jobs.forEach(({ value, ...rest }, i) => {
      // Players keep it: it says what is asked, not where it stands.
      const id = [rest.hook, rest.filterValue || rest.filter2Value, level].filter(Boolean).join('_').toLowerCase();
      const title = ['job', rest.hook, rest.filterValue].filter(Boolean).join('_');
      list.push({ id, title, description: `${title}_desc`, ...rest });
      const items = ['90', '91'].map((item) => ({ id: item, amount: round(room[level - 1] / 10), isPremium: false }));
      if (i % 3 === 2) items.push({ id: '5', amount: 10, isPremium: false });
      if (i % 3 === 1) items.push({ id: '92', amount: 10, isPremium: false });
      rewards.push({ id: `${id}#${value}`, items });
      requirements.push({ id, hq: level });
    });
  }
  return { list, rewards, requirements };
}

// ---- Families

const rights = ['favorite_privilege', 'upgrade_privilege', 'promote_to_adviser', 'promote_to_commander', 'demote_to_commander', 'promote_to_officer',
  'demote_to_officer', 'promote_to_soldier', 'demote_to_soldier', 'demote_to_member', 'edit_settings', 'kick_member', 'overtake', 'invitations',
  'select_shop_items', 'send_message_to_members', 'benefit_view', 'benefit_edit', 'mark_for_revenge', 'exchange_default', 'exchange_shield_stock', 'priority'];
// The lowest role that has it: 0 boss, 1 adviser, 2 commander, 3 officer, 4 soldier, 5 member.
const lowest = { promote_to_adviser: 0, promote_to_commander: 1, demote_to_commander: 0, promote_to_officer: 2, demote_to_officer: 1, promote_to_soldier: 3,
  demote_to_soldier: 2, demote_to_member: 3, edit_settings: 1, kick_member: 2, overtake: 5, invitations: 3, select_shop_items: 2,
  send_message_to_members: 2, benefit_view: 5, benefit_edit: 2, mark_for_revenge: 5, exchange_default: 5, exchange_shield_stock: 3, priority: 5,
  favorite_privilege: 2, upgrade_privilege: 1 };
const limits = { kick_member: 10, invitations: 20, send_message_to_members: 3 };
const roles = Array.from({ length: 6 }, (_, role) => ({ role, priority: role,
  settings: rights.map((settingId) => ({ settingId, enabled: role <= lowest[settingId], limitPer24Hours: limits[settingId] || 0,
    ...(settingId === 'overtake' ? { godfatherLeavePrice: 500, inactiveGodfatherPrice: 500, godfatherLeaveTimeout: 86400, inactiveGodfatherTimeout: 1209600 } : {}) })) }));

// Privileges grow by what members give: more members, more helpers for each wish, less time. Those that shorten something
// are named like the benefits that do the same.
const privilege = (id, value) => ({ id, name: `perk_${id}_name`, description: `perk_${id}_desc`,
  levels: Array.from({ length: 11 }, (_, level) => ({ level, [value]: level, perkPoints: level * (level + 1) * 20, upgradeTimeInSeconds: level * 3600 })) });
const perks = [privilege('FAMILY_ROOM', 'capacity'), privilege('FAMILY_HELPERS', 'limit'),
  privilege('BUILD_TIME', 'timeToReduceInPercents'), privilege('CAPO_HEAL', 'timeToReduceInPercents')];

module.exports = function () {
  write('config/vip_system/vip_system.json', vip());
  write('config/leagues/leagues.json', { items: divisions() });
  write('config/leagues/matchmaking.json', { matchmakingCost: room.map((space) => round(space / 100)), tlEnabled: false,
    prizeCase: '4g2gjvs6vz21', dailyPrizes: 5 });
  write('config/leagues/milestones.json', { tiers: Array.from({ length: 10 }, (_, i) => ({ tier: i + 1, stars: 10 * (i + 1), battleKeys: 1 + (i >> 1), leagueCashReward: i % 3 === 2 })) });
  write('config/achievements/jobs.json', { mainJobs: mainJobs(), sideJobs: { list: [], rewards: [], requirements: [] }, rebates: [] });
  write('config/achievements/game.json', {});
  write('config/families/game.json', { roles, perks,
    familyCash: [{ buildingHelp: 1, troopHelp: 2, artilleryHelp: 2, capoHelp: 2, gifts: 1, pvpBattles: 2, familyEvent: 5, familyWarBattles: 5, familyWarPayouts: 50 }],
    familyChips: [{ contributions: 2, openGift: 1, troopDonation: 1, pvpBattles: 1, familyEvents: 5, familyWarBattles: 5, familyWarPayouts: 50 }] });
};
module.exports.mainJobs = mainJobs;
