import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const KEPT = 'node_modules/.cache/vantor-fonts';

/** The font with these characters alone, as WOFF2. Kept between builds: some take half a second. */
export async function subset(font: Buffer, characters: string): Promise<Buffer> {
  const file = join(KEPT, createHash('sha256').update(font).update(characters).digest('hex'));
  try {
    return readFileSync(file);
  } catch {
    const made = await subsetFont(font, characters, { targetFormat: 'woff2' });
    mkdirSync(KEPT, { recursive: true });
    writeFileSync(file, made);
    return made;
  }
}
