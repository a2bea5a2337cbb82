/*
 * Draws the hook with changing props and watches which address it hands out: held while shown,
 * dropped when hidden, withheld while a new one is being asked for.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../../tests/unit/draw';
import { usePlayerAddress } from './usePlayerAddress';

/**
 * As long as the hook trusts an address, so half of it passes and twice of it does not.
 */
const HOUR = 3600000;
const reload = vi.fn();
beforeEach(() => void reload.mockReset());

interface Film {
  playerUrl?: string;
  since?: number;
  isShown?: boolean;
}

function open(film: Film) {
  const { now: player, draw } = drawHook(({ playerUrl, since, isShown = true }: Film) =>
    usePlayerAddress({ playerUrl, since, isShown, reload }),
  );
  draw(film);
  return { player, draw };
}

it('a page keeps the address that it was opened with, whatever its film’s record says, until it is opened again', () => {
  const { player, draw } = open({ playerUrl: 'first' });
  draw({ playerUrl: 'second' });
  expect(player.address).toBe('first');
  draw({ playerUrl: 'second', isShown: false });
  expect(player.address).toBeUndefined();
  draw({ playerUrl: 'second' });
  expect([player.address, reload.mock.calls.length]).toEqual(['second', 0]);
});

it.each([
  ['half an hour ago is good', HOUR / 2, 0],
  ['hours ago is asked for again first', 2 * HOUR, 1],
])('an address that was read %s', async (_when, age, asked) => {
  // The reload brings the same address again. It is accepted because its age is counted anew once
  // the reload is over.
  const { player } = open({ playerUrl: 'film', since: Date.now() - age });
  expect(player.address).toBe(asked ? undefined : 'film');
  await vi.waitFor(() => expect(player.address).toBe('film'));
  expect(reload).toHaveBeenCalledTimes(asked);
});

it('one that was refused opens nothing more until it was asked for again', async () => {
  const { player, draw } = open({ playerUrl: 'first' });
  // Holds the reload open, so that the state in between can be looked at.
  let answer = () => {};
  reload.mockReturnValue(new Promise<void>((resolve) => (answer = resolve)));
  player.renew();
  await vi.waitFor(() => expect(reload).toHaveBeenCalled());
  expect(player.address).toBeUndefined();
  // A new record alone does not end the wait; the address appears after the reload has settled.
  draw({ playerUrl: 'second' });
  expect(player.address).toBeUndefined();
  answer();
  await vi.waitFor(() => expect(player.address).toBe('second'));
});
