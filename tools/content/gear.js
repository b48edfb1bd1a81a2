// What heroes wear: weapons, jackets and boots for three classes in four rarities, and what the gunsmith does with them.
const { read, write } = require('./files');
const { cost, round } = require('./economy');
const { heroes } = require('./cast');

const rarities = ['common', 'rare', 'epic', 'legendary'];
const classes = [['Assault', 51000], ['Tank', 51002], ['Support', 51001]];
const weapons = [['Twin Blades', 'Steel Blades', 'Night Blades', 'Star Blades'], ['Great Axe', 'Steel Axe', 'Thunder Axe', 'Star Axe'],
  ['Field Pistol', 'Steel Pistol', 'Pulse Pistol', 'Star Pistol']];
const special = [[50101, 'Storm Hammer', 1, true], [50102, 'Pulse Staff', 2], [50103, 'Long Rifle', 0]]; // the first one is a prize
const armour = [[['Leather Jacket', 'Leather Boots'], ['Scout Jacket', 'Scout Boots'], ['Night Jacket', 'Night Boots'], ['Star Jacket', 'Star Boots']],
  [['Iron Vest', 'Iron Boots'], ['Steel Vest', 'Steel Boots'], ['Thunder Vest', 'Thunder Boots'], ['Star Vest', 'Star Greaves']],
  [['Field Coat', 'Field Boots'], ['Steel Coat', 'Steel Shoes'], ['Pulse Coat', 'Pulse Boots'], ['Star Coat', 'Star Shoes']]];
const about = { weapon: ['Made to be used.', 'Somebody took their time with it.', 'It hums when danger is near.', 'There are songs about it.'],
  torso: ['Better than a shirt.', 'Has stopped worse than rain.', 'Hardly any light falls on it.', 'Fell from the sky and was made to fit.'],
  legs: ['Made for walking.', 'Two soles are better than one.', 'Nobody hears them coming.', 'They almost walk by themselves.'] };
const subStats = { weapon: ['ground_troop_dps', 'air_troop_dps', 'assault_hero_dps', 'tank_hero_dps', 'support_hero_dps'],
  torso: ['ground_troop_hp', 'air_troop_hp', 'assault_hero_hp', 'tank_hero_hp', 'support_hero_hp'] };
subStats.legs = subStats.torso;

const pieces = [];
const add = (id, name, part, kind, rarity, prize, text = about[part][rarity]) => pieces.push({ id, name, part, kind, rarity, prize, about: text }); // a prize is in no case
weapons.forEach((names, kind) => names.forEach((name, rarity) => add(50000 + 25 * kind + 7 * rarity, name, 'weapon', kind, rarity)));
special.forEach(([id, name, kind, prize]) => add(id, name, 'weapon', kind, 3, prize));
armour.forEach((sets, kind) => sets.forEach((names, rarity) => names.forEach((name, i) => add(60000 + 40 * kind + 10 * rarity + i, name, i ? 'legs' : 'torso', kind, rarity))));
add(60118, 'Guardian Vest', 'torso', 1, 3, false, 'Together with the Guardian Boots it shields its hero.');
add(60119, 'Guardian Boots', 'legs', 1, 3, false, 'Together with the Guardian Vest they shield their hero.');

const pictures = { 'Storm Hammer': 'hammer', 'Pulse Staff': 'staff', 'Long Rifle': 'rifle' };
// What a hero wears stands on parts of its figure.
const wornOn = (model, part, size, height = 0) => ({ part, armor: { model, scale: size, position: height ? [0, height, 0] : undefined } });
const worn = (kind, rarity, part) => ({ list: heroes.filter((hero) => hero.class === classes[kind][0]).map((hero) => {
  const leg = hero.leg || hero.size, boot = `worn-boot_${rarity + 1}`, height = Math.round(-50 * (leg[1] || leg)) / 100;
  return { id: hero.id, parts: part === 'torso' ? [wornOn(`worn-${['jacket', 'plate', 'coat'][kind]}_${rarity + 1}`, 'body', hero.body || hero.size)]
    : [wornOn(boot, 'legL', leg, height), wornOn(boot, 'legR', leg, height)] };
}) });
const pictureOf = ({ name, part, kind, rarity }) => (part === 'torso' ? `vest_${4 * kind + rarity + 1}` : part === 'legs' ? `boots_${rarity + 1}` : pictures[name] || ['blade', 'axe', 'pistol'][kind]);
function looks({ name, part, kind, rarity }) {
  const picture = pictureOf({ name, part, kind, rarity });
  const [icon, model] = { weapon: ['iconWeapon', 'weaponPrefabUI'], torso: ['iconBody', 'armorBodyPrefabHighPoly'], legs: ['iconLeg', 'armorLegsPrefabHighPoly'] }[part];
  const pack = { type: 'ItemVisualPack', _type: classes[kind][0], itemSetName: '', [icon]: `models/${picture}`, [model]: `looks/${picture}${part === 'weapon' ? '_1' : ''}` };
  if (part === 'weapon') return { ...pack, weaponPrefabLowPoly: { model: `held-${picture}_${rarity + 1}` }, specialWeaponType: picture === 'blade' ? 'Dual' : undefined };
  const parts = worn(kind, rarity, part), slot = part === 'torso' ? 'torso' : 'leg';
  return { ...pack, [`${slot}PartsLowPoly`]: parts, [`${slot}PartsHD`]: parts };
}

function numbers({ part, rarity, kind }, level) {
  const grown = (base) => Math.round(base * (1 + 0.6 * rarity) * (1 + 0.08 * (level - 1)));
  if (part === 'weapon') return { damagePerHit: grown(12), firerate: 1, attackRange: kind === 2 ? 4 : 1, dps: grown(12), mobility: 10 };
  return { hitpoints: grown(part === 'torso' ? 40 : 30) };  // heroes fight as fast as ever, whatever they wear
}
// How good a kind is beside all others, in bars of five.
const grades = ({ part, rarity }) => (part === 'weapon' ? { archetypeDmg: rarity + 2, archetypeSpeed: 3 }
  : { archetypeHp: rarity + (part === 'torso' ? 2 : 1), archetypeDmg: 1 });
const levelsOf = (make) => Array.from({ length: 10 }, (_, i) => make(i + 1));

function makePiece(piece) {
  const file = `config/attachments/${piece.part === 'weapon' ? 'weapons' : 'armors'}/${piece.id}.json`;
  const old = read(file) || {};
  write(file, { id: piece.id, type: classes[piece.kind][1], bodyPart: piece.part, name: `item_${piece.id}name`, desc: `item_${piece.id}Desc`, rarity: rarities[piece.rarity], ...grades(piece),
    subStats: old.subStats || subStats[piece.part], mods: piece.rarity ? [piece.part === 'weapon' ? 1 : 2] : [],
    levels: old.levels || levelsOf((level) => numbers(piece, level)) });
}

const upgrades = () => ({
  levels: levelsOf((level) => ({ dismantlingScraps: level })),
  ...Object.fromEntries(rarities.map((name, rarity) => [name, levelsOf((level) => ({ flowers: cost(2, level), upgradeScrapsAmount: level * (rarity + 1),
    upgradeChance: Number((level <= 3 ? 1 : 1 - 0.08 * (level - 3)).toFixed(2)), dismantlingScraps: level }))])),
  dismantling: rarities.map((rarity, i) => ({ rarity, scrap: 2 * (i + 1), gunsmithCoins: 1 })),
});

const modules = [['damage', 1, 0, [5, 10, 15]], ['health', 1, 1, [5, 10, 15]]];

module.exports = function () {
  pieces.forEach(makePiece);
  write('config/attachments/upgrades/weapons.json', upgrades());
  write('config/attachments/upgrades/armors.json', upgrades());
  write('config/attachments/crafting.json', { items: rarities.slice(1).map((rarity, i) => ({ rarity, qty: 1, needed: rarities[i], neededQty: 5, price: 0, craftTime: 0, gunsmithLevel: 1 + 3 * i })) });
  write('config/attachments/elements.json', { elements: ['fire', 'water', 'grass'].map((id) => ({ id, nameKey: `element_${id}`, descriptionKey: `element_${id}_desc` })) });
  const keys = [...subStats.weapon, ...subStats.torso];
  const chances = [[0.8, 0.2, 0, 0], [0.4, 0.5, 0.1, 0], [0.1, 0.4, 0.4, 0.1], [0, 0.1, 0.5, 0.4]];
  write('config/attachments/substats.json', { config: { maxRolls: 5, rollPrices: { common: 5, rare: 10, epic: 20, legendary: 40 }, thresholds: [] },
    list: keys.map((key) => ({ key, description: `${key}_desc`, levels: { common: 0.02, rare: 0.04, epic: 0.06, legendary: 0.08, exotic: 0.1 } })),
    chances: Object.fromEntries(rarities.map((name, i) => [name, rarities.map((rarity, k) => ({ rarity, chance: chances[i][k] }))])),
    prices: Object.fromEntries(rarities.map((name, i) => [name, [0, 1, 2, 3].map((amount) => ({ failChance: 0, price: 5 * 2 ** i * (amount + 1) }))])) });
  write('config/attachments/modules/modules.json', { module: modules.map(([type, isPercent, part, amounts], i) => ({ id: i + 1, name: `module_${i + 1}`, type, buildingGroup: 'all', isPercent,
    weapon: 0, description: `module_${i + 1}_desc`, types: (part ? [1, 2] : [0]).map((each) => ({ type: each, tiers: amounts.map((amount) => ({ chance: 100, amount })) })) })) });
  const definition = (piece) => ({ type: piece.part === 'weapon' ? 'WeaponData' : 'AttachmentData', _id: piece.id,
    _attachmentType: piece.part.toUpperCase(), compatibleCapoClass: classes[piece.kind][0], _name: `item_${piece.id}name`, _description: `item_${piece.id}Desc`, _rarity: rarities[piece.rarity], _stats: 'GearStats', visualPack: looks(piece) });
  write('data/Weapons.json', { type: 'WeaponDatabase', WeaponDataList: pieces.filter((piece) => piece.part === 'weapon').map(definition) });
  write('data/Armour.json', { type: 'ArmorDatabase', allItems: pieces.filter((piece) => piece.part !== 'weapon').map(definition) });
};
// What falls out of cases, as whole sets: one of each rarity for each class.
module.exports.sets = rarities.map((rarity, i) => ({ type: 'ItemVisualPackSet', _id: `gear_set_${rarity}`, _sets: classes.map(([kind], j) => {
  const icon = (part) => `models/${pictureOf(pieces.find((piece) => !piece.prize && piece.kind === j && piece.rarity === i && piece.part === part))}`;
  return { type: 'ItemVisualPack', _type: kind, itemSetColor: ['#AEBBDA', '#74CFF7', '#BF9BFA', '#FFD257'][i], iconWeapon: icon('weapon'), iconBody: icon('torso'), iconLeg: icon('legs') };
}) }));
module.exports.pieces = pieces;
