import { execFileSync } from 'node:child_process';

/** Runs ffmpeg with results that are the same on every run. */
export function ffmpeg(settings: string[]): void {
  const target = settings[settings.length - 1]!;
  execFileSync(
    'ffmpeg',
    ['-loglevel', 'error', '-y', ...settings.slice(0, -1), '-map_metadata', '-1', '-fflags', '+bitexact', '-flags:v', '+bitexact', '-flags:a', '+bitexact', target],
    { stdio: 'inherit' },
  );
}
