/** What a hosted player page tells the app. One message may carry several of these. */
export interface PlayerMessage {
  /** A position report: seconds. */
  currentTime?: number;
  duration?: number;
  ended?: boolean;
  /** The viewer leaves: by the page's back button, by its full-screen button. */
  back?: boolean;
  exitPlayer?: boolean;
  enterPIP?: boolean;
  /** Levels that a finger on the picture has set. The first name is spelt so by the page. */
  currentBrightnes?: number;
  currentVolume?: number;
}

type Said = Readonly<Record<string, unknown>>;

const isRecord = (message: unknown): message is Said =>
  typeof message === 'object' && message !== null && !Array.isArray(message);

/** Fields of the page's window messages, in their order, and what each comes to. */
const RELAYED: Record<string, (said: Said) => Said> = {
  backButtonClick: () => ({ back: true }),
  currentBrightnes: ({ currentBrightnes }) => ({ currentBrightnes }),
  currentVolume: ({ currentVolume }) => ({ currentVolume }),
  cpip: () => ({ enterPIP: true }),
  currentTime: (said) => said,
};

/** The window hears much that isn't meant for the app, what the app itself has said among it. */
export function relay(message: unknown): Said[] {
  if (!isRecord(message)) return [];
  return Object.entries(RELAYED).flatMap(([field, toMessage]) => (message[field] ? [toMessage(message)] : []));
}

const toNumber = (value: unknown) => {
  const number = typeof value === 'string' && value ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

/** A message as the app acts on it. The page is from elsewhere: a field that isn't what it should be is left out. */
export function readPlayerMessage(message: unknown): PlayerMessage {
  if (!isRecord(message)) return {};
  return {
    currentTime: toNumber(message.currentTime),
    duration: toNumber(message.duration),
    ended: Boolean(message.ended),
    back: Boolean(message.back),
    exitPlayer: Boolean(message.exitPlayer),
    enterPIP: Boolean(message.enterPIP),
    currentBrightnes: toNumber(message.currentBrightnes),
    currentVolume: toNumber(message.currentVolume),
  };
}
