type PhoneWindow = Window & {
  eval(script: string): void;
  ReactNativeWebView?: { postMessage(text: string): void };
};

/**
 * Runs a script in the page of a frame, which can write to the app as in a phone's web view. Pages of another origin keep
 * their window to themselves: there it does nothing.
 */
export function runLikePhone(page: Window | null | undefined, script: string, hear: (text: string) => void) {
  try {
    const phone = page as PhoneWindow;
    phone.ReactNativeWebView ??= { postMessage: hear };
    phone.eval(script);
  } catch (error) {
    if ((error as Error).name !== 'SecurityError') console.error('A script failed in a page:', error);
  }
}
