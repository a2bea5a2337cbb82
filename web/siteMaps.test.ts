/*
 * Checks that a slow site map leaves its first caller with nothing, while the same making goes on
 * and serves later callers under either host. The courtesy wait ends by hand here, so no real time
 * passes.
 */
import { expect, it, vi } from 'vitest';
import type { BackEnd } from './backEnd';
import { createSiteMaps } from './siteMaps';

/**
 * `vi.mock` runs before the imports, so what its factory uses must be hoisted too.
 */
const patience = vi.hoisted(() => ({ ends: [] as (() => void)[], asked: [] as number[] }));
vi.mock('node:timers/promises', () => ({
  setTimeout: (milliseconds: number, value: unknown) =>
    new Promise((resolve) => {
      patience.asked.push(milliseconds);
      patience.ends.push(() => resolve(value));
    }),
}));
vi.mock('./siteMapXmlUrlGenerator', () => ({ getSiteMapUrls: async () => ['/'], toSiteMap: () => '<loc>/</loc>' }));

it('whoever asks for a map that takes long is told to come again, and finds it then', async () => {
  let arrive = () => {};
  // `arrive` does nothing until the configuration has been asked for, which the first call does at
  // once.
  const configuration = vi.fn(() => new Promise((resolve) => (arrive = () => resolve({ _id: 'app' }))));
  const siteMapOf = createSiteMaps();
  const backEnd = { customer: 'lumen', configuration } as unknown as BackEnd;
  const first = siteMapOf(backEnd, 'lumen.example');
  // A server in front waits for 15 seconds.
  expect(patience.asked).toEqual([expect.toSatisfy((milliseconds: number) => milliseconds >= 5000 && milliseconds < 15000)]);
  patience.ends[0]!();
  expect(await first).toBeUndefined();
  arrive();
  // Nobody ends this second wait, so only the finished map can answer.
  expect(await siteMapOf(backEnd, 'lumen.example')).toBe('<loc>https://lumen.example/</loc>');
  expect(await siteMapOf(backEnd, 'localhost:4000')).toBe('<loc>http://localhost:4000/</loc>');
  expect(configuration).toHaveBeenCalledOnce();
});
