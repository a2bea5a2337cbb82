import type { ScreenCapture } from './contract';

/** No page can keep a browser from taking pictures of it. */
export const screenCapture = { setBlocked: (_blocked: boolean) => undefined } satisfies ScreenCapture;
