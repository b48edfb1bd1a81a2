// Names and descriptions of everything that the tables hold, in English and, through arabic.json, in Arabic.
// Texts of screens are written where they stand: in content/texts/.
const { writeTexts } = require('./files');
const arabic = require('./arabic.json');
const calendar = require('./calendar');
const campaign = require('./campaign');
const cast = require('./cast');
const events = require('./events');
const families = require('./families');
const gear = require('./gear');
const items = require('./items');
const market = require('./market');
const { mainJobs } = require('./progress');

const rarities = { common: 'Common', rare: 'Rare', epic: 'Epic', legendary: 'Legendary' };
const leagues = ['Rookie', 'Wildcard', 'Bronze League', 'Silver League', 'Gold League', 'Diamond League', 'Masters League'];
const districts = ['Open Sea', 'Landing Beach', 'Old Harbour', 'Green Valley', 'Red Canyon', 'White Peaks', 'Black Island'];
const languages = { EN: 'English', ES_419: 'Español', DE: 'Deutsch', FR: 'Français', 'zh-Hans': '简体中文', JA: '日本語', VI: 'Tiếng Việt', PT_BR: 'Português',
  HI: 'हिन्दी', RU: 'Русский', ID: 'Bahasa Indonesia', NL: 'Nederlands', TR: 'Türkçe', KO: '한국어' };
const resources = {
  Cash: ['Gold', 'Pays for buildings and research. Collectors find it, enemies want it.'],
  Flowers: ['Oil', 'Pressed from flowers. Pays for troops, research and many buildings.'],
  Gold: ['Sapphires', 'Rare stones that save time.'],
  MarketRuby: ['Battle Rubies', 'The coin of the market.'],
  Power: ['Power', 'Shows how strong your base is. Everything that you build and research adds to it.'],
};

// What a main job says, by its kind; {0} is how often or how much.
const jobTexts = {
  BUILD_BUILDING: (name) => [name, 'To build: {0}'],
  UPGRADE_BUILDING: (name) => [name, 'To upgrade: {0}'],
  RECRUIT: () => ['More soldiers', 'Train {0} {0|soldier|soldiers}.'],
  RESEARCH: () => ['Better soldiers', 'Research a soldier in the laboratory.'],
  COLLECT_PRODUCER: (_, value) => (value === 'cash' ? ['Gold rush', 'Collect {0} gold.'] : ['Fresh oil', 'Collect {0} oil.']),
  MULTIPLAYER_BATTLE: () => ['Victories', 'Win {0} {0|battle|battles} against other players.'],
  REMOVE_BUILDING: () => ['Spring cleaning', 'Remove an obstacle from your base.'],
};

module.exports = function () {
  const texts = new Map();
  const add = (key, value) => value && texts.set(key, value);
  for (const row of cast.buildings) (add(`building_${row.id}name`, row.name), add(`building_${row.id}desc`, row.about));
  for (const row of [...cast.units, ...cast.heroes]) (add(`unit_${row.id}name`, row.name), add(`unit_${row.id}desc`, row.about));
  for (const row of cast.abilities) (add(`ability_${row.id.slice(3)}name`, row.name), add(`ability_${row.id.slice(3)}desc`, row.about));
  for (const row of [...cast.decorations, ...cast.landDecorations]) {
    add(`decoration${row.id}_name`, row.name);
    add(`decoration${row.id}_desc`, row.about);
  }
  for (const row of items.tokens) (add(`item_${row.id}name`, row.name), add(row.text || `item_${row.id}_desc`, row.about));
  for (const row of gear.pieces) (add(`item_${row.id}name`, row.name), add(`item_${row.id}Desc`, row.about));
  for (const row of items.chests) (add(`chest_${row.id}_name`, row.name), add(`chest_${row.id}_description`, row.about));
  for (const row of items.shields) add(`item_${row.id}name`, `Shield for ${row.hours} hours`);
  for (const row of items.avatars) (add(`item_avatar_${row.id}_name`, row.name), add(`item_avatar_${row.id}_desc`, 'Shown beside your name.'));
  for (const row of items.frames) (add(`item_avatar_frame_${row.id}_name`, `${row.name} Frame`), add(`item_avatar_frame_${row.id}_desc`, row.about || 'Shown around your picture.'));
  for (const row of items.flags) (add(`item_flag_${row.id}_name`, row.name), add(`item_flag_${row.id}_desc`, 'Flies over your base.'));
  leagues.forEach((name, i) => add(`league_${i}_name`, name));
  districts.forEach((name, i) => add(`district_title_${i}`, name));
  for (const [code, name] of Object.entries(languages)) add(`lang_${code}`, name);
  for (const [type, [name, about]] of Object.entries(resources)) (add(`resource_${type}_name`, name), add(`resource_${type}_info`, about));
  for (const [rarity, name] of Object.entries(rarities)) (add(`rarity_${rarity}`, name), add(rarity, name));
  for (const part of [campaign, families, calendar, events, market]) for (const [key, text] of Object.entries(part.texts())) add(key, text);
  add('defense_mission_name', 'Defense Mission');
  add('defense_mission_desc', 'They come in waves. Hold your headquarters until they have had enough.');
  for (const job of mainJobs().list) {
    if (job.hook === 'CAMPAIGN_MISSION') continue;
    const building = cast.buildings.find((row) => `${row.id}` === job.filterValue);
    if (!jobTexts[job.hook]) throw new Error(`texts.js: jobTexts has no words for the job ${job.hook}`);
    const [title, description] = jobTexts[job.hook](building ? building.name : '', job.filterValue);
    add(job.title, title);
    add(job.description, description);
  }
  writeTexts('config/localization/EN.json', texts);
  const english = [...texts].filter(([key, text]) => !arabic[text] && !key.startsWith('lang_') && /[a-z]/i.test(text)).map(([, text]) => text);
  if (english.length) console.log(`Not in arabic.json yet:\n  ${[...new Set(english)].join('\n  ')}`);
  writeTexts('config/localization/AR.json', new Map([...texts].map(([key, value]) => [key, arabic[value] || value])));
};
