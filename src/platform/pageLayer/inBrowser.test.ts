/*
 * Runs the browser's page layer on a small model of a page, where plain objects hold what is
 * inert, what is disabled and who has the focus. Neighbours are tied together through a shared
 * parent, and the observer put in the browser's place keeps its callback until change() plays a
 * mutation. The tests cover, alter the page, uncover, and then look at where the focus has ended.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { pageLayer } from '.';

/** As much of a page as a layer can cover. */
class Place {
  inert = false;
  isDisabled = false;
  constructor(readonly name: string) {}
  parentElement: { children: Place[] } | null = null;
  /**
   * A disabled place refuses the focus, as in a browser, so giveFocus must try again later.
   */
  focus = () => void (!this.isDisabled && (page.activeElement = this));
  matches = () => this.isDisabled;
}
const body = new Place('body');
const page = { body, activeElement: body };
let changes: { hear(): void; isOn: boolean }[];

function lay(...places: Place[]) {
  // The layer is among its parent's children too, so cover has to leave it out itself.
  for (const place of places) place.parentElement = { children: places };
}

beforeEach(() => {
  page.activeElement = body;
  changes = [];
  vi.stubGlobal('document', page);
  vi.stubGlobal(
    'MutationObserver',
    class {
      readonly watcher = { hear: () => {}, isOn: false };
      constructor(hear: () => void) {
        this.watcher.hear = hear;
        changes.push(this.watcher);
      }
      observe = () => void (this.watcher.isOn = true);
      disconnect = () => void (this.watcher.isOn = false);
    },
  );
});
afterEach(() => void vi.unstubAllGlobals());
/**
 * Whoever has disconnected hears nothing. The filter makes a new list, so a callback may
 * disconnect while the others are still being told.
 */
const change = () => changes.filter(({ isOn }) => isOn).forEach(({ hear }) => hear());

it('what lies under a layer can’t be reached until that goes, but for what was covered before', () => {
  const [screen, other, layer, button] = ['screen', 'other layer', 'layer', 'button'].map((name) => new Place(name)) as [
    Place,
    Place,
    Place,
    Place,
  ];
  // Already inert before the layer comes, so cover doesn't put it on its list and uncover leaves
  // it inert.
  other.inert = true;
  lay(screen, other, layer);
  button.focus();
  const uncover = pageLayer.cover(layer as never);
  expect([screen.inert, layer.inert, page.activeElement]).toEqual([true, false, layer]);
  // What had the keyboard in it goes.
  page.activeElement = body;
  change();
  expect(page.activeElement).toBe(layer);
  uncover();
  expect([screen.inert, other.inert, page.activeElement]).toEqual([false, true, button]);
  page.activeElement = body;
  // Nobody may be listening by now: a watcher left on would pull the focus back to the layer or
  // the button.
  change();
  expect(page.activeElement).toBe(body);
});

it('a button that is still busy has the keyboard back as soon as it can be pressed, unless that is elsewhere by then', () => {
  for (const isElsewhere of [false, true]) {
    const [layer, button, field] = ['layer', 'button', 'field'].map((name) => new Place(name)) as [Place, Place, Place];
    lay(layer);
    button.focus();
    const uncover = pageLayer.cover(layer as never);
    // Disabled before the layer goes, so the first attempt to give the focus back fails and a
    // watcher stays behind.
    button.isDisabled = true;
    uncover();
    page.activeElement = isElsewhere ? field : body;
    // The button is still disabled here, so the watcher must go on waiting instead of giving up.
    change();
    button.isDisabled = false;
    change();
    expect(page.activeElement).toBe(isElsewhere ? field : button);
  }
});
