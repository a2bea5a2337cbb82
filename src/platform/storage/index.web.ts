/*
 * Keeps the web app's entries in `localStorage`, under a prefix of their own.
 */
import { browserStore } from './browserStore';

export const storage = browserStore(() => window.localStorage, 'vantor:');
