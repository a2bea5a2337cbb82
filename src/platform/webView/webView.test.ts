import vm from 'node:vm';
import type { WebViewProps } from 'react-native-webview';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { WebPage, WebPageProps } from './contract';

vi.mock('react-native-webview', () => ({ WebView: 'WebView' }));
vi.mock('../browser', () => ({ browser: { open: async () => undefined } }));

/** Without its ending it would be the browser's. */
const PHONE = './index.tsx';

/** A phone's view with a page in it, which runs what the app has it run. */
async function open(props: WebPageProps, origin = 'https://quiz.example') {
  const { WebPageFrame } = (await import(PHONE)) as typeof import('./index');
  const drawing = createDrawing<WebPageProps, WebViewProps & { ref: { current: unknown } }>(WebPageFrame);
  const view = drawing.draw(props);
  const page = Object.assign(new EventTarget(), {
    location: { origin },
    got: [] as unknown[],
    ReactNativeWebView: { postMessage: (data: string) => view.onMessage!({ nativeEvent: { data } } as never) },
    postMessage: (data: unknown) => void page.dispatchEvent(Object.assign(new Event('message'), { data })),
  });
  page.addEventListener('message', (event) => page.got.push((event as MessageEvent).data));
  const scope = vm.createContext({
    ...page,
    window: page,
    addEventListener: page.addEventListener.bind(page),
  });
  const run = (code: string) => vm.runInContext(code, scope) as unknown;
  if (view) {
    view.ref.current = { injectJavaScript: run };
    // Some phones complain of a script without a value.
    expect(run(view.injectedJavaScript!)).toBe(true);
  }
  return { draw: drawing.draw, view, page, run };
}

const heard: unknown[] = [];
const hear = (name: string) => (told?: unknown) => void heard.push([name, told]);
const listeners = { onMessage: hear('message'), onDirectMessage: hear('direct'), onLoad: hear('load'), onFail: hear('fail') };
beforeEach(() => void (heard.length = 0));

it('the app and its page talk to each other, and nobody else hears it', async () => {
  const ref: { current: WebPage | null } = { current: null };
  const props = { ref, address: 'https://quiz.example/a', script: 'var own = 1', ...listeners };
  const { page, run, view, draw } = await open(props);
  ref.current!.post({ user: 'asha' });
  expect(page.got).toEqual([{ user: 'asha' }]);
  run(`ReactNativeWebView.postMessage('{"done":true}'); ReactNativeWebView.postMessage('plain')`);
  expect([run('own'), heard]).toEqual([
    1,
    [
      ['message', { user: 'asha' }],
      ['direct', { done: true }],
      ['direct', 'plain'],
    ],
  ]);
  // What leads to another app would be an error page here.
  expect(view.onShouldStartLoadWithRequest!({ url: 'mailto:help@quiz.example', isTopFrame: true } as never)).toBe(false);
  expect(view.source).toEqual({ uri: 'https://quiz.example/a' });
  // Another source would load the page anew.
  expect(draw({ ...props }).source).toBe(view.source);

  const elsewhere = await open(props, 'https://evil.example');
  ref.current!.post({ user: 'asha' });
  expect(elsewhere.page.got).toEqual([]);
});

it.each(['file:///data/secrets', 'http://quiz.example/a', undefined])(
  '%s is not opened, and whoever waits for it is told',
  async (address) => {
    expect((await open({ address, ...listeners })).view).toBeUndefined();
    expect(heard).toEqual([['fail', undefined]]);
  },
);

it('a page without an address is shown, and one that has died is told of', async () => {
  const { view } = await open({ html: '<p>Hello</p>', ...listeners }, 'null');
  expect(view.source).toEqual({ html: '<p>Hello</p>' });
  for (const tell of [view.onLoad, view.onError, view.onRenderProcessGone, view.onContentProcessDidTerminate]) tell!(undefined as never);
  expect(heard.map((each) => (each as unknown[])[0])).toEqual(['load', 'fail', 'fail', 'fail']);
});
