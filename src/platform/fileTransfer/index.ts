/*
 * Uploads a file from the phone's disk through Expo's file system, which reports progress and
 * takes the signal that ends it. Each upload first waits for `transfersMayBegin`. Any HTTP status
 * resolves, so callers must check it themselves.
 */
import { File, UploadType } from 'expo-file-system';
import { transfersMayBegin } from '../files/filmFiles';
import type { FileTransfer } from './contract';

/** The file system knows files by their URI; callers may hold a plain path. */
const open = (address: string) => new File(address.startsWith('/') ? `file://${encodeURI(address)}` : address);

export const fileTransfer = {
  exists: async (address) => open(address).exists,
  async put({ address, file, headers, onProgress, signal }) {
    // The contract also allows a browser's file object, which this platform refuses before
    // anything starts.
    if (typeof file !== 'string') throw new Error('A phone sends files by their address.');
    await transfersMayBegin();
    const { status } = await open(file).upload(address, {
      httpMethod: 'PUT',
      uploadType: UploadType.BINARY_CONTENT,
      headers,
      signal,
      onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
    });
    return { status };
  },
} satisfies FileTransfer;
