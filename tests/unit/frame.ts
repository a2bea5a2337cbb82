import { useImperativeHandle } from 'react';
import { vi } from 'vitest';
import type { WebPageProps } from '../../src/platform/webView/contract';

/** The page from elsewhere that a screen has framed last, and all that such pages were told. */
const frame = vi.hoisted(() => ({ page: undefined as WebPageProps | undefined, told: [] as unknown[] }));
export { frame };

vi.mock('../../src/platform/webView', () => ({
  WebPageFrame(page: WebPageProps) {
    frame.page = page;
    useImperativeHandle(page.ref, () => ({ post: (message) => void frame.told.push(message), run() {} }));
    return null;
  },
}));
