/** A browser casts its own tabs, and tells no page of it. */
export { none as cast } from './none';
