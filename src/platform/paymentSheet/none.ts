/*
 * Answers every request with "unavailable", as a result and not as an error.
 */
import type { SheetEnd } from './contract';

export const none = async (_request?: unknown): Promise<SheetEnd> => ({ result: 'unavailable' });
