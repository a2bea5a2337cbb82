import { ROUTES } from './routes';

/** Screens of the moment: nobody shares their address. */
const OF_THE_MOMENT = ['no-internet', 'not-found'];

/**
 * First words of the links that open the phone app: those of all screens. A page of the customer's own has a word of theirs,
 * and the addresses to which sign-ins and payments come back stay in the browser in which they began.
 */
export const linkWords = Object.values(ROUTES)
  .map(({ path = '' }) => path.split('/')[0]!)
  .filter((word) => word && !word.startsWith(':') && !OF_THE_MOMENT.includes(word));
