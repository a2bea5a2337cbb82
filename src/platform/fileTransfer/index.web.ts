import type { FileTransfer } from './contract';

const read = async (address: string) => (await fetch(address)).blob();

export const fileTransfer = {
  // The page's own files go by "blob:" addresses, which live as long as the page.
  exists: (address) => read(address).then(Boolean, () => false),
  async put({ address, file, headers, onProgress, signal }) {
    const content = typeof file === 'string' ? await read(file) : file;
    return new Promise((resolve, reject) => {
      // `fetch` does not tell how much it has sent.
      const request = new XMLHttpRequest();
      request.open('PUT', address);
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.upload.onprogress = ({ loaded, total, lengthComputable }) => onProgress?.(loaded, lengthComputable ? total : 0);
      request.onload = () => resolve({ status: request.status });
      request.onerror = () => reject(new Error('Upload failed'));
      request.onabort = () => reject(new Error('Upload cancelled'));
      signal?.addEventListener('abort', () => request.abort());
      if (signal?.aborted) reject(new Error('Upload cancelled'));
      else request.send(content);
    });
  },
} satisfies FileTransfer;
