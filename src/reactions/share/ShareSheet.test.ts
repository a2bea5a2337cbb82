import type { ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { ShareSheet } from './ShareSheet';

interface Row {
  disabled: boolean;
  onPress(): void;
}

const app = vi.hoisted(() => ({ isIPhone: false, fails: false, done: [] as unknown[], rows: [] as Row[] }));
vi.mock('../../base/PlatformUtility', () => ({ PlatformUtility: { isIOS: () => app.isIPhone } }));
vi.mock('../../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../../component/UI/sheet/ActionSheet', () => ({ ActionSheet: ({ renderItem }: { renderItem(): ReactNode }) => renderItem() }));
vi.mock('../../component/UI/sheet/SheetHandle', () => ({ SheetHandle: () => null }));
vi.mock('../../component/UI/Touchable', () => ({
  Touchable(row: Row) {
    app.rows.push(row);
    return null;
  },
}));
vi.mock('../../core/form', () => ({ formStyles: () => () => ({}) }));
vi.mock('../../core/text/Text', () => ({ Text: () => null }));
vi.mock('../../platform/clipboard', () => ({ clipboard: { copy: async (text: string) => app.done.push(text) } }));
vi.mock('../../platform/share', () => ({
  share: {
    async sendTo(...sent: unknown[]) {
      if (app.fails) throw new Error('There is no such app');
      app.done.push(sent);
    },
  },
}));

const url = 'https://tv.example/reels/x/7';
const shared = { message: `Look: ${url} !`, url };

function open() {
  const { draw } = createDrawing(ShareSheet);
  app.rows.length = 0;
  draw({
    visible: true,
    oncloseHandler: () => app.done.push('closed'),
    openShareHandler: () => app.done.push('more'),
    getShareOption: () => shared,
  });
  return [...app.rows];
}
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => void Object.assign(app, { isIPhone: false, fails: false, done: [] }));

it.each<[string, number, unknown[]]>([
  ['Whatsapp', 0, [['whatsapp', shared], 'closed']],
  // It would show the link twice.
  ['Telegram', 1, [['telegram', { message: shared.message }], 'closed']],
  ['the clipboard', 2, [url]],
  ['another app', 3, ['more']],
])('what is shared goes to %s', async (_where, place, done) => {
  open()[place]!.onPress();
  await settled();
  expect(app.done).toEqual(done);
});

it('without the app the sheet stays; an iPhone has its own alone', async () => {
  app.fails = true;
  open()[0]!.onPress();
  await settled();
  expect(app.done).toEqual([]);
  app.isIPhone = true;
  const rows = open();
  rows[0]!.onPress();
  expect([rows.length, app.done]).toEqual([1, ['more']]);
});
