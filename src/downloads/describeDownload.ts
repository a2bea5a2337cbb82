import type { DownloadItem } from './DownloadStore';

/** "1hr 2min 5sec"; nothing for no length. */
export function lengthText(seconds = 0): string {
  const whole = Math.trunc(Number(seconds)) || 0;
  const parts = [
    [Math.floor(whole / 3600), 'hr'],
    [Math.floor(whole / 60) % 60, 'min'],
    [whole % 60, 'sec'],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map(([count, unit]) => `${count}${unit}`)
    .join(' ');
}

const MEGABYTE = 1e6;
const sizeText = (bytes = 0) => (bytes ? `${(bytes / MEGABYTE).toFixed(bytes < 10 * MEGABYTE ? 1 : 0)} MB` : '');

/** "45min | 310 MB", as far as it is known. */
export const factsOf = ({ video, fileSize }: DownloadItem) =>
  [lengthText(video.videoMetadata?.duration), sizeText(fileSize)].filter(Boolean).join(' | ');

/** Without a progress it is not on its way: one that was interrupted waits like the others. */
export function statusText({ downloadingStatus }: Pick<DownloadItem, 'downloadingStatus'>, progress?: number): string {
  if (downloadingStatus === 'downloaded') return 'Download complete';
  return progress === undefined ? 'Download Queued 0%' : `Downloading... ${progress}%`;
}
