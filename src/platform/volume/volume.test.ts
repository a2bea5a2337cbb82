import { expect, it, vi } from 'vitest';

type Listener = (news: { volume: number; type?: string }) => void;
const phone = vi.hoisted(() => new Set<Listener>());
const setVolume = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('react-native-volume-manager', () => ({
  VolumeManager: {
    setVolume,
    addVolumeListener(listener: Listener) {
      phone.add(listener);
      return { remove: () => phone.delete(listener) };
    },
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it('a player hears how loud films are, and nothing once it is closed, however soon', async () => {
  const { volume } = (await import(PHONE)) as typeof import('./index');
  const heard: number[] = [];
  const end = volume.watch((level) => heard.push(level));
  await vi.waitFor(() => expect(phone.size).toBe(1));
  volume.watch((level) => heard.push(level))();
  await new Promise(setImmediate);
  for (const news of [{ volume: 0.2 }, { volume: 0.9, type: 'ring' }, { volume: 0.4, type: 'music' }]) phone.forEach((tell) => tell(news));
  expect(heard).toEqual([0.2, 0.4]);
  end();
  expect(phone.size).toBe(0);
  await volume.set(0.7);
  expect(setVolume).toHaveBeenCalledWith(0.7);
});
