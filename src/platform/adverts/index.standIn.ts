/*
 * Fulfils the `Adverts` contract in a browser page with adverts that it draws itself. `load` hands
 * back an object whose `show` covers the page until its button is pressed, and `Banner` draws a
 * small strip. Both ask `isServed` first: when it says no, `load` rejects and the strip calls
 * `onFailed`.
 */
import { createElement, useEffect } from 'react';
import { Text, View } from 'react-native';
import type { Adverts } from './contract';

/** While the page keeps "vantor:adverts" as "none" in its session storage, no advert comes. */
const isServed = () => sessionStorage.getItem('vantor:adverts') !== 'none';

/**
 * The z-index is the largest signed 32-bit number, to lie above the page's own layers.
 */
const COVER =
  'position:fixed;inset:0;z-index:2147483647;display:flex;flex-direction:column;align-items:center;' +
  'justify-content:center;gap:12px;background:#0b3d5c;color:#fff;font:600 22px system-ui;text-align:center';
const CLOSE =
  'position:absolute;top:calc(16px + env(safe-area-inset-top));right:16px;width:44px;height:44px;border:0;border-radius:22px;' +
  'background:#ffffff;color:#0b3d5c;font-size:22px;cursor:pointer';

function fillScreen(kind: string, unitId: string): Promise<void> {
  const cover = document.createElement('div');
  cover.setAttribute('role', 'dialog');
  cover.setAttribute('aria-label', 'Advert');
  cover.dataset.kind = kind;
  cover.dataset.unit = unitId;
  cover.style.cssText = COVER;
  // Setting the text replaces all children, so it has to come before the button is appended.
  cover.textContent = 'Test advert';
  const close = document.createElement('button');
  close.setAttribute('aria-label', 'Close advert');
  close.textContent = '✕';
  close.style.cssText = CLOSE;
  cover.append(close);
  document.body.append(cover);
  return new Promise((resolve) => {
    // This button is the one way to settle the promise; until it is pressed, whoever awaits `show`
    // keeps waiting.
    close.onclick = () => {
      cover.remove();
      resolve();
    };
  });
}

/** Adverts as the network's test adverts look: they fill their place and can be closed. */
export const adverts: Adverts = {
  async load(kind, { unitId } = {}) {
    if (!isServed()) throw new Error('No advert came.');
    // With `||` a null or empty unit becomes "test" too, not just an absent one.
    return { show: () => fillScreen(kind, unitId || 'test') };
  },

  Banner({ unitId, onFailed }) {
    const served = isServed();
    // The hook stands before the early return so that it runs on every render, and `onFailed` is
    // called after rendering, not during it.
    useEffect(() => {
      if (!served) onFailed?.();
    }, [served, onFailed]);
    if (!served) return null;
    const style = { width: 320, height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0b3d5c' } as const;
    return createElement(
      View,
      { style, accessibilityLabel: 'Advert', testID: `advert-${unitId || 'test'}` },
      createElement(Text, { style: { color: '#ffffff' } }, 'Test advert'),
    );
  },
};
