import type { runLikePhone as run } from './runLikePhone.standIn';

/** A browser runs no scripts in the pages of others; only the build that stands for a phone does. */
export const runLikePhone: typeof run = () => undefined;
