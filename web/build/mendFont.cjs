/** The newer currencies: their signs have these codes, the rupee's is the first. */
const [FIRST, LAST] = [0x20b9, 0x20cf];
const ROUBLE = 0x20bd;

function findTable(font, name) {
  let entry = 12;
  while (font.toString('latin1', entry, entry + 4) !== name) entry += 16;
  return { entry, start: font.readUInt32BE(entry + 8), length: font.readUInt32BE(entry + 12) };
}

function sumOf(font, start, length) {
  let sum = 0;
  for (let place = start; place < start + length; place += 4) sum = (sum + font.readUInt32BE(place)) >>> 0;
  return sum;
}

/** A font's sums tell the system whether its file is whole. */
function renewSums(font, { entry, start, length }) {
  font.writeUInt32BE(sumOf(font, start, length), entry + 4);
  const total = findTable(font, 'head').start + 8;
  font.writeUInt32BE(0, total);
  font.writeUInt32BE((0xb1b0afba - sumOf(font, 0, font.length)) >>> 0, total);
}

/**
 * PT Sans draws a rouble for each of these signs: prices in rupees would be read as roubles. It keeps the rouble alone, and the
 * device's own font writes the others.
 */
exports.mendFont = (given) => {
  const font = Buffer.from(given);
  const letters = findTable(font, 'cmap');
  // Each list of characters has its ranges in two columns, all their ends before all their beginnings.
  for (let list = 0; list < font.readUInt16BE(letters.start + 2); list += 1) {
    const start = letters.start + font.readUInt32BE(letters.start + 8 + 8 * list);
    const height = font.readUInt16BE(start + 6);
    for (let end = start + 14; end < start + 14 + height; end += 2) {
      const beginning = end + height + 2;
      if (font.readUInt16BE(beginning) !== FIRST || font.readUInt16BE(end) !== LAST) continue;
      font.writeUInt16BE(ROUBLE, beginning);
      font.writeUInt16BE(ROUBLE, end);
    }
  }
  renewSums(font, letters);
  return font;
};
