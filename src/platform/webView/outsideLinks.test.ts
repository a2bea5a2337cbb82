import { beforeEach, expect, it, vi } from 'vitest';

const browser = vi.hoisted(() => ({ open: vi.fn() }));
vi.mock('../browser', () => ({ browser }));

import { outsideLinks } from './outsideLinks';

beforeEach(() => void browser.open.mockClear());

it.each([
  ['about:blank', true, 'loads'],
  ['https://player.example/next', true, 'loads'],
  ['mailto:help@example.com', true, 'opens outside'],
  // Android tells of no frames.
  ['tel:0301234', undefined, 'opens outside'],
  ['itms-apps://store.example/app', false, 'loads'],
])('%s in place of a page (in the top frame: %s) %s', (url, isTopFrame, happens) => {
  const loads = outsideLinks.onShouldStartLoadWithRequest({ url, isTopFrame } as never);
  expect([loads, browser.open.mock.calls]).toEqual(happens === 'loads' ? [true, []] : [false, [[url]]]);
});
