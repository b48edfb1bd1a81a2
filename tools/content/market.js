// The market: colours to wear, and consumables.
const { write } = require('./files');
const { buildings, units, heroes, dressed } = require('./cast');

// What a consumable of levels 1, 2 and 3 does: a percentage, or seconds of a shield. `lasts` and `again` are seconds; who
// speeds something up can do so again when it ends.
const hour = 3600;
const consumables = [
  { kind: 1, name: 'Gold Shower', effect: 'storage', values: [10, 25, 50], again: 4 * hour },
  { kind: 2, name: 'Drill Whistle', effect: 'training', values: [100], again: 8 * hour },
  { kind: 3, name: 'Dome in a Can', effect: 'shield', values: [2 * hour, 6 * hour, 12 * hour], again: 24 * hour },
  { kind: 4, name: 'Oil Spring', effect: 'storage', values: [10, 25, 50], again: 4 * hour },
  { kind: 5, name: 'Golden Hammer', effect: 'building', values: [100], again: 24 * hour },
  { kind: 6, name: 'Gold Fever', effect: 'production', values: [50, 100, 200], lasts: 4 * hour },
  { kind: 7, name: 'Deep Drill', effect: 'production', values: [50, 100, 200], lasts: 4 * hour },
  { kind: 8, name: 'Training Capsule', effect: 'recruits', values: [50, 100, 200], lasts: 2 * hour },
];
const rarities = ['COMMON', 'RARE', 'EPIC', 'LEGENDARY'];
const prices = [40, 100, 250, 600]; // battle rubies

// What can be worn: colour, theme, rarity.
const looks = [['CANDY', 'NONE', 0], ['MALLARD', 'NONE', 1], ['BRONZE', 'ARMORED', 1], ['INFERNO', 'PIRATE', 2], ['SUPER_HERO', 'NONE', 3]];
const nameOf = (id) => [...buildings, ...units, ...heroes].find((one) => one.id === id).name;
const fee = { ruby: 5, sapphire: 1 };

module.exports = function () {
  const configs = consumables.flatMap(({ kind, name, effect, values, lasts = 0, again = lasts }) => values.map((value, i) => ({
    id: kind * 1000 + i + 1, item_type: kind, name, item_level: i + 1, min_hq_level: 1 + 2 * i, max_hq_level: 10, rarity: rarities[i].toLowerCase(),
    ruby_initial_price: prices[i], value, effect, use_cooldown: again, effect_duration: effect === 'shield' ? value : lasts })));
  write('config/ruby_market/consumable.json', configs);
  const kinds = configs.map((one) => ({ id: `c${one.id}`, name: one.name, category: 'CONSUMABLE', type: one.item_type * 1000, numberId: one.id, level: one.item_level,
    rarity: rarities[one.item_level - 1], craftPrice: one.ruby_initial_price, fee }));
  const skins = [...dressed.map((id) => [id, nameOf(id)]), [9696, 'Citizens']].flatMap(([id, name]) => looks.map(([color, theme, rarity]) => (
    { id: `s${id}-${color.toLowerCase()}`, name, category: 'SKIN', type: id, numberId: id, level: 1, rarity: rarities[rarity], color, theme, craftPrice: prices[rarity], fee })));
  write('config/ruby_market/collections.json', { collections: [...kinds, ...skins] });
};
