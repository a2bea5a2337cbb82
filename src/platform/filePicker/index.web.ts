import type { FilePicker, PickedFile } from './contract';

/** What every browser draws. */
const COMMON = /^image\/(jpeg|png|gif|webp|avif|svg\+xml)$/;
/** No browser's canvas is smaller, in points across. */
const LARGEST = 4096;

const describe = (file: File): PickedFile => ({ name: file.name, type: file.type, size: file.size, uri: URL.createObjectURL(file) });

/** A picture that this browser draws and others may not, such as an iPhone's own, drawn once for all of them. */
async function redraw(file: File, picture: ImageBitmap): Promise<File> {
  const scale = Math.min(1, LARGEST / Math.max(picture.width, picture.height));
  const canvas = Object.assign(document.createElement('canvas'), {
    width: Math.round(picture.width * scale),
    height: Math.round(picture.height * scale),
  });
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
  if (!drawn) throw new Error('The picture could not be drawn.');
  return new File([drawn], `${file.name.replace(/\.[^.]*$/, '')}.jpg`, { type: drawn.type });
}

/** A name is no proof: a file that is empty, or in a format that only other devices know, would be a picture to nobody. */
async function checked(file: File): Promise<PickedFile> {
  try {
    const picture = await createImageBitmap(file);
    const common = COMMON.test(file.type) ? file : await redraw(file, picture);
    picture.close();
    return describe(common);
  } catch {
    return { ...describe(file), type: 'application/octet-stream' };
  }
}

export const filePicker = {
  pick: (kind) =>
    new Promise((resolve) => {
      const chooser = Object.assign(document.createElement('input'), { type: 'file', accept: `${kind}/*`, hidden: true });
      const end = (file?: File) => {
        chooser.remove();
        resolve(file && (kind === 'image' ? checked(file) : describe(file)));
      };
      chooser.onchange = () => end(chooser.files?.[0]);
      chooser.oncancel = () => end();
      // Safari clears away what stands in no page, while somebody still chooses.
      document.body.append(chooser);
      chooser.click();
    }),
} satisfies FilePicker;
