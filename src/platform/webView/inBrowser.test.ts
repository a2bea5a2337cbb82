import { createRef } from 'react';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { WebPage, WebPageProps } from './contract';
import { WebPageFrame } from '.';

interface Frame {
  ref: { current: unknown };
  src?: string;
  sandbox: string;
  onLoad(): void;
}

/** The window of the page in the frame, and what it was told. */
const page = { postMessage: vi.fn() };
const say = (data: unknown, source: object = page, origin = 'https://films.example') =>
  window.dispatchEvent(Object.assign(new Event('message'), { data, source, origin }));

const heard = { message: vi.fn(), load: vi.fn(), fail: vi.fn() };
function open(props: WebPageProps) {
  const ref = createRef<WebPage>();
  const { draw, leave } = createDrawing<WebPageProps, Frame>(WebPageFrame);
  onTestFinished(leave);
  const frame = draw({ ref, title: 'Film', onMessage: heard.message, onLoad: heard.load, onFail: heard.fail, ...props });
  if (frame) frame.ref.current = { contentWindow: page };
  return { post: (message: string) => ref.current!.post(message), frame, leave };
}

beforeEach(() => void vi.clearAllMocks());

it('the app hears the page in its frame alone, and only as long as that is there', () => {
  const { leave } = open({ address: 'https://films.example/1' });
  say('play');
  say('play', {});
  say('play', page, 'https://other.example');
  expect(heard.message.mock.calls).toEqual([['play']]);
  leave();
  say('play');
  expect(heard.message).toHaveBeenCalledTimes(1);
});

it('a page is told nothing before it can hear, and nobody who has taken its place is', () => {
  const { frame, post } = open({ address: 'https://films.example/1' });
  post('who you are');
  expect(page.postMessage).not.toHaveBeenCalled();
  frame.onLoad();
  expect(heard.load).toHaveBeenCalledTimes(1);
  post('who you are');
  expect(page.postMessage.mock.calls).toEqual([['who you are', 'https://films.example']]);
  frame.ref.current = { contentWindow: { postMessage: page.postMessage } };
  post('who you are');
  expect(page.postMessage).toHaveBeenCalledTimes(1);
});

it('a page that speaks before it has loaded gets its answer at once', () => {
  const { post } = open({ address: 'https://films.example/1' });
  heard.message.mockImplementationOnce(() => post('who you are'));
  say('who are you?');
  expect(page.postMessage).toHaveBeenCalledTimes(1);
});

it('a page without an address is written into an empty one, apart from everything that the app stores', () => {
  const { frame } = open({ html: '<p>Terms</p>' });
  expect(frame.sandbox).not.toContain('allow-same-origin');
  frame.onLoad();
  expect([page.postMessage.mock.calls, heard.load.mock.calls]).toEqual([[['<p>Terms</p>', '*']], []]);
  frame.onLoad();
  expect(heard.load).toHaveBeenCalledTimes(1);
  say('ready', page, 'null');
  expect(heard.message).toHaveBeenCalledTimes(1);
});

it.each(['javascript:alert(1)', undefined])('%s opens no page', (address) => {
  expect(open({ address }).frame).toBeUndefined();
  expect(heard.fail).toHaveBeenCalledTimes(1);
});
