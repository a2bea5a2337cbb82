import { PlatformUtility } from '../../base/PlatformUtility';
import { fileTransfer } from '../../platform/fileTransfer';
import { Refusal } from '../base/reply';
import { SDK } from '../base/SDK';

interface SignedAddress {
  /** Takes one PUT. */
  signedUrl: string;
  /** Where the file can be read afterwards. */
  fileUrl: string;
}

/** A browser's file object, or the address of a file on the phone. */
type UploadFile = Blob | string;
/** Told whole percentages. */
export type OnProgress = (percent: number) => void;

/** What the storage doesn't take, whoever brings it and however often. Any other failure may pass. */
const REFUSALS: Record<number, string> = { 413: 'This file is too large.', 415: 'Files of this kind are not taken.' };

const ANY_TYPE = 'application/octet-stream';

/**
 * Puts a file into the operator's storage. The back end only signs the address; the bytes go straight
 * there.
 */
export class FileUploader extends SDK {
  constructor() {
    super('file-upload');
  }

  getPreSignedUrl = (name: string, contentType: string, folder: string) =>
    this.write<SignedAddress>({
      verb: 'post',
      path: 'gcpStorageSignedURL',
      body: { fileName: `${folder}/${name}`, contentType },
    });

  /** Resolves with the address of the stored file. */
  async uploadFileToGCP(
    name: string,
    folder: string,
    contentType: string,
    file: UploadFile,
    onProgress?: OnProgress,
    signal?: AbortSignal,
  ) {
    try {
      const { signedUrl, fileUrl } = await this.getPreSignedUrl(name, contentType, folder);
      await this.uploadFileByPUT(signedUrl, file, contentType, onProgress, signal);
      return PlatformUtility.isIOS() ? this.addCacheBuster(fileUrl) : fileUrl;
    } catch (error) {
      console.error('error while uploading the file: ', error);
      throw error;
    }
  }

  async uploadIosFileToGCP(name: string, folder: string, contentType: string, address: string, onProgress?: OnProgress) {
    try {
      const { signedUrl, fileUrl } = await this.getPreSignedUrl(name, contentType, folder);
      const path = this.normalizeIOSUri(address);
      if (!(await fileTransfer.exists(path))) throw new Error(`File does not exist at path: ${path}`);
      await this.uploadIosFileByPUT(signedUrl, path, contentType, onProgress);
      return this.addCacheBuster(fileUrl);
    } catch (error) {
      console.error('error while uploading the file: ', error);
      throw error;
    }
  }

  async uploadFileByPUT(
    signedUrl: string,
    file: UploadFile,
    contentType?: string,
    onProgress?: OnProgress,
    signal?: AbortSignal,
  ): Promise<void> {
    const isObject = typeof file !== 'string';
    if (PlatformUtility.isWeb() && !isObject) throw new Error('Invalid file object for web upload');
    const { status } = await fileTransfer.put({
      address: signedUrl,
      file: isObject || !PlatformUtility.isIOS() ? file : decodeURI(file),
      headers: {
        'Content-Type': contentType || (isObject && file.type) || ANY_TYPE,
        ...(PlatformUtility.isAndroid() && { 'x-ms-blob-type': 'BlockBlob' }),
      },
      onProgress: (sent, total) => total && onProgress?.(Math.round((sent / total) * 100)),
      signal,
    });
    if (REFUSALS[status]) throw new Refusal(REFUSALS[status]);
    onProgress?.(100);
    if (status < 200 || status > 299) throw new Error(`Upload failed with status ${status}`);
  }

  async uploadIosFileByPUT(signedUrl: string, path: string, contentType?: string, onProgress?: OnProgress) {
    const reply = await fileTransfer.put({
      address: signedUrl,
      file: path,
      headers: { 'Content-Type': contentType || ANY_TYPE },
      // The last per cent is the storage's confirmation.
      onProgress: (sent, total) => total && onProgress?.(Math.min(99, Math.round((sent / total) * 100))),
    });
    onProgress?.(100);
    if (reply.status !== 200) throw new Error(`Upload failed with status: ${reply.status}`);
    return reply;
  }

  normalizeIOSUri = (address: string) => (PlatformUtility.isIOS() ? address.replace(/^file:\/\//, '') : address);

  /** A new picture under a known address would else be shown from a cache. */
  addCacheBuster = (address: string) => `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}`;
}
