// What families share: their shop, benefits, gifts, bounties and wars.
const { write } = require('./files');
const { room, round } = require('./economy');

// What stands on the family's stall at the beginning of a week: the item, how many, its price for members, and for the
// family when it orders more; the benefit that brings it.
const shop = [['5', 60, 2, 1], ['2', 40, 4, 2], ['3', 40, 4, 2], ['9', 40, 4, 2], ['8', 4, 60, 20], ['17', 6, 20, 6], ['4g2gjvs6pmpw', 2, 200, 60],
  ['1012', 10, 12, 4, 'BPB1'], ['1140', 4, 30, 10, 'BPB1'], ['1022', 10, 12, 4, 'BPB1'], ['202', 6, 30, 10, 'BUB1'], ['2700', 10, 25, 8, 'BTB1'], ['2600', 6, 25, 8, 'BRB1'], ['2501', 4, 40, 15, 'BSB1']];

// What the family exchanges, each so many times a week. Its cash and credits pay, chips are what members pay.
const points = { techPoints: { cost: 20, value: 60, limit: 10 }, blackCredits: { cost: 20, value: 10, limit: 10 } };
const bundles = [['harvest', 50, 180, 15, 3, '', 'Harvest Basket'], ['harbour', 120, 480, 40, 2, 'AMA1', 'Harbour Crate'], ['treasure', 300, 1400, 120, 1, 'ALA1', 'Treasure Chest']];
// The item, credits to order it, chips to take it, hours until a member may take the next; its benefit, and those that raise its limits.
const stock = [[40001, 10, 30, 24, 'DAA1', 'DBB1', 'DCB1'], [40002, 25, 75, 48, 'DAA2', 'DBB2', 'DCB2'], [40003, 50, 140, 96, 'DAA3', 'DBB3', 'DCB3'],
  [1141, 10, 25, 12, 'DAA4'], [1151, 10, 25, 12, 'DAA5'], [1171, 15, 35, 12, 'DAA6'], [1161, 15, 35, 12, 'DAA7']];
const donation = { cost: 100, techPoints: 200, blackCredits: 20, itemId: 4, itemQty: 50, userLimit: 5 };
const dailySpin = [['5', 5], ['4', 5], ['2', 3], ['9', 4], ['1021', 1], ['3', 3], ['92', 5], ['1022', 1]];

// Branches of the tree, and the benefits in them: id, action, tier, what its levels are worth, what it needs, name, meaning.
const stalls = [['BPB1', 'Booster Stall', 'boosters'], ['BUB1', 'Honour Stall', 'VIP points'], ['BTB1', 'Power Stall', 'power packs'], ['BRB1', 'Gear Stall', 'material for the gunsmith'],
  ['BSB1', 'Sapphire Stall', 'sapphires']];
const benefits = {
  social: [
    ['ACA1', 'TROOP_HR_LIMIT', 1, [1, 1, 1], [], 'Open Tents', 'Members may ask for troops. With each level, everybody may send one more soldier.'],
    ['ADA1', 'BUILDING_HR', 1, [1, 1, 1], [], 'Helping Hands', 'Members may ask for help with their buildings. With each level, one more may help.'],
    ['AGA1', 'CAPO_HELP', 1, [1], ['ADA1'], 'Study Circle', 'Members may ask for help with their research.'],
    ['AMA1', 'FAMILY_SIZE', 1, [5, 5, 5], [], 'Bigger Table', 'More members fit in.']],
  economy: [
    ['ALA1', 'PRODUCTION', 2, [0.02, 0.03, 0.05], ['ADA1'], 'Good Neighbours', 'Everybody gets more gold and oil out of the ground.'],
    ['BTA1', 'BUILD_TIME', 2, [0.02, 0.04, 0.06], ['ADA1'], 'Shared Tools', 'Everybody builds faster.'],
    ['RTA1', 'RESEARCH_TIME', 2, [0.02, 0.04, 0.06], ['AGA1'], 'Shared Notes', 'Everybody researches faster.'],
    ['RCA1', 'RECRUIT_TIME', 2, [0.02, 0.04, 0.06], ['ACA1'], 'Drill Ground', 'Troops train faster.'],
    ['CHA1', 'CAPO_HEAL', 2, [0.02, 0.04, 0.06], ['ACA1'], 'Family Doctor', 'Heroes recover faster.'],
    ...stalls.map(([id, name, goods]) => [id, 'UNLOCK', 2, [1], ['AMA1'], name, `The family's shop sells ${goods}.`])],
  leadership: [
    ['DAA1', 'UNLOCK', 1, [1], [], 'Night Watch', 'The family stocks shields for 8 hours.'],
    ['DAA2', 'UNLOCK', 2, [1], ['DAA1'], 'Day Watch', 'The family stocks shields for 24 hours.'],
    ['DAA3', 'UNLOCK', 3, [1], ['DAA2'], 'Long Watch', 'The family stocks shields for 48 hours.'],
    ...['8', '24', '48'].flatMap((hours, i) => [
      [`DBB${i + 1}`, 'SHIELD_ORDERS', i + 1, [2, 3, 5], [`DAA${i + 1}`], ['Night Orders', 'Day Orders', 'Long Orders'][i], `The family may order more shields for ${hours} hours a week.`],
      [`DCB${i + 1}`, 'SHIELD_ROOM', i + 1, [2, 3, 5], [`DAA${i + 1}`], ['Night Shelf', 'Day Shelf', 'Long Shelf'][i], `More shields for ${hours} hours fit on the shelf.`]]),
    ['DAA4', 'UNLOCK', 2, [1], ['DAA1'], 'Golden Hours', 'The family stocks boosters for gold.'],
    ['DAA5', 'UNLOCK', 2, [1], ['DAA4'], 'Oily Hours', 'The family stocks boosters for oil.'],
    ['DAA6', 'UNLOCK', 3, [1], ['DAA5'], 'Busy Tents', 'The family stocks boosters for training.'],
    ['DAA7', 'UNLOCK', 3, [1], ['DAA5'], 'Good Beds', 'The family stocks boosters for heroes.'],
    ['EAA1', 'BOUNTY_PACK', 1, ['b2'], [], 'Builders Wanted', 'Opens the bounties for builders.'],
    ['EAA2', 'BOUNTY_PACK', 2, ['b3'], ['EAA1'], 'Collectors Wanted', 'Opens the bounties for collectors.']],
};
// What an action does for everybody; {0} is what all its benefits are worth together.
const actions = {
  TROOP_HR_LIMIT: ['Troops for friends', 'Each member may send {0} {0|more soldier|more soldiers}.'], BUILDING_HR: ['More helpers', '{0} {0|more member|more members} may help with a building.'],
  CAPO_HELP: ['Help with research', 'Members help each other with research.'], FAMILY_SIZE: ['Room for members', '{0} {0|more member|more members} fit in.'],
  UNLOCK: ['New things', ''], PRODUCTION: ['Richer ground', 'Collectors find {0}% more.'], BUILD_TIME: ['Faster building', 'Buildings take {0}% less time.'], RESEARCH_TIME: ['Faster research', 'Research takes {0}% less time.'],
  RECRUIT_TIME: ['Faster training', 'Training takes {0}% less time.'], CAPO_HEAL: ['Faster recovery', 'Heroes need {0}% less time to recover.'],
  SHIELD_ORDERS: ['More shield orders', '{0} {0|more shield|more shields} can be ordered each week.'], SHIELD_ROOM: ['More room for shields', '{0} {0|more shield|more shields} fit on the shelf.'],
  BOUNTY_PACK: ['More bounties', 'There are more bounties to choose from.'] };

// Each pack: what is counted, how much of it for an easy, a medium and a hard one, how it counts, name, words.
const bounties = {
  b1: ['Drill ground', [['BATTLE', 3, 6, 12, {}, 'Fighters', 'Fight {0} {0|battle|battles}.'], ['RECRUIT', 50, 100, 200, { filterValue: 'soldier' }, 'Drill sergeants', 'Train {0} {0|soldier|soldiers}.']]],
  b2: ['Building site', [['UPGRADE_BUILDING', 2, 4, 8, {}, 'Master builders', 'Finish {0} {0|upgrade|upgrades}.'], ['REMOVE_BUILDING', 1, 2, 4, {}, 'Gardeners', 'Remove {0} {0|obstacle|obstacles}.']]],
  b3: ['Market day', [['COLLECT_PRODUCER', 5000, 20000, 60000, { filterValue: 'cash' }, 'Gold diggers', 'Collect {0} gold.'],
    ['COLLECT_PRODUCER', 5000, 20000, 60000, { filterValue: 'elixir' }, 'Oil hands', 'Collect {0} oil.']]] };
const bountyKey = (pack, place) => `bounty_${pack}_${place + 1}`;

const gifts = (rarity) => Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level,
  [['5', 5], ['2', 3], ['3', 3], ['1021', 1], ['9', 3]].map(([itemId, quantity], i) => ({ itemId, quantity: quantity * level * rarity, weight: 10 - i }))]));

function texts() {
  const all = {};
  for (const [id, , , , , name, about] of Object.values(benefits).flat()) Object.assign(all, { [`benefit_${id}`]: name, [`benefit_${id}_desc`]: about });
  for (const [id, [name, effect]] of Object.entries(actions)) Object.assign(all, { [`benefit_action_${id}`]: name, [`benefit_effect_${id}`]: effect });
  for (const [pack, [name, tasks]] of Object.entries(bounties)) {
    all[`bounty_${pack}`] = name;
    tasks.forEach(([, , , , , title, about], i) => Object.assign(all, { [bountyKey(pack, i)]: title, [`${bountyKey(pack, i)}_desc`]: about }));
  }
  for (const [key, , , , , , name] of bundles) all[`exchange_${key}`] = name;
  return all;
}

module.exports = function () {
  write('config/families/shop.json', { items: shop.map(([itemId, quantity, chipPrice, cashPrice, benefitId = ''], i) => ({ id: i + 1, itemId, cashPrice, chipPrice,
    purchaseCooldown: 86400, purchaseQuantity: Math.ceil(quantity / 4), stockQuantity: quantity, quantity, minHQ: 1, maxHQ: 10, benefitId })) });
  write('config/families/exchange.json', { ...points,
    bundles: bundles.map(([key, cost, techPoints, blackCredits, limit, benefitId]) => ({ key, name: `exchange_${key}`, techPoints, blackCredits, cost, limit, benefitId })),
    items: stock.map(([itemId, stockPrice, buyPrice, hours, benefitId, benefitLimitKey = '', benefitStockLimitKey = ''], i) => ({ itemId, coolDown: 3600 * hours, stockPrice, buyPrice,
      limit: i < 2 ? 10 : 5, stockLimit: i < 2 ? 10 : 5, benefitId, benefitLimitKey, benefitStockLimitKey })),
    donation, dailySpin: dailySpin.map(([itemId, amount]) => ({ itemId, amount, level: 0 })) });
  write('config/families/benefits.json', {
    benefits: Object.entries(benefits).flatMap(([category, list]) => list.map(([id, actionKey, tier, values, prereq]) => {
      const isPercentage = values[0] < 1;
      return { id, name: `benefit_${id}`, description: `benefit_${id}_desc`, tier, category, prereq, isPercentage, contributionGoal: 100 * tier, effect2Name: 'benefit_progress', effect2Value: '[+1]', actionKey, value: `${values[0]}`,
        levels: values.map((value, i) => ({ level: i + 1, price: 100 * tier * (i + 1), isPercentage, value: `${value}` })) };
    })),
    benefitActions: Object.keys(actions).map((id) => ({ id, name: `benefit_action_${id}`, effect: actions[id][1] && `benefit_effect_${id}`, affectedValue: '' })),
    benefitLevels: [1, 2, 3, 4, 5].map((level) => ({ contributionSize: 1000 * level, cooldown: 3600, contributionValue: 10 * level })),
    tierUnlocks: [{ tier: 1, completionScore: 0 }, { tier: 2, completionScore: 3 }, { tier: 3, completionScore: 10 }], contributionLimit: 5 });
  write('config/families/gifts/items.json', { bronze: gifts(1), silver: gifts(2), gold: gifts(4) });
  write('config/families/gifts/levels.json', { levels: [0, 50, 150, 400, 1000].map((requiredPoints, i) => ({ level: i + 1, requiredPoints })) });
  write('config/families/gifts/types.json', {
    crates: ['bronze', 'silver', 'gold'].map((giftType, i) => ({ giftType, requiredSpecialPoints: 50 * (i + 1), rolls: i + 1, tier: i + 1, itemId: '92', amount: [20, 50, 100][i] })),
    gifts: ['bronze', 'silver', 'gold'].map((type, i) => ({ type, expireHours: 24, giftPoints: i + 1, requiredValueFrom: 100 * i, requiredValueTo: i === 2 ? 999999 : 100 * i + 99, specialGiftPoints: i + 1 })) });
  write('config/bounties/data.json', { chestGoal: 10, chest: '4g2gjvs6pmpw', packs: Object.entries(bounties).map(([pack, [, tasks]]) => ({ id: pack, title: `bounty_${pack}`, description: '', data: {
    list: tasks.map(([hook, easy, medium, hard, more], i) => ({ id: `${pack}_${i + 1}`, hook, ...more, title: bountyKey(pack, i), description: `${bountyKey(pack, i)}_desc`, easy, medium, hard })),
    settings: ['easy', 'medium', 'hard'].map((rarity, i) => ({ rarity, goldCoinReward: [2, 5, 12][i], creditReward: [5, 12, 30][i], cooldown: 1800 * (i + 1), expire: 86400, amount: [12, 6, 3][i] })) } })) });
  const loot = room.map((space, i) => ({ hqLevel: i + 1, cash: round(space / 10), energy: round(space / 10) }));
  // A family registers `teamSize` members; the server's own players complete a side to so many `fighters`.
  write('config/wars/data.json', { data: [['war_5_5', 5, 5], ['war_25_25', 5, 25], ['war_50_50', 8, 50], ['ot_5_5', 5, 5], ['ot_summer', 8, 8]].map(([key, teamSize, fighters]) =>
    ({ key, teamSize, fighters, enableReplays: 'true', donationsLimit: 5, attacksLimit: 2, inviteRoles: '0,1,2', chest: key.startsWith('ot_') ? '4g2gjvs7i4cx' : '4g2gjvs6pmpw' })), loot });
  write('config/tournaments/solo.json', { config: { players: 10, time: 86400, gracePeriod: 3600, entryTokens: 5 }, loot,
    rewards: Array.from({ length: 10 }, (_, i) => ({ place: i + 1, lootPercent: [50, 35, 25, 20, 15, 12, 10, 8, 6, 5][i], modifier: i < 3 ? 4 - i : 1, coins: Math.max(1, 5 - i) })),
    // What the first places win besides, where the entry cost tokens.
    arenaSeason: [[1, 1, ['92', 150], ['4g2gjvs7i4cx', 1]], [2, 2, ['92', 80], ['4g2gjvs6pmpw', 1]], [3, 3, ['92', 50], ['4g2gjvs6pmpw', 1]], [4, 6, ['4g2gjvs6vz21', 1]]]
      .map(([min, max, ...items]) => ({ min, max, items: items.map(([itemId, amount]) => ({ itemId, amount })) })) });
};
module.exports.texts = texts;
