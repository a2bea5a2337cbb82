import { Toast } from '../../base/Toast';
import { documents } from '../../platform/documents';

const READABLE = new Set(['jpg', 'jpeg', 'png', 'pdf']);
const ATTEMPTS = 3;

function refuse(text: string): false {
  Toast.showWarning(text);
  return false;
}

/**
 * Hands over the invoice that `getAddress` finds: a phone shows it, a browser keeps it. Some let no page be opened so long
 * after the press. Answers whether it could; if not, the viewer has been told why.
 */
export async function openInvoice(getAddress: () => Promise<string | undefined>): Promise<boolean> {
  const address = await getAddress().catch((error) => void console.error('The invoice could not be had:', error));
  if (typeof address !== 'string' || !address) return refuse('Failed to download the file');

  const name = address.slice(address.lastIndexOf('/') + 1);
  if (!READABLE.has(name.slice(name.lastIndexOf('.') + 1).toLowerCase())) return refuse('Unsupported File Format');

  try {
    for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) if (await documents.open(address, name)) return true;
    return refuse('Failed to preview/download the file');
  } catch (error) {
    console.error('The invoice could not be shown:', error);
    return refuse('You may not have a proper app for viewing this content');
  }
}
