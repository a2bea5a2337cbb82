import { useImperativeHandle } from 'react';
import { vi } from 'vitest';
import type { WebPageProps } from '../../src/platform/webView/contract';

/** The page from elsewhere that a screen has framed last, all that such pages were told, and what was run in them. */
const frame = vi.hoisted(() => ({ page: undefined as WebPageProps | undefined, told: [] as unknown[], ran: [] as string[] }));
export { frame };

vi.mock('../../src/platform/webView', () => ({
  WebPageFrame(page: WebPageProps) {
    frame.page = page;
    useImperativeHandle(page.ref, () => ({
      post: (message) => void frame.told.push(message),
      run: (script) => void frame.ran.push(script),
    }));
    return null;
  },
}));
