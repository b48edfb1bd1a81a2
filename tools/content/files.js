// Reads and writes the files below content/. A run with --check writes nothing and tells what is out of date.
const fs = require('fs');
const path = require('path');

const folder = path.join(__dirname, '../../content');
const checking = process.argv.includes('--check');
const stale = [];
let written = 0;

const read = (name) => {
  const file = path.join(folder, name);
  return fs.existsSync(file) ? JSON.parse(fs.readFileSync(file, 'utf8')) : undefined;
};
const exists = (name) => fs.existsSync(path.join(folder, name));
const list = (name) => (fs.existsSync(path.join(folder, name)) ? fs.readdirSync(path.join(folder, name)) : []);

// One record a line, so that changes of several people merge.
const flat = (value) => {
  if (Array.isArray(value)) return `[${value.map(flat).join(', ')}]`;
  if (value === null || typeof value !== 'object') return JSON.stringify(value);
  return `{${members(value).join(', ')}}`;
};
const members = (value) =>
  Object.entries(value)
    .filter(([, member]) => member !== undefined)
    .map(([key, member]) => `${JSON.stringify(key)}: ${flat(member)}`);

const isRecords = (value) => Array.isArray(value) && value.some((item) => item && typeof item === 'object');
const holdsRecords = (value) => isRecords(value) || Object.values(value).some(isRecords);

function layout(value, indent = '', top = true) {
  const line = flat(value);
  if (value === null || typeof value !== 'object' || (!top && (line.length <= 240 || !holdsRecords(value)))) return line;
  const inner = indent + '  ';
  if (Array.isArray(value)) {
    if (!value.length) return '[]';
    return `[\n${value.map((item) => inner + layout(item, inner, false)).join(',\n')}\n${indent}]`;
  }
  const lines = [];
  for (const [key, member] of Object.entries(value)) {
    if (member === undefined) continue;
    const records = isRecords(member);
    const short = !records && flat(member).length <= 100;
    const text = `${JSON.stringify(key)}: ${short ? flat(member) : layout(member, inner, records)}`;
    const last = lines[lines.length - 1];
    if (short && last && last.short && last.text.length + text.length <= 108) last.text += ', ' + text;
    else lines.push({ text, short });
  }
  return `{\n${lines.map((line) => inner + line.text).join(',\n')}\n${indent}}`;
}

function write(name, value) {
  const file = path.join(folder, name);
  const text = layout(value) + '\n';
  const old = fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '';
  if (old === text || (checking && old && same(JSON.parse(old), JSON.parse(text)))) return;
  if (checking) return stale.push(name);
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, text);
  written++;
}

// Order of an object's keys and layout of the text don't count.
function same(a, b) {
  if (a === b) return true;
  if (!a || !b || typeof a !== 'object' || typeof b !== 'object' || Array.isArray(a) !== Array.isArray(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && same(a[key], b[key]));
}

// Texts of all screens stand in one file; the generator only keeps its own up to date and the whole sorted.
function writeTexts(name, own) {
  const file = path.join(folder, name);
  const document = JSON.parse(fs.readFileSync(file, 'utf8'));
  const texts = new Map(document.items.map(({ key, value }) => [key, value]));
  const changed = [...own].some(([key, value]) => texts.get(key) !== value);
  if (changed && checking) return stale.push(name);
  for (const [key, value] of own) texts.set(key, value);
  const order = (a, b) => {
    const [x, y] = [a.toLowerCase(), b.toLowerCase()];
    return x < y ? -1 : x > y ? 1 : a < b ? -1 : a > b ? 1 : 0;
  };
  const lines = [...texts.keys()].sort(order).map((key) => `{"key":${JSON.stringify(key)},"value":${JSON.stringify(texts.get(key))}}`);
  const text = `{"localizationKey":${JSON.stringify(document.localizationKey)},"items":[\n${lines.join(',\n')}\n]}\n`;
  if (checking || text === fs.readFileSync(file, 'utf8')) return;
  fs.writeFileSync(file, text);
  written++;
}

function finish() {
  if (checking && stale.length) {
    console.log(`Out of date, run tools/content/make:\n  ${stale.join('\n  ')}`);
    process.exit(1);
  }
  console.log(checking ? 'content is up to date' : `${written} files written`);
}

module.exports = { read, exists, list, write, writeTexts, finish };
