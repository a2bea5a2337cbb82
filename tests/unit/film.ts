import { useEffect, useImperativeHandle } from 'react';
import { vi } from 'vitest';
import type { VideoProps } from '../../src/platform/video/contract';

/** The device's own players that a screen shows, by what they play, and all that they were told. */
const films = vi.hoisted(() => ({ shown: new Map<string, VideoProps>(), told: [] as string[] }));
export { films };

vi.mock('../../src/platform/video', () => ({
  Video(film: VideoProps) {
    const source = String(film.source);
    films.shown.set(source, film);
    useEffect(() => () => void films.shown.delete(source), [source]);
    useImperativeHandle(film.ref, () => ({
      play: () => void films.told.push(`${source} plays`),
      pause: () => void films.told.push(`${source} stops`),
      seek: (position) => void films.told.push(`${source} at ${position}`),
    }));
    return null;
  },
}));
