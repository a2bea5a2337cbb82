import type { ReactNode, Ref } from 'react';

/** How a phone shows a page. A browser decides these for itself. */
export interface WebPageSettings {
  /** Scales a page that is wider than its view. */
  scalesPageToFit: boolean;
  javaScriptEnabled: boolean;
  domStorageEnabled: boolean;
  allowsFullscreenVideo: boolean;
  /** Videos play inside the page, not over it. */
  allowsInlineMediaPlayback: boolean;
  /** Nothing plays before the viewer has touched the page. */
  mediaPlaybackRequiresUserAction: boolean;
  originWhitelist: string[];
  showsVerticalScrollIndicator: boolean;
  bounces: boolean;
  scrollEnabled: boolean;
  sharedCookiesEnabled: boolean;
  setBuiltInZoomControls: boolean;
  /** Keeps nothing after the page is closed. */
  incognito: boolean;
}

export interface WebPage {
  /** Sends a window message to the page, and to nobody else: not before it has loaded, nor after it has led elsewhere. */
  post(message: unknown): void;
  /** Runs a script in the page. A browser lets nobody do that in a page of another origin: there it does nothing. */
  run(script: string): void;
}

export interface WebPageProps {
  ref?: Ref<WebPage>;
  /** Where the page lies. What is no web address is not opened (see `pageAddress`). */
  address?: string;
  /** The page itself, where it has no address. */
  html?: string;
  /** What a screen reader calls the page. */
  title?: string;
  settings?: Partial<WebPageSettings>;
  /** Runs in the page each time that it has loaded; not in a browser, as above. */
  script?: string;
  backgroundColor?: string;
  /** Comes again when the page has reloaded or gone elsewhere. */
  onLoad?(): void;
  /** A browser tells only of an address that is none. */
  onFail?(): void;
  /** A window message that the page has posted to its parent, which on a phone is itself. */
  onMessage?(message: unknown): void;
  /** What the page or a script in it has written straight to the app. Only phones have that channel. */
  onDirectMessage?(message: unknown): void;
}

/** A page from elsewhere. It fills its parent. */
export type WebPageView = (props: WebPageProps) => ReactNode;
