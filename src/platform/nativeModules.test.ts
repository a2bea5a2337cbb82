/*
 * Holds the phones' Kotlin and Swift modules against the TypeScript that asks for them, by reading
 * the sources as text. For each module definition it checks that the class is registered and that
 * its functions and events are mentioned where the module is asked for.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { expect, it } from 'vitest';

function textsIn(folder: string, endings: RegExp) {
  const root = fileURLToPath(new URL(folder, import.meta.url));
  const names = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((name) => endings.test(name));
  return names.map((name) => readFileSync(`${root}/${name}`, 'utf8'));
}
const found = (text: string, form: RegExp) => [...text.matchAll(form)].map(([, name]) => name!);

const native = textsIn('../../modules', /\.(kt|swift)$/).filter((text) => text.includes('ModuleDefinition {'));
const registered = textsIn('../../modules', /expo-module\.config\.json$/).join();
/**
 * Takes names with no further dot, so index.web.ts and the tests stay out.
 */
const askers = textsIn('.', /^[^.]+(\.ts|\/index\.ts)$/);

// Whoever asks for one by another name goes without it, and nobody says a word.
it.each(native.map((text) => [found(text, /Name\("(\w+)"\)/g)[0]!, text]))(
  'phones have the module %s, and the app uses what it offers',
  (name, text) => {
    // A Kotlin class is registered with its package in front, a Swift one by its bare name.
    const [owner] = found(text, /^package (\S+)/gm);
    const [type] = found(text, /class (\w+)/g);
    expect(registered).toContain(`"${owner ? `${owner}.` : ''}${type}"`);
    const asker = askers.find((each) => each.includes(`>('${name}')`));
    for (const offered of found(text, /(?:Function|Events)\("(\w+)"/g)) expect(asker).toMatch(new RegExp(`\\b${offered}\\b['(]`));
  },
);
