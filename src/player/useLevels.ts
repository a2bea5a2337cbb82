import { useEffect, useMemo, type RefObject } from 'react';
import { attempt } from '../base/attempt';
import { brightness } from '../platform/brightness';
import { volume } from '../platform/volume';
import type { PlayerControl } from '../playback/hosted/HostedPlayer';

/** Some phones count to 10. */
const toUnit = (level: number) => (level > 1 ? level / 10 : level);

/** Brightness and volume, which a finger on the picture sets. The brightness from before returns afterwards. */
export function useLevels(player: RefObject<PlayerControl | null>) {
  const levels = useMemo(() => {
    let before: Promise<number> | undefined;
    return {
      setBrightness: (level: number) =>
        void attempt('failed to set brightness Level', async () => {
          await (before ??= brightness.get());
          await brightness.set(level);
        }),
      setVolume: (level: number) => void attempt('failed to set volume level', () => volume.set(level)),
      restore: () =>
        void attempt('failed to set brightness level of device', async () => {
          if (before) await brightness.set(toUnit(await before));
        }),
    };
  }, []);

  useEffect(() => {
    const end = volume.watch((level) => player.current?.page?.post({ setVolume: String(level) }));
    return () => {
      end();
      levels.restore();
    };
  }, [player, levels]);

  return levels;
}
