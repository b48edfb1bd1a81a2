// What lies in the inventory and what the shop sells.
const { write } = require('./files');
const { room, round } = require('./economy');
const rarities = ['common', 'rare', 'epic', 'legendary'];

// Keys and tokens. `text` is the key of the description, where the game asks for one of its own.
const tokens = [
  { id: '1', name: 'Battle Key', icon: 'key', about: 'Opens a case after a battle.' },
  { id: '2', name: 'Hero Tag', icon: 'visored-helm', text: 'item_capoTagDesc', about: 'Heroes need tags to reach the next level.' },
  { id: '3', name: 'Machinery Blueprint', icon: 'cannon', text: 'item_artilleryTagDesc', about: 'Vehicles and aircraft need blueprints to get better.' },
  { id: '4', name: 'Family Chip', icon: 'meeple-group', text: 'item_familyChipDesc', about: 'The coin of the family shop.' },
  { id: '5', name: 'Soldier Tag', icon: 'star-medal', text: 'item_soldierTagDesc', about: 'Soldiers need tags to reach the next level.' },
  { id: '8', name: 'Rare Hero Tag', icon: 'crowned-skull', rarity: 'rare', text: 'item_capoTagRareDesc', about: 'For the last levels of a hero.' },
  { id: '9', name: 'Scrap Iron', icon: 'anvil', text: 'item_weaponMaterialDesc', about: 'The gunsmith makes gear better with it.' },
  { id: '10', name: 'Rare Soldier Tag', icon: 'medal-skull', rarity: 'rare', text: 'item_soldierTagRareDesc', about: 'For the last levels of a soldier.' },
  { id: '11', name: 'Rare Blueprint', icon: 'armor-blueprint', rarity: 'rare', text: 'item_artilleryTagRareDesc', about: 'For the last levels of a machine.' },
  { id: '14', name: 'Golden Ticket', icon: 'ticket', rarity: 'legendary', text: 'item_goldenTicketDesc', about: 'Good for something special.' },
  { id: '17', name: 'Revenge Coin', icon: 'coinflip', about: 'Pays for an attack on somebody who attacked your family.' },
  { id: '18', name: 'Fine Steel', icon: 'anvil', rarity: 'rare' },
  { id: '19', name: 'Violet Crystal Steel', icon: 'anvil', rarity: 'epic' },
  { id: '20', name: 'Star Metal', icon: 'anvil', rarity: 'legendary' },
  { id: '25', name: 'Tournament Coin', icon: 'crown-coin', rarity: 'rare', text: 'item_tournamentCoinDesc', about: 'Won in tournaments.' },
  { id: '90', name: 'Gold', icon: 'models/coin' },
  { id: '91', name: 'Oil', icon: 'models/oil-drum' },
  { id: '92', name: 'Sapphires', icon: 'models/sapphire', rarity: 'epic', text: 'item_goldDesc', about: 'Save time and buy rare goods.' },
  { id: '93', name: 'Power', icon: 'models/power', about: 'Shows how strong your base is.' },
  { id: '98', name: 'Family Cash', icon: 'banknote', about: 'Pays for what the whole family uses.' },
  { id: '101', name: 'Bronze Gunsmith Coin', icon: 'coins', text: 'item_gunsmithTokenDescription_common' },
  { id: '102', name: 'Silver Gunsmith Coin', icon: 'coins', rarity: 'rare', text: 'item_gunsmithTokenDescription_rare' },
  { id: '103', name: 'Gold Gunsmith Coin', icon: 'coins', rarity: 'epic', text: 'item_gunsmithTokenDescription_epic' },
  { id: '104', name: 'Star Gunsmith Coin', icon: 'coins', rarity: 'legendary', text: 'item_gunsmithTokenDescription_legendary' },
  { id: '110', name: 'Holiday Ball', icon: 'pine-tree', rarity: 'rare', text: 'item_christmas_balls_desc', about: 'Decorate the holiday tree with it.' },
  { id: '111', name: 'Arcade Ticket', icon: 'ticket', rarity: 'rare', text: 'lucky_arcade_ticket_desc', about: 'One throw in the lucky arcade.' },
  { id: '112', name: 'Painted Egg', icon: 'easter-egg', rarity: 'rare', text: 'item_easter_eggs_desc', about: 'Somebody hid it well.' },
  { id: '120', name: 'Little Lantern', icon: 'pumpkin-lantern', rarity: 'rare', about: 'Keeps the dark away for one night.' },
  { id: '121', name: 'Piece of Cake', icon: 'cake-slice', rarity: 'rare', about: 'From the anniversary cake.' },
];

// More gold, more oil, faster heroes and faster training: for an hour, eight hours or a day.
const boosts = (length) => [0, 1, 2, 3].map((group) => `${1140 + 10 * group + length}`);
// Boosters and tags.
const supplies = ['5', '2', '3', '1001', '1011', '1021', '1022', '1012', '8', '10', '11', '1013', '1023', ...boosts(0), ...boosts(1)];
const chests = [
  { id: '4g2gjvs6vz21', name: 'Field Case', price: 50, holds: 3, chances: [0.8, 0.2, 0, 0], about: 'What a soldier needs, more or less.' },
  { id: '4g2gjvtc0zab', name: 'Supply Case', price: 80, holds: 4, chances: [0.75, 0.25, 0, 0], only: supplies, about: 'Boosters and tags for busy days.' },
  { id: '4g2gjvs6pmpw', name: 'Silver Case', price: 150, holds: 4, rarity: 'rare', chances: [0.45, 0.4, 0.15, 0], sure: ['rare', 1], about: 'Better things in a better box.' },
  { id: '4g2gjvs7i4cx', name: 'Golden Case', price: 400, holds: 5, rarity: 'epic', chances: [0.2, 0.4, 0.3, 0.1], sure: ['epic', 1], about: 'It is heavy. That is a good sign.' },
  { id: '4g2gjvtbzqyi', name: 'Lucky Case', price: 200, holds: 4, rarity: 'legendary', chances: [0.35, 0.4, 0.2, 0.05], hidden: true, about: 'Comes out of the wheel, if the wheel likes you.' },
  { id: 'b4t2rchkazc0hgj', name: 'Recruit Case', price: 0, holds: 2, chances: [1, 0, 0, 0], hidden: true, only: ['5', '1021'], about: 'Welcome aboard.' },
];

const shields = [
  { id: 40001, hours: 8, price: 60 },
  { id: 40002, hours: 24, price: 150 },
  { id: 40003, hours: 48, price: 270 },
  { id: 40004, hours: 72, price: 380 },
];
const avatars = ['Mira', 'Doctor', 'Axe King', 'Kasumi', 'Spectre', 'Gorilla King', 'Landing Beach', 'Old Harbour', 'Green Valley', 'Red Canyon',
  'White Peaks', 'Black Island'].map((name, i) => ({ id: `${21001 + i}`, name, group: i < 6 ? 'free' : 'district' }))
  .concat({ id: '21023', name: 'Anniversary', group: 'special' });
const frames = [['Plain', 'Yours after your first promotion.'], ['Bronze', 'Yours in the Bronze League.'], ['Silver', 'Yours in the Silver League.'],
  ['Gold', 'Yours in the Gold League.'], ['Emerald', 'Yours in the Diamond League.'], ['Violet', 'Yours in the Masters League.']]
  .map(([name, about], i) => ({ id: `${31001 + i}`, name, about }))
  .concat({ id: '31010', name: 'Champion' }, { id: '31011', name: 'Master' });
// The first three are free. Special ones are prizes of the leagues that they name, or of a season's best families.
const flags = [
  { id: '70076', name: 'Blue Wave', picture: 'wave-crest' }, { id: '70077', name: 'Anchor', picture: 'anchor' }, { id: '70078', name: 'Sun', picture: 'sun' },
  { id: '70079', name: 'Crossed Swords', picture: 'crossed-swords', price: 20000, resource: 'honey' },
  { id: '70080', name: 'Old Castle', picture: 'castle', price: 60000, resource: 'honey' },
  { id: '70081', name: 'Wild Rose', picture: 'rose', price: 100, resource: 'rubies' },
  { id: '70082', name: 'Sea Dragon', picture: 'sea-dragon', price: 250, resource: 'rubies' },
  { id: '70083', name: 'Laurels', picture: 'laurels', league: 'gold' },
  { id: '70084', name: 'Lion', picture: 'lion', league: 'masters' },
  { id: '70085', name: 'Crown of the Season', picture: 'laurel-crown', place: 1 },
  { id: '70086', name: 'Silver Wings', picture: 'feathered-wing', place: 2 },
  { id: '70087', name: 'Bronze Shield', picture: 'checked-shield', place: 3 },
];

const price = { type: 'cash_packs', resourcesRange: [100, 1000, 10000, 100000, 1000000, 10000000], sapphireRange: [1, 5, 25, 125, 600, 3000] };

function itemList() {
  const items = [];
  const add = (item) => items.push(item);
  for (const token of tokens) add({ id: token.id, type: 'keys', rarity: token.rarity || 'common' });
  [60, 300, 900, 3600, 10800, 28800].forEach((seconds, i) =>
    ['Research', 'Building', 'General'].forEach((group, g) =>
      add({ id: `${1000 + 10 * g + i}`, type: 'boosters', rarity: rarities[Math.min(3, i >> 1)], group, seconds, amount: 1,
        price: Math.floor(1 + seconds / 120) })));
  [3600, 28800, 86400].forEach((seconds, i) =>
    ['Cash', 'Energy', 'Hero', 'Army'].forEach((group, g) =>
      add({ id: `${1140 + 10 * g + i}`, type: 'time_boosters', rarity: rarities[i], group, seconds, amount: 1, multiplier: 2,
        price: Math.floor(1 + seconds / 240) })));
  for (const [type, first, picture] of [['cash_packs', 2000, 'gold_pack_'], ['elixir_packs', 2200, 'oil_pack_']]) {
    for (let level = 1; level <= 10; level++)
      [10, 50, 100].forEach((percent, i) =>
        add({ id: `${first + 10 * level + i}`, type, rarity: rarities[i], amount: percent, percent, hqLevel: level,
          pack_name: picture + Math.min(8, Math.ceil(level / 2) + i), isBestSeller: i === 1 || undefined }));
    [1000, 10000, 100000].forEach((amount, i) =>
      add({ id: `${first === 2000 ? 2400 + i : 2410 + i}`, type, rarity: rarities[i], amount, price: price.sapphireRange[i + 1], hqLevel: [2, 4, 7][i],
        pack_name: picture + (2 * i + 1) }));
  }
  [10, 50, 100, 250, 500, 1000].forEach((amount, i) => add({ id: `${2500 + i}`, type: 'gold_packs', rarity: rarities[Math.min(3, i >> 1)], amount, price: amount }));
  [10, 50, 100, 200, 300, 500, 1000].forEach((vipPoints, i) =>
    add({ id: `${200 + i}`, type: 'vip_items', rarity: rarities[Math.min(3, i >> 1)], vipPoints, price: vipPoints }));
  [9, 18, 19, 20].forEach((gearItemId, i) => add({ id: `${2600 + i}`, type: 'gear_packs', rarity: rarities[i], gearItemId, amount: 10, price: 20 * 2 ** i }));
  [10, 50, 200].forEach((amount, i) => add({ id: `${2700 + i}`, type: 'power_packs', rarity: rarities[i], amount }));
  shields.forEach((shield, i) =>
    add({ id: `${shield.id}`, type: 'shields', rarity: rarities[i], amount: i + 1, seconds: shield.hours * 3600, cooldown: shield.hours * 3600 * 5, price: shield.price,
      pack_name: `${shield.id}`, isBestSeller: i === 1 || undefined, enabled: i > 0 ? undefined : false }));
  add({ id: '80001', type: 'engineer', rarity: 'epic', amount: 1, price: 250, pack_name: '80001' });
  for (const { id, name, group } of avatars) add({ id, type: 'avatars', rarity: group === 'free' ? 'common' : 'rare', category: group, name });
  for (const { id, name } of frames) add({ id, type: 'avatar_frames', rarity: 'common', category: 'normal', name });
  for (const { id, name, price, resource, league, place } of flags)
    add({ id, type: 'flags', rarity: league || place ? 'epic' : 'common', category: (league || place) && 'special', name, price, resource, desc: league && { type: `league_${league}`, level: 2 } });
  return items;
}

// What falls out of a case: about as much gear as other things.
const { pieces } = require('./gear');
const drops = ['5', '2', '3', '9', '1001', '1011', '1021', '1022', '1012', '18', '8', '10', '11', '1013', '1023', '1024', '19', '1025', '20', ...boosts(2),
  ...pieces.filter((piece) => !piece.prize).map((piece) => `${piece.id}`)];
const chestRecord = (chest) => ({
  id: chest.id, totalItems: chest.holds, title: `chest_${chest.id}_name`, description: `chest_${chest.id}_description`,
  rarity: [{ range: { start: 1, end: 10 }, rarityChances: Object.fromEntries(rarities.map((rarity, i) => [rarity, Math.round(100 * chest.chances[i])])) }],
  items: chest.only || drops, currency: 2, price: chest.price, guaranteed: chest.sure && { [chest.sure[0]]: chest.sure[1] },
});

// One row for each VIP level; the paid wheel is kinder.
const wheel = (luck) => ({
  items: Array.from({ length: 16 }, (_, level) => {
    const best = Number((luck * (0.01 + 0.002 * level)).toFixed(3));
    const chests = [['4g2gjvtbzqyi', 2 * best], ['4g2gjvs7i4cx', best], ['4g2gjvs6pmpw', 0.2]].map(([chestId, chance]) => ({ chestId, chance: Number(chance.toFixed(3)) }));
    const rest = 1 - chests.reduce((sum, { chance }) => sum + chance, 0);
    return { key_android: `wheel_${level}`, key_ios: `wheel_${level}`, chests: [{ chestId: '4g2gjvs6vz21', chance: Number(rest.toFixed(3)) }, ...chests] };
  }),
});

const sapphirePacks = [100, 550, 1200, 2500, 6500, 14000];

module.exports = function () {
  write('config/items/list.json', { items: itemList() });
  write('config/items/resources_price.json', { prices: [price, { ...price, type: 'elixir_packs' }] });
  write('config/items/purchase_rewards.json', {
    rewards: room.map((space, i) => ({ hqLevel: i + 1, maxPurchase: 5, gold: round(space / 5), oil: round(space / 5) })) });
  write('config/chests/data.json', { chests: chests.map(chestRecord) });
  write('config/chests/wheel/free_vip.json', wheel(1));
  write('config/chests/wheel/paid_vip.json', wheel(4));
  for (const shield of shields)
    write(`config/shields/${shield.id}.json`, { id: shield.id, name: `item_${shield.id}name`, time: shield.hours * 3600, cooldown: shield.hours * 3600 * 5, rubies: shield.price, type: 'shield' });
  write('config/shop/packs.json', {
    sapphirePacks: sapphirePacks.map((sapphires, i) => ({ packageId: `sapphires_${i + 1}`, slotIndex: i, sapphires, images: { icon: `sapphires_pack_${i + 1}` }, isBestSeller: i === 2 })),
    goldPacks: sapphirePacks.map((gold, i) => ({ packageId: `sapphires_${i + 1}`, gold, slotIndex: i, iap: { google: `sapphires_${i + 1}`, apple: `sapphires_${i + 1}` } })),
    offerPacks: [] });
  write('config/shop/hq_level_up.json', { items: [50, 100, 150, 250, 400, 600, 900, 1300, 1800].map((gems, i) => ({ level: i + 2, gems })) });
  write('config/shop/recharge_deals.json', {
    data: [1, 2, 3].map((level) => ({ level, bonus_reward: 2, title: `recharge_${level}`,
      cards: [1, 2, 3].map((card) => ({ card,
        items: [['5', 20], ['1021', 5], ['2', 10]].map(([id, amount], i) => ({ id, amount: amount * level, gems: 100 * level * card * (i + 1) })),
        bonus: [{ id: '92', amount: 20 * level * card }] })) })) });
};
Object.assign(module.exports, { tokens, chests, shields, avatars, frames, flags });
