// What families share: their shop, benefits, gifts, bounties and wars.
const { write } = require('./files');
const { room, round } = require('./economy');

const shop = [['5', 'keys', 10, 20], ['2', 'keys', 10, 25], ['3', 'keys', 10, 25], ['9', 'keys', 10, 30], ['1022', 'boosters', 1, 15], ['1012', 'boosters', 1, 15],
  ['1024', 'boosters', 1, 80], ['8', 'keys', 2, 120], ['40001', 'shields', 1, 150], ['4g2gjvs6pmpw', 'chest', 1, 200]];

// Id, action, tier, what the first three levels are worth, what it needs; the names stand below.
const benefits = [
  ['ACA1', 'TROOP_HR_LIMIT', 1, [1, 1, 1], [], 'Open Tents', 'Members may ask for troops.'],
  ['ADA1', 'BUILDING_HR', 1, [1, 1, 1], [], 'Helping Hands', 'Members may ask for help with their buildings.'],
  ['AGA1', 'CAPO_HELP', 1, [1], ['ADA1'], 'Study Circle', 'Members may ask for help with their research.'],
  ['AMA1', 'FAMILY_SIZE', 1, [5, 5, 5], [], 'Bigger Table', 'More members fit in.'],
  ['ALA1', 'UNLOCK', 2, [0.02, 0.03, 0.05], ['ADA1'], 'Good Neighbours', 'Everybody gets more gold and oil out of the ground.'],
  ['BTA1', 'BUILD_TIME', 2, [0.02, 0.04, 0.06], ['ADA1'], 'Shared Tools', 'Everybody builds faster.'],
  ['RTA1', 'RESEARCH_TIME', 2, [0.02, 0.04, 0.06], ['AGA1'], 'Shared Notes', 'Everybody researches faster.'],
  ['RCA1', 'RECRUIT_TIME', 2, [0.02, 0.04, 0.06], ['ACA1'], 'Drill Ground', 'Troops train faster.'],
  ['CHA1', 'CAPO_HEAL', 2, [0.02, 0.04, 0.06], ['ACA1'], 'Family Doctor', 'Heroes recover faster.'],
  ...[['BPB1', 'Booster Stall', 'boosters'], ['BUB1', 'Honour Stall', 'VIP points'], ['BTB1', 'Power Stall', 'power packs'], ['BRB1', 'Gear Stall', 'gear'],
    ['BSB1', 'Gold Stall', 'gold']].map(([id, name, goods]) => [id, 'UNLOCK', 2, [1], ['AMA1'], name, `The family's shop sells ${goods}.`]),
];
const bounties = [['BATTLE', 3, 6, 12, 'Fighters', 'Fight {0} battles.'], ['RECRUIT', 50, 100, 200, 'Drill sergeants', 'Train {0} soldiers.'],
  ['UPGRADE_BUILDING', 2, 4, 8, 'Master builders', 'Finish {0} upgrades.']];

const gifts = (rarity) => Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level,
  [['5', 5], ['2', 3], ['3', 3], ['1021', 1], ['9', 3]].map(([itemId, quantity], i) => ({ itemId, quantity: quantity * level * rarity, weight: 10 - i }))]));

function texts() {
  const all = {};
  for (const [id, , , , , name, about] of benefits) Object.assign(all, { [`benefit_${id}`]: name, [`benefit_${id}_desc`]: about });
  for (const [hook, , , , name, about] of bounties) Object.assign(all, { [`bounty_${hook}`]: name, [`bounty_${hook}_desc`]: about });
  return { ...all, bounty_b1: 'Bounties of the week', bounty_b1_desc: 'Work on them together.' };
}

module.exports = function () {
  write('config/families/shop.json', { items: shop.map(([itemId, itemType, quantity, chipPrice], i) => ({ id: i + 1, itemId, itemType, itemName: '', cashPrice: 0, chipPrice,
    purchaseCooldown: 86400, purchaseQuantity: 1, stockQuantity: 10, quantity, minHQ: 1, maxHQ: 10, benefitId: '' })) });
  write('config/families/benefits.json', {
    benefits: benefits.map(([id, actionKey, tier, values, prereq]) => ({ id, name: `benefit_${id}`, description: `benefit_${id}_desc`, tier, category: tier === 1 ? 'social' : 'economy', prereq,
      isPercentage: values[0] < 1, contributionGoal: 100 * tier, actionKey,
      levels: values.map((value, i) => ({ level: i + 1, price: 100 * tier * (i + 1), isPercentage: value < 1, value: `${value}` })) })),
    benefitActions: [...new Set(benefits.map(([, action]) => action))].map((id) => ({ id, name: '', effect: '', affectedValue: '' })),
    benefitLevels: [1, 2, 3, 4, 5].map((level) => ({ contributionSize: 10 * level, cooldown: 3600, contributionValue: level })),
    tierUnlocks: [{ tier: 1, completionScore: 0 }, { tier: 2, completionScore: 3 }], contributionLimit: 100 });
  write('config/families/gifts/items.json', { bronze: gifts(1), silver: gifts(2), gold: gifts(4) });
  write('config/families/gifts/levels.json', { levels: [0, 50, 150, 400, 1000].map((requiredPoints, i) => ({ level: i + 1, requiredPoints })) });
  write('config/families/gifts/types.json', {
    crates: ['bronze', 'silver', 'gold'].map((giftType, i) => ({ giftType, requiredSpecialPoints: 100 * (i + 1), rolls: i + 1, tier: i + 1 })),
    gifts: ['bronze', 'silver', 'gold'].map((type, i) => ({ type, expireHours: 24, giftPoints: i + 1, requiredValueFrom: 100 * i, requiredValueTo: i === 2 ? 999999 : 100 * i + 99, specialGiftPoints: i + 1 })) });
  write('config/bounties/data.json', { packs: [{ id: 'b1', title: 'bounty_b1', description: 'bounty_b1_desc', data: {
    list: bounties.map(([hook, easy, medium, hard], i) => ({ id: `b1_${i + 1}`, hook, title: `bounty_${hook}`, description: `bounty_${hook}_desc`, easy, medium, hard })),
    settings: ['common', 'rare', 'epic'].map((rarity, i) => ({ rarity, goldCoinReward: i + 1, creditReward: i + 1, cooldown: 3600, expire: 86400 })) } }] });
  const loot = room.map((space, i) => ({ hqLevel: i + 1, cash: round(space / 10), energy: round(space / 10) }));
  write('config/wars/data.json', { data: [5, 10, 25].map((size) => ({ key: `war_${size}_${size}`, teamSize: size, enableReplays: 'true', donationsLimit: 5, attacksLimit: 2, inviteRoles: '0,1,2' })), loot });
  write('config/tournaments/solo.json', { config: { players: 10, time: 86400, gracePeriod: 3600 }, loot,
    rewards: Array.from({ length: 10 }, (_, i) => ({ place: i + 1, lootPercent: [50, 35, 25, 20, 15, 12, 10, 8, 6, 5][i], modifier: i < 3 ? 4 - i : 1 })) });
};
module.exports.texts = texts;
