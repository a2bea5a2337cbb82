export interface FileUpload {
  address: string;
  /** A browser's file object, or the address of a file on the device. */
  file: Blob | string;
  headers: Record<string, string>;
  /** `total` is 0 while the size is not known. */
  onProgress?(sent: number, total: number): void;
  /** Ends the transfer, which then fails. */
  signal?: AbortSignal;
}

/** Sends files as they lie on the device, without reading them into memory. */
export interface FileTransfer {
  exists(address: string): Promise<boolean>;
  /** PUTs the file and resolves with the HTTP status. It fails when no reply came. */
  put(upload: FileUpload): Promise<{ status: number }>;
}
