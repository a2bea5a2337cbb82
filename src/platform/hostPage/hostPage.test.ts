/*
 * Tests the browser's host page against a faked window: messages from the page around it, the
 * answer of a sign-on, the sign-in that a server has written, and leaving. The fake is one object
 * for all tests, so some of them change its location or clear its mocks first.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { hostPage } from '.';

const KNOWN = 'https://shop.example';
/**
 * A real event target, so that listeners are called as in a browser.
 */
const page = Object.assign(new EventTarget(), {
  parent: { postMessage: vi.fn() } as object,
  location: new URL('http://localhost:4000/'),
  history: { state: { id: 'home' }, replaceState: vi.fn() },
});
/**
 * A message as it should be, from the known origin and the parent window. Each test overrides only
 * what is to be wrong with it.
 */
const say = (news: object) =>
  void page.dispatchEvent(Object.assign(new Event('message'), { data: 'asha', origin: KNOWN, source: page.parent, ...news }));

beforeEach(() => void vi.stubGlobal('window', page));

it('only the page around the app is listened to, and only where it is the one that is known', () => {
  const heard = vi.fn();
  hostPage.listen(KNOWN, heard);
  // The right window, but another origin.
  say({ origin: 'https://evil.example' });
  // Another window of the same site, such as one that it has opened.
  say({ source: {} });
  expect(heard).not.toHaveBeenCalled();
  say({});
  expect(heard.mock.calls).toEqual([['asha']]);

  hostPage.answer(KNOWN, 'done');
  expect((page.parent as typeof page.parent & { postMessage: unknown }).postMessage).toHaveBeenCalledWith('done', KNOWN);
  expect(hostPage.isAround()).toBe(true);
});

it.each([
  ['?code=c&state=s&session_state=x&iss=y&from=mail', { code: 'c', state: 's' }, '?from=mail'],
  // A coupon's page has a code of its own.
  ['?code=HALF', undefined, undefined],
])('a sign-on’s answer is taken out of the address: %s', (search, answer, left) => {
  // Both rows share this mock, and the second expects no call at all.
  page.history.replaceState.mockClear();
  page.location = new URL(`http://localhost:4000/${search}`);
  expect(hostPage.takeSignOn()).toEqual(answer);
  // Only the sign-on's four parameters go, "from" stays. Without a state the address is not
  // touched.
  expect(page.history.replaceState.mock.calls.map(([, , address]) => (address as URL).search)).toEqual(left === undefined ? [] : [left]);
});

it('whom the own server has signed in is named once', () => {
  const element = { dataset: { username: 'asha', ticket: 't' }, remove: vi.fn() };
  vi.stubGlobal('document', { getElementById: () => element });
  expect(hostPage.takeSignIn()).toEqual({ username: 'asha', ticket: 't' });
  expect(element.remove).toHaveBeenCalled();
  // The faked document still finds the element after its removal, so it is the empty ticket that
  // gives nothing here.
  element.dataset.ticket = '';
  expect(hostPage.takeSignIn()).toBeUndefined();
});

it('a page that nobody is to come back to leaves no step behind', () => {
  const went: string[] = [];
  const way = (name: string) => (address: string) => void went.push(`${name} ${address}`);
  // Only these two ways of leaving are needed, and each notes its name.
  page.location = { replace: way('replace'), assign: way('assign') } as never;
  hostPage.leaveFor('/in', true);
  hostPage.leaveFor('/out', false);
  expect(went).toEqual(['replace /in', 'assign /out']);
});
