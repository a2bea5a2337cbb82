import { pause } from '../base/pause';

const CLOSING = 600;

/** Whoever leads the buyer elsewhere waits for the checkout to close: it takes back a step of the browser's history. */
export const afterCheckout = () => pause(CLOSING);
