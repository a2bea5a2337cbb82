/*
 * Runs the gate against an advert load that stays open until the test settles it, and notes in
 * `done` the order in which the advert is shown and the page let through. `open` empties that
 * shared list before it draws, so it comes first in each test. The test then settles the load and
 * waits for `settled` before it looks at the list.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { AdvertGate } from './AdvertGate';

vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles }, View: 'View' }));
vi.mock('./buttons/BackButton', () => ({ BackButton: 'BackButton' }));
vi.mock('../component/UI/spinner/Spinner', () => ({ Spinner: 'Spinner' }));
vi.mock('../core/utilities/AdMobUtility', () => ({ AdMobUtility: { getAdUnitIdByPlatform: (kind: string) => kind } }));
/**
 * Hoisted, because the mock factory below fills it in: each `load` puts its own resolve and reject
 * here, so a test can settle the load only after `open`.
 */
const network = vi.hoisted(() => ({ answer: (_advert: object | null) => {}, refuse: () => {} }));
vi.mock('../platform/adverts', () => ({
  adverts: { load: () => new Promise((answer, refuse) => Object.assign(network, { answer, refuse })) },
}));

const done: string[] = [];
const advert = { show: async () => void done.push('advert') };

function open() {
  done.length = 0;
  const { draw, leave } = createDrawing(AdvertGate);
  draw({ onPassed: () => done.push('passed') });
  return leave;
}
/**
 * A timer fires after the pending promise steps, so load, show, catch and finally have all run by
 * then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => undefined));

it.each<[string, () => void, string[]]>([
  ['an advert was seen', () => network.answer(advert), ['advert', 'passed']],
  ['there is none', () => network.answer(null), ['passed']],
  ['none came', () => network.refuse(), ['passed']],
])('a page comes when %s', async (_when, answer, expected) => {
  open();
  expect(done).toEqual([]);
  answer();
  await settled();
  expect(done).toEqual(expected);
});

it('whoever has left sees no advert over another screen', async () => {
  const leave = open();
  leave();
  network.answer(advert);
  await settled();
  expect(done).toEqual([]);
});
