import { decode } from 'blurhash';

/** The browser smooths so few points into a blur by itself. */
const WIDTH = 8;
const HEIGHT = 4;
const HEADER = 54;
/** A hash comes back with every row that is built anew. */
const LIMIT = 500;
const known = new Map<string, string | undefined>();

const littleEndian = (value: number) => [0, 8, 16, 24].map((shift) => (value >> shift) & 255);

/** A bitmap needs no compression, and so no canvas: its bytes are the colours. */
function bitmap(hash: string): string {
  const colours = decode(hash, WIDTH, HEIGHT);
  const bytes = [0x42, 0x4d, ...littleEndian(HEADER + WIDTH * HEIGHT * 3), 0, 0, 0, 0, ...littleEndian(HEADER)];
  bytes.push(...littleEndian(40), ...littleEndian(WIDTH), ...littleEndian(HEIGHT), 1, 0, 24, 0);
  while (bytes.length < HEADER) bytes.push(0);
  // From the bottom line up, blue before green before red.
  for (let y = HEIGHT - 1; y >= 0; y -= 1) {
    for (let x = 0; x < WIDTH; x += 1) {
      const at = (y * WIDTH + x) * 4;
      bytes.push(colours[at + 2]!, colours[at + 1]!, colours[at]!);
    }
  }
  return `data:image/bmp;base64,${btoa(String.fromCharCode(...bytes))}`;
}

/** The blurred picture that a hash stands for, as an address; nothing for a text that is no hash. */
export function blurhashAddress(hash: string): string | undefined {
  if (!known.has(hash)) {
    if (known.size > LIMIT) known.clear();
    try {
      known.set(hash, bitmap(hash));
    } catch {
      known.set(hash, undefined);
    }
  }
  return known.get(hash);
}
