import type { SheetEnd } from './contract';

export const none = async (): Promise<SheetEnd> => ({ result: 'unavailable' });
