import { expect, it, vi } from 'vitest';
import { pageOrigin } from './pageAddress';
import { postScript } from './postScript';

const HOME = 'http://tv.example:4000/';

it.each([
  ['https://Player.example/embed6?video=1', 'https://player.example'],
  ['https://player.example:443?x', 'https://player.example'],
  ['https://user:word@player.example:8443/', 'https://player.example:8443'],
  ['http://localhost:4000/embed6', 'http://localhost:4000'],
  ['http://127.0.0.1:80/', 'http://127.0.0.1'],
  ['http://tv.example:4000/media', 'http://tv.example:4000'],
  ['http://player.example/', undefined],
  ['http://localhost.evil.example/', undefined],
  ['javascript:alert(1)', undefined],
  ['java\nscript:alert(1)//https://player.example', undefined],
  ['file:///etc/hosts', undefined],
  ['data:text/html,hello', undefined],
  ['player.example', undefined],
  ['', undefined],
  [undefined, undefined],
])('%s is a page of %s', (address, origin) => expect(pageOrigin(address, HOME)).toBe(origin));

it.each([
  ['the quiz itself', 'https://quiz.example', 'https://quiz.example', 1],
  ['wherever it has led', 'https://quiz.example', 'https://elsewhere.example', 0],
  ['a page without an address', undefined, 'null', 1],
])('on a phone a message reaches %s, or not', (_name, meant, there, times) => {
  const window = { postMessage: vi.fn() };
  new Function('location', 'window', postScript({ token: '</script>' }, meant))({ origin: there }, window);
  expect(window.postMessage.mock.calls).toEqual(Array(times).fill([{ token: '</script>' }, '*']));
});
