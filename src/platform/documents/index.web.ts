import type { Documents } from './contract';

function press(address: string, name?: string) {
  const link = document.createElement('a');
  Object.assign(link, { href: address, target: '_blank', rel: 'noopener noreferrer', ...(name && { download: name }) });
  link.click();
}

/** The browser keeps the file with its other downloads. */
export const documents: Documents = {
  async open(address, name) {
    const reply = await fetch(address).catch(() => undefined);
    // A server that lets no other site read its files can still show them in a page of their own.
    if (!reply) {
      press(address);
      return true;
    }
    if (!reply.ok) return false;
    const file = URL.createObjectURL(await reply.blob());
    press(file, name);
    setTimeout(() => URL.revokeObjectURL(file), 60000);
    return true;
  },
};
