export interface Fetch {
  address: string;
  /** Where the file is to lie. */
  path: string;
  /** Bytes; `total` is 0 while it is not known. */
  onProgress?(here: number, total: number): void;
  /** Ends the transfer, which then fails. What has come stays. */
  signal?: AbortSignal;
}

/** Files that the app keeps on the phone. A path is "<folder>/<name>" and holds wherever the system moves the app. */
export interface Files {
  /** Where pictures and players find the file; nothing when there is none. */
  addressOf(path: string): Promise<string | undefined>;
  /**
   * Fetches a file straight onto the disk. It goes on after what an earlier try has left, where the server can do that,
   * and begins anew elsewhere. It fails for every answer that is not the file.
   */
  fetch(request: Fetch): Promise<void>;
  /** Lays a text down as a file, in place of an earlier one, and tells where players find it. */
  write(path: string, text: string): Promise<string>;
  /** Whether the file begins as a page, a message or a stream's list does: some servers send these in place of a film. */
  isText(path: string): Promise<boolean>;
  removeFolder(folder: string): Promise<void>;
}
