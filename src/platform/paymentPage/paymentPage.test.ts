/*
 * Draws the phone's payment page with a web view that is only a name, and calls the view's props
 * as the phone would. What they answer, and the list of opened addresses, show which links load in
 * the view and which go to an app.
 */
import type { WebViewProps } from 'react-native-webview';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { PaymentPageProps } from './contract';

vi.mock('react-native-webview', () => ({ WebView: 'WebView' }));
/**
 * Mocks are moved above the imports and constants, so what they use has to be hoisted with them.
 */
const opened = vi.hoisted((): string[] => []);
vi.mock('../browser', () => ({ browser: { open: async (address: string) => void opened.push(address) } }));

/** Without its ending it would be the browser's. */
const PHONE = './index.tsx';

it('a payment goes from page to page and to the buyer’s payment app, and is never begun anew by a drawing', async () => {
  const { PaymentPage } = (await import(PHONE)) as typeof import('./index');
  const onPage = vi.fn();
  const props = { title: 'Payment', onPage, onLoad: () => undefined, onFail: vi.fn() };
  const { draw } = createDrawing<PaymentPageProps, WebViewProps>(PaymentPage);
  const view = draw({ ...props, page: { address: 'https://bank.example/pay' } });
  // The second drawing brings an equal but new page record. The source must still be the same
  // object, or the view would load the payment again.
  expect(draw({ ...props, page: { address: 'https://bank.example/pay' } }).source).toBe(view.source);

  // What is not on its list, the view itself refuses.
  const mayLoad = (url: string) => view.originWhitelist!.includes('*') && view.onShouldStartLoadWithRequest!({ url } as never);
  // The link to an app is refused by the view and handed on in the same step.
  expect([mayLoad('https://bank.example/code'), mayLoad('upi://pay?pa=shop')]).toEqual([true, false]);
  expect(opened).toEqual(['upi://pay?pa=shop']);

  // The empty address is dropped, so a single call is left.
  for (const url of ['', 'https://shop.example/paid?order=1']) view.onNavigationStateChange!({ url } as never);
  expect(onPage.mock.calls).toEqual([['https://shop.example/paid?order=1']]);
  view.onError!(undefined as never);
  expect(props.onFail).toHaveBeenCalled();

  // A drawing of its own is needed, since the first one keeps the source that it began with.
  const made = createDrawing<PaymentPageProps, WebViewProps>(PaymentPage).draw({ ...props, page: { html: '<form>' } });
  expect(made.source).toEqual({ html: '<form>' });
});
