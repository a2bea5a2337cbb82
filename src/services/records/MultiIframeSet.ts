/**
 * A titled group of framed pages, each with its own `status` switch.
 */
export interface MultiIframe {
  title: string;
  url: string;
  thumbnail?: string;
  /** 1 = shown. */
  status: number;
}

export interface MultiIframeSet {
  title: string;
  iframes: MultiIframe[];
}
