import { scriptLiteral } from '../../base/scriptLiteral';

/** Posts a message to the page of this origin alone: it may have led the view elsewhere. HTML without an address has none. */
export const postScript = (message: unknown, origin: string | undefined) =>
  `if (${origin ? `location.origin === ${scriptLiteral(origin)}` : 'true'}) window.postMessage(${scriptLiteral(message)}, '*');`;
