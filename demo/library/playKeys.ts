import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

const hour = 3600_000;
const life = 6 * hour;
const secret = randomBytes(32);

const sign = (subject: string, until: number) => createHmac('sha256', secret).update(`${subject} ${until}`).digest('base64url');

/** The same for an hour, so that a film that plays does not change its address. */
function keyTo(subject: string): string {
  const until = (Math.floor(Date.now() / hour) + 1) * hour + life;
  return `${until}.${sign(subject, until)}`;
}

export function opens(subject: string, key: string | null): boolean {
  const [until = '', signature = ''] = (key ?? '').split('.');
  const expected = Buffer.from(sign(subject, Number(until)));
  const given = Buffer.from(signature);
  return given.length === expected.length && timingSafeEqual(given, expected) && Number(until) > Date.now();
}

/**
 * The address of a film's page or stream, or of an invoice, with the key that opens it for some hours. Give it only to those
 * who may see it. A stream names its parts by relative paths, so its key stands in the path; an invoice's address ends in
 * its name.
 */
export function withKey(address: string): string {
  const [, video] = /^\/embed6\?video=([^&]+)$/.exec(address) ?? [];
  if (video) return `${address}&key=${keyTo(decodeURIComponent(video))}`;
  return address
    .replace(/^\/media\/(?=streams\/([^/]+)\/)/, (_media, name: string) => `/media/open/${keyTo(name)}/`)
    .replace(/^\/hosted\/invoices\/(?=(\w+)\.pdf$)/, (room, id: string) => `${room}${keyTo(id)}/`);
}

/** The playlist of a sound stream is asked for by a name that carries the beginnings of the app's id and of the item's own. */
function plainName(file: string, name: string, videoAppId: string): string {
  const salt = videoAppId.slice(0, 16) + name.slice(0, 16);
  return file.replace(`/playlist-${salt}.m3u8`, '/playlist.m3u8');
}

/** The file behind a media path, or nothing when it is a stream without its key. Films shared by trailers need none. */
export function openedFile(path: string, videoAppId = ''): string | undefined {
  const [, key = null, file = path] = /^open\/([^/]+)\/(.+)$/.exec(path) ?? [];
  const [room, name = ''] = file.split('/');
  if (room !== 'streams') return file;
  return opens(name, key) ? plainName(file, name, videoAppId) : undefined;
}
