/*
 * Opens a file through imitated `fetch` and links, and checks which link was pressed: one to the
 * fetched content, one to the address itself when fetching fails, or none after a refusal.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { documents } from '.';

type Link = { href: string; download?: string };
const pressed: Link[] = [];

beforeEach(() => {
  pressed.length = 0;
  const createElement = () => {
    // A link counts only once it is clicked, and is then kept with all that was set on it.
    const link = { click: () => pressed.push(link) } as unknown as Link;
    return link;
  };
  vi.stubGlobal('document', { createElement });
});

it.each<[string, Response | Error, boolean, Link | undefined]>([
  ['a file is kept under its name', new Response('invoice'), true, { href: expect.stringMatching(/^blob:/), download: 'Invoice.pdf' }],
  ['a refusal is kept as no file', new Response('No', { status: 403 }), false, undefined],
  ['what only a page of its own may show opens there', new TypeError('Failed to fetch'), true, { href: 'https://files.example/1' }],
])('%s', async (_what, reply, isOpen, link) => {
  vi.stubGlobal('fetch', async () => (reply instanceof Response ? reply : Promise.reject(reply)));
  expect(await documents.open('https://files.example/1', 'Invoice.pdf')).toBe(isOpen);
  expect(pressed).toEqual(link ? [expect.objectContaining(link)] : []);
  // `objectContaining` overlooks extra properties, so this makes sure that the plain link carries
  // no `download`.
  expect(pressed[0]?.download).toBe(link?.download);
});
