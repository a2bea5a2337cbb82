export interface Shared {
  /** What is sent; for an item its link. */
  message: string;
  url?: string;
  /** The words that go with it. */
  title?: string;
}

/** Apps that something can be handed to without the system's sheet. */
export type ShareTarget = 'whatsapp' | 'telegram';

/** "copied": there is no sheet here, and the link lies in the clipboard instead. */
export type ShareResult = 'shared' | 'cancelled' | 'copied';

export interface Share {
  /** The system's own sheet. Fails when it can't open. */
  open(shared: Shared): Promise<ShareResult>;
  /** Fails when the app isn't there. */
  sendTo(target: ShareTarget, shared: Pick<Shared, 'message' | 'url'>): Promise<void>;
}
