import type { FilePicker } from './contract';

/** A name is no proof: a file that is empty, or in a format that only some devices know, would be a picture to nobody. */
const typeOf = (file: File, kind: string): Promise<string> | string =>
  kind === 'image'
    ? createImageBitmap(file).then(
        (picture) => (picture.close(), file.type),
        () => 'application/octet-stream',
      )
    : file.type;

export const filePicker = {
  pick: (kind) =>
    new Promise((resolve) => {
      const chooser = Object.assign(document.createElement('input'), { type: 'file', accept: `${kind}/*` });
      chooser.onchange = async () => {
        const file = chooser.files?.[0];
        resolve(file && { name: file.name, type: await typeOf(file, kind), size: file.size, uri: URL.createObjectURL(file) });
      };
      chooser.oncancel = () => resolve(undefined);
      chooser.click();
    }),
} satisfies FilePicker;
