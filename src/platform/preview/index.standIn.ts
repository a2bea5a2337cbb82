/*
 * Reads the name from the address: `?preview=x` gives "x", no parameter gives null.
 */
import type { Preview } from './contract';

export const previewed: Preview = () => new URLSearchParams(window.location.search).get('preview');
