/*
 * Draws the browser's payment page with a parser, forms and a frame that only record what happens
 * to them. A page given as html has its form copied and submitted into the frame; one given as an
 * address goes straight into the frame's src. Messages are then sent through the window to see
 * which of them count as news from the gateway.
 */
import { createRoot } from 'test-renderer';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { PaymentPageProps } from './contract';
import { PaymentPage } from './index.web';

type Field = { name: string; value: string };
/** What the back end has made for the gateway, as the browser reads it. */
const made = { action: 'https://bank.example/pay', fields: [{ name: 'hash', value: 'x' }] as Field[] };
const sent: object[] = [];
/** A form that stands nowhere sends nothing. */
const placed: object[] = [];
/**
 * Serves for the form and for its inputs alike. Each call makes its own list, so the fields of two
 * forms never mix.
 */
const createElement = () => ({
  fields: [] as Field[],
  append(field: Field) {
    this.fields.push(field);
  },
  remove: () => undefined,
});

/** The gateway's page in its frame; an address on another host is nobody's to read. */
const bank = {
  // Throws as a browser does for a frame of another origin, so the page is reported without an
  // address.
  get location(): never {
    throw new Error('Blocked a frame.');
  },
};
// What a browser's frame has and a drawn one here lacks.
Object.defineProperty(Object.getPrototypeOf(createRoot().container), 'contentWindow', { get: () => bank });

/**
 * The handlers are new for each drawing, so their calls can be counted from nothing.
 */
const show = (page: PaymentPageProps['page']) => {
  const heard = { onPage: vi.fn(), onLoad: vi.fn(), onFail: vi.fn() };
  const drawing = createDrawing<PaymentPageProps, { name: string; src?: string; onLoad(): void }>(PaymentPage);
  return { heard, leave: drawing.leave, frame: drawing.draw({ page, title: 'Payment', ...heard }) };
};

beforeEach(() => {
  // The placed forms needn't be cleared: each is a new object and can't be mistaken for an earlier
  // one.
  sent.length = 0;
  // Built only when the parser is asked, so an action changed before the drawing counts. An empty
  // action stands for a page that has no form at all.
  const form = () => (made.action ? { method: 'post', getAttribute: () => made.action, querySelectorAll: () => made.fields } : null);
  vi.stubGlobal(
    'DOMParser',
    class {
      parseFromString = () => ({ querySelector: form });
    },
  );
  // The operation is taken from the prototype, not from the form, so it has to exist here. It
  // keeps a copy of the form, and only of one that is in the body at that moment.
  vi.stubGlobal(
    'HTMLFormElement',
    class {
      submit(this: object) {
        if (placed.includes(this)) sent.push({ ...this });
      }
    },
  );
  vi.stubGlobal('document', { createElement, body: { append: (form: object) => void placed.push(form) } });
});

it('a payment’s form goes to the gateway in its frame, with all that it carries', () => {
  const { frame, heard } = show({ html: '<form>' });
  // The target has to be the very name of the frame, or the gateway would open elsewhere.
  expect(sent).toEqual([expect.objectContaining({ method: 'post', action: made.action, target: frame.name })]);
  expect(sent[0]).toMatchObject({ fields: made.fields });
  expect(heard.onFail).not.toHaveBeenCalled();
});

// The first case ends at the missing form, the second at the check for http or https.
it.each(['', 'javascript:steal()'])('a page whose form leads to "%s" has failed, and runs nothing', (action) => {
  const usual = made.action;
  made.action = action;
  const { heard } = show({ html: '<form>' });
  // The record is shared by all tests, so it is put back before anything can fail.
  made.action = usual;
  expect([sent, heard.onFail.mock.calls.length]).toEqual([[], 1]);
});

it('only the gateway’s own page tells that it has gone on, until the payment is left', () => {
  const { frame, heard, leave } = show({ address: 'https://bank.example/pay' });
  expect([frame.src, sent]).toEqual(['https://bank.example/pay', []]);
  const say = (source: object) => void window.dispatchEvent(Object.assign(new Event('message'), { source }));
  // A message from any other window is passed over, whatever it says.
  say({});
  expect(heard.onPage).not.toHaveBeenCalled();
  say(bank);
  // One call, with undefined: the page has changed, but its address can't be read.
  expect(heard.onPage.mock.calls).toEqual([[undefined]]);
  frame.onLoad();
  expect(heard.onLoad).toHaveBeenCalledTimes(1);
  leave();
  // Leaving has taken the listener off the window, so the count stays at one.
  say(bank);
  expect(heard.onPage).toHaveBeenCalledTimes(1);
});
