import { useEffect, useMemo, type RefObject } from 'react';
import { attempt } from '../base/attempt';
import { brightness } from '../platform/brightness';
import { volume } from '../platform/volume';
import type { PlayerControl } from '../playback/hosted/HostedPlayer';

/** Brightness and volume, which a finger on the picture sets. The brightness is the phone's own again afterwards. */
export function useLevels(player: RefObject<PlayerControl | null>) {
  const levels = useMemo(() => {
    let last: Promise<unknown> | undefined;
    return {
      setBrightness: (level: number) => void (last = attempt('failed to set brightness Level', () => brightness.set(level))),
      setVolume: (level: number) => void attempt('failed to set volume level', () => volume.set(level)),
      /** After the last change, which may still be on its way. */
      restore: () => void last?.then(() => attempt('failed to set brightness level of device', brightness.restore)),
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
