// What is sold for money beside sapphires, when it is offered, and what the item store and the black market have.
// What a pack holds is worth so many sapphires; its bonus says how much more that is than its price buys.
const { read, write } = require('./files');
const { round } = require('./economy');
const { pieces } = require('./gear');

// Sapphires by price: the packs of sapphires themselves, and what lies between them.
const prices = { 0.99: 100, 1.99: 210, 2.99: 320, 4.99: 550, 9.99: 1200, 19.99: 2500, 49.99: 6500, 99.99: 14000 };
const sapphirePacks = [0.99, 4.99, 9.99, 19.99, 49.99, 99.99];
const tokens = { 90: 0.005, 2: 4, 3: 4, 5: 2, 8: 20, 9: 1, 10: 12, 11: 12, 18: 5, 19: 15, 20: 40, 101: 5, 102: 15, 103: 40, 104: 100 };

const caches = {};
const table = (file, list) => (caches[file] ??= new Map(read(file)[list].map((row) => [row.id, row])));
function worth(id, amount) {
  if (id === '92') return amount;
  const gear = pieces.find((piece) => `${piece.id}` === id);
  if (gear) return 60 * 3 ** gear.rarity;
  const row = table('config/chests/data.json', 'chests').get(id) || table('config/items/list.json', 'items').get(id);
  if (!row) throw new Error(`no item ${id}`);
  return Math.ceil((row.price || tokens[id] || 10) * amount);
}
const contents = (items) => items.map(([itemId, amount = 1]) => ({ itemId, amount, premiumValue: worth(itemId, amount) }));
const bonus = (price, items) => {
  const sum = contents(items).reduce((all, item) => all + item.premiumValue, 0);
  return Math.max(0, Math.round((100 * sum) / prices[price] / 10) * 10 - 100);
};
const pack = (packageId, price, items, more) => ({ packageId, price, sapphires: prices[price], bonusValue: bonus(price, items), items: contents(items), ...more });
const [field, supply, silver, golden] = ['4g2gjvs6vz21', '4g2gjvtc0zab', '4g2gjvs6pmpw', '4g2gjvs7i4cx'];

// ---- Offers for one player: what begins them, and how many hours they last
const offers = [
  pack('d_starter_spec_offer', 1.99, [['92', 300], ['50014'], [silver], ['1021', 5]], { title: 'offer_starter', look: 'Hammer', begins: { headquarters: 2 }, hours: 72 }),
  ...[3, 4, 5, 6, 7, 8, 9, 10].map((level) => {
    const price = level < 5 ? 4.99 : level < 8 ? 9.99 : 19.99, size = prices[price] / 550;
    return pack(`d_hq_${level}`, price, [['92', round(500 * size)], [golden, Math.ceil(size)], ['1012', Math.ceil(6 * size)], ['1022', Math.ceil(6 * size)], ['9', Math.ceil(60 * size)]],
      { title: 'offer_headquarters', look: 'Core', begins: { headquarters: level }, hours: 48 });
  }),
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((level) => {
    const price = level < 4 ? 2.99 : level < 7 ? 4.99 : 9.99, size = prices[price] / 320;
    return pack(`d_vip_${level}`, price, [['92', round(250 * size)], ['203', Math.ceil(size)], [silver, Math.ceil(size)], ['1022', Math.ceil(4 * size)]],
      { title: 'offer_vip', look: 'Vip', begins: { vip: level }, hours: 48 });
  }),
  ...[[400, 999], [1000, 1599], [1600, 2199], [2200, 2949], [2950, 99999]].map((rank, i) => {
    const league = i + 2, price = league < 4 ? 4.99 : 9.99, size = prices[price] / 550;
    return pack(`d_league_${league}`, price, [['92', round(500 * size)], ['5', Math.ceil(50 * size)], ['2', Math.ceil(30 * size)], [silver, 2], ['1024']],
      { title: 'offer_league', look: 'League', begins: { rank }, unlockValue: rank[0], hours: 48 });
  }),
  pack('d_welcome_back', 2.99, [['92', 400], ['1140', 2], ['1141', 2], [silver, 2]], { title: 'offer_welcome_back', look: 'Welcome', begins: { away: 14 }, hours: 72 }),
  // The second pack of a season comes when the first one is sold out.
  ...[['valentine', '02-08', 10], ['spring', '03-18', 21], ['xmas', '12-15', 21]].flatMap(([season, date, days]) => [
    pack(`d_${season}_1`, 1.99, [['92', 250], [supply, 2], ['1011', 5]], { title: `offer_${season}`, look: 'Season', begins: { date }, hours: 24 * days, available: 3, next: `d_${season}_2` }),
    pack(`d_${season}_2`, 4.99, [['92', 700], [golden], ['1012', 5], ['19', 5]], { title: `offer_${season}`, look: 'Season', begins: {}, hours: 24 * days, available: 2 }),
  ]),
];

// ---- Value bundles: a better one after each that is bought, until they begin anew
const bundles = Object.entries({
  building: ['1011', '1012', '1013', '90'], research: ['1001', '1002', '1003', '5'], gunsmith: ['9', '18', '19', '101'], combat: ['2', '3', '8', '1140'],
}).flatMap(([category, [common, rare, epic, extra]]) => [1.99, 4.99, 9.99].map((price, step) => {
  const size = prices[price] / 210;
  return pack(`d_${category}_pack_${step + 1}`, price, [['92', round(180 * size)], [common, Math.ceil(8 * size)], [rare, Math.ceil(4 * size)],
    ...(step ? [[epic, Math.ceil(size)]] : []), [extra, extra === '90' ? round(2000 * size) : Math.ceil(2 * size)]], { title: `bundle_${category}`, category });
}));

const weekly = pack('d_weekly_offer', 4.99, [['92', 500], [golden, 2]], { title: 'weekly_deal' });

// ---- For what is won in the game
const deal = (itemId, amount, price, currency = 'gold') => ({ itemId, amount, price, currency });
const deals = {
  daily: [deal('5', 5, 0), deal('1021', 3, 7), deal('9', 40, 500, 'honey'), deal('2', 10, 500, 'flowers'), deal('1011', 3, 7), deal('1001', 3, 7), deal('3', 10, 500, 'flowers'),
    deal('101', 2, 8), deal('200', 2, 16), deal('1140', 1, 14)],
  weekly: [deal(silver, 1, 110), deal('50014', 1, 400), deal('19', 3, 35), deal('8', 3, 45), deal('103', 1, 32), deal('60020', 1, 400), deal('31005', 1, 150), deal('21009', 1, 150)],
};
const blackMarket = [deal('19', 5, 60), deal('20', 2, 64), deal('8', 5, 80), deal('10', 5, 48), deal('11', 5, 48), deal('1024', 2, 40), deal('1014', 2, 40), deal('103', 2, 64), deal('104', 1, 80), deal('18', 20, 80)];

// ---- The store's catalogue
const shown = { Hammer: true, Season: true, Growth: true }; // those of headquarters and VIP levels have a place of their own
const products = [
  ...sapphirePacks.map((price, i) => ({ data: { type: 'InAppPurchaseGoldData', _googleId: `sapphires_${i + 1}`, _appleId: `sapphires_${i + 1}`, _price: `${price}`, _gold: prices[price],
    _percentGain: Math.round(prices[price] / Math.ceil(price)) - 100 || undefined } })), // more for each dollar than the smallest pack
  ...[['vip_wheel', 1.99], ['new_player_premium', 4.99], ['rise_premium', 4.99]].map(([id, price]) => ({ data: { type: 'InAppPurchaseData', _googleId: id, _appleId: id, _price: `${price}` } })),
  { data: { type: 'InAppPurchaseSubcription', _googleId: 'vip_premium', _appleId: 'vip_premium', _price: '4.99' }, Type: 2 },
  ...[...offers, { packageId: 'd_growth_pack', price: 9.99, look: 'Growth', stays: true }, { packageId: 'd_recharge_pack_1', price: 0.99, look: 'Recharge', stays: true }, ...bundles, weekly].map(({ packageId, price, look, stays }) => ({
    data: { type: 'InAppPurchaseOfferData', _googleId: packageId, _appleId: packageId, _price: `${price}`, _showInShop: shown[look], _removeAfterPurchase: stays ? undefined : true,
      packLevel: look === 'Vip' ? Number(packageId.split('_')[2]) : undefined, prefab: look && `ui/shop/packs/${look}` } })),
];

module.exports = function () {
  const kept = ({ price, look, ...row }) => row;
  write('config/shop/offers.json', { offers: offers.map(kept), bundles: bundles.map(kept), weekly: kept(weekly), growthSapphires: prices[9.99],
    freeChests: [{ id: field, hours: 24 }, { id: silver, hours: 168 }], deals, blackMarket });
  write('data/StoreProducts.json', { type: 'StoreCatalogue', products });
};
