import type { DownloadItem } from './DownloadStore';

/** Ids come from outside, and become names of folders. */
export const isFolderName = (id: unknown): id is string => typeof id === 'string' && /^[\w-]+$/.test(id);

/** "mp4" for "https://host/a/film.mp4?key=b.c"; what is no extension is left out. */
function extensionOf(address: string | undefined, otherwise: string): string {
  const path = (address ?? '').split(/[?#]/)[0]!;
  return /\.([a-z0-9]{1,5})$/i.exec(path.slice(path.lastIndexOf('/') + 1))?.[1] ?? otherwise;
}

type Named = Pick<DownloadItem, 'contentId' | 'video'>;

export const filmPath = ({ contentId, video }: Named) =>
  `${contentId}/${contentId}.${extensionOf(video.downloadUrl || video.webhookResponse?.sourceUrl, 'mp4')}`;

/** The picture of a download, where it comes from and where it lies. */
export function picturePath({ contentId, video }: Named) {
  const address = video.horizontalThumbnail || video.verticalThumbnail;
  return address ? { address, path: `${contentId}/picture.${extensionOf(address, 'jpg')}` } : undefined;
}
