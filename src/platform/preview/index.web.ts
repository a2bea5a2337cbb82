/*
 * Answers null whatever the page's address holds.
 */
import type { Preview } from './contract';

export const previewed: Preview = () => null;
