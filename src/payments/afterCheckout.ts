const CLOSING = 600;

/** Whoever leads the buyer elsewhere waits for the checkout to close: it takes back a step of the browser's history. */
export const afterCheckout = () => new Promise<void>((resolve) => setTimeout(resolve, CLOSING));
