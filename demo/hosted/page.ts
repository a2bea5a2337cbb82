import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const pagesFolder = join(import.meta.dirname, 'pages');

const escapes = new Map(Object.entries({ '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }));

/** A hosted page with its {{blanks}} filled in. A record goes in as JSON for the page's own script. */
export function page(name: string, values: Record<string, string | object>): string {
  return readFileSync(join(pagesFolder, `${name}.html`), 'utf8').replace(/\{\{(\w+)\}\}/g, (_blank, key: string) => {
    const value = values[key] ?? '';
    if (typeof value === 'object') return JSON.stringify(value).replace(/</g, '\\u003c');
    return value.replace(/[&<>"]/g, (letter) => escapes.get(letter)!);
  });
}
