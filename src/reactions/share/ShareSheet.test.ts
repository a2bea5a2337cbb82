import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../../tests/unit/screen';
import { wear } from '../../../tests/unit/wear';
import { ShareSheet } from './ShareSheet';

const app = vi.hoisted(() => ({ isIPhone: false, done: [] as unknown[], send: async (..._sent: unknown[]): Promise<void> => undefined }));
vi.mock('../../base/PlatformUtility', async (real) => {
  const { PlatformUtility, ...rest } = await real<typeof import('../../base/PlatformUtility')>();
  return { ...rest, PlatformUtility: { ...PlatformUtility, isIOS: () => app.isIPhone } };
});
vi.mock('../../platform/clipboard', () => ({ clipboard: { copy: async (text: string) => app.done.push(text) } }));
vi.mock('../../platform/share', () => ({ share: { sendTo: (...sent: unknown[]) => app.send(...sent) } }));

const url = 'https://tv.example/reels/x/7';
const shared = { message: `Look: ${url} !`, url };

const open = () =>
  openScreen(() =>
    createElement(ShareSheet, {
      visible: true,
      oncloseHandler: () => app.done.push('closed'),
      openShareHandler: () => app.done.push('more'),
      getShareOption: () => shared,
    }),
  );

beforeEach(() => {
  wear();
  Object.assign(app, { isIPhone: false, done: [], send: async (...sent: unknown[]) => void app.done.push(sent) });
});

it.each<[string, unknown[]]>([
  ['Whatsapp', [['whatsapp', shared], 'closed']],
  // It would show the link twice.
  ['Telegram', [['telegram', { message: shared.message }], 'closed']],
  ['Copy', [url]],
  ['More Options', ['more']],
])('what is shared goes where "%s" says', async (name, done) => {
  const { buttons, press } = open();
  press(name);
  await vi.waitFor(() => expect(app.done).toEqual(done));
  if (name === 'Copy') await vi.waitFor(() => expect(buttons()).toContain('Copied'));
});

it('nobody sends anything twice; without the app the sheet stays, and an iPhone has its own alone', async () => {
  let refuse = () => {};
  app.send = () => new Promise((_resolve, reject) => (refuse = () => reject(new Error('There is no such app'))));
  const { buttons, press } = open();
  press('Whatsapp');
  expect(buttons()).not.toContain('Telegram');
  await vi.waitFor(() => (refuse(), expect(buttons()).toContain('Telegram')));
  expect(app.done).toEqual([]);
  app.isIPhone = true;
  const phone = open();
  expect(phone.buttons()).not.toContain('Whatsapp');
  phone.press('More Options');
  expect(app.done).toEqual(['more']);
});
