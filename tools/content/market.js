// The market: colours to wear, decorations, and consumables.
const { write } = require('./files');
const { buildings, decorations, landDecorations, units, heroes, dressed } = require('./cast');
const arabic = require('./arabic.json');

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
const headquarters = [1, 6, 7]; // who may use a consumable of each level; the market itself opens at 5

// What can be worn: colour, theme, rarity.
const looks = [['CANDY', 'NONE', 0], ['MALLARD', 'NONE', 1], ['BRONZE', 'ARMORED', 1], ['INFERNO', 'PIRATE', 2], ['SUPER_HERO', 'NONE', 3]];
const nameOf = (id) => [...buildings, ...units, ...heroes].find((one) => one.id === id).name;
const fee = { ruby: 5, sapphire: 1 };

// What came to the market when. Weeks lie between the looks.
const start = Date.UTC(2026, 0, 5);
const weeks = (number) => new Date(start + number * 7 * 24 * hour * 1000).toISOString();

// A kind is found by its name in each language.
const kind = (id, category, nameKey, name, rarity, more) => ({ id, name: nameKey, words: `${name} ${arabic[name] || ''}`.trim(), category, rarity: rarities[rarity], craftPrice: prices[rarity], fee, ...more });

module.exports = function () {
  const configs = consumables.flatMap(({ kind, name, effect, values, lasts = 0, again = lasts }) => values.map((value, i) => ({
    id: kind * 1000 + i + 1, item_type: kind, name, item_level: i + 1, min_hq_level: headquarters[i], max_hq_level: 10, rarity: rarities[i].toLowerCase(),
    ruby_initial_price: prices[i], value, effect, use_cooldown: again, effect_duration: effect === 'shield' ? value : lasts })));
  write('config/ruby_market/consumable.json', configs);
  const boosts = configs.map((one) => kind(`c${one.id}`, 'CONSUMABLE', `consumable_${one.item_type}_name`, one.name, one.item_level - 1, { type: one.item_type * 1000, numberId: one.id, level: one.item_level, createdAt: weeks(0) }));
  const skins = dressed.concat(9696).flatMap((id) => looks.map(([color, theme, rarity], i) => (
    kind(`s${id}-${color.toLowerCase()}`, 'SKIN', id === 9696 ? 'citizens_name' : `${buildings.some((one) => one.id === id) ? 'building' : 'unit'}_${id}name`,
      id === 9696 ? 'Citizens' : nameOf(id), rarity, { type: id, numberId: id, level: 1, color, theme, createdAt: weeks(4 * i) }))));
  const sold = [...landDecorations, ...decorations.filter((one) => one.rarity)];
  const decor = sold.map(({ id, name, rarity }) => kind(`d${id}`, 'DECORATION', `decoration${id}_name`, name, rarities.indexOf(rarity.toUpperCase()), { type: id, numberId: id, level: 1, createdAt: weeks(20) }));
  write('config/ruby_market/collections.json', { collections: [...boosts, ...skins, ...decor] });
  write('config/land_decoration/kinds.json', { kinds: sold.map(({ id, rarity }) => ({ id: `${id}`, rarity, levels: id < 40000 ? 3 : 0 })) });
  for (const { id, goldProductionBonus } of decorations)
    write(`config/buildings/${id}.json`, { id, name: `decoration${id}_name`, desc: `decoration${id}_desc`, size: 3, available: [],
      levels: [{ hitpoints: 1, power: 0, visualLevel: 1, baseLevelReq: 1, buildCost: 0, buildResource: 'Cash', buildTime: 0, goldProductionBonus }] });
};
module.exports.texts = () => ({ citizens_name: 'Citizens', ...Object.fromEntries(consumables.map(({ kind, name }) => [`consumable_${kind}_name`, name])) });
