/** The checkout of a gateway that has one for phones alone. */
export { none as payOnPhone } from './none';
