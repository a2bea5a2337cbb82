/** The last part of an attachment's address, as it is shown. */
export const attachmentName = (url: string) => url.split(/[?#]/, 1)[0]!.split('/').pop() ?? '';

/** The kind of file, as its name writes it. */
export const extensionOf = (url: string) => attachmentName(url).split('.').pop() ?? '';

/** The name under which the file may be kept. It comes from outside, so it can't lead out of its folder. */
export function safeFileName(url: string): string {
  let name = attachmentName(url);
  try {
    name = decodeURIComponent(name);
  } catch {
    // A lone "%" is part of the name.
  }
  return name.replace(/[^\p{L}\p{M}\p{N}._ -]/gu, '_').replace(/^[. ]+/, '') || 'attachment';
}
