import type { FilePicker } from './contract';

export const filePicker = {
  pick: (kind) =>
    new Promise((resolve) => {
      const chooser = Object.assign(document.createElement('input'), { type: 'file', accept: `${kind}/*` });
      chooser.onchange = () => {
        const file = chooser.files?.[0];
        resolve(file && { name: file.name, type: file.type, size: file.size, uri: URL.createObjectURL(file) });
      };
      chooser.oncancel = () => resolve(undefined);
      chooser.click();
    }),
} satisfies FilePicker;
