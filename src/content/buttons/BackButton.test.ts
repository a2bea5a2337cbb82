/*
 * Drives BackButton through a page's life with its surroundings replaced: a press, a payment,
 * losing and regaining focus, and leaving. The replacements write to one shared record, and the
 * test reads from it what was done, which key handlers are held and which navigation listeners
 * remain.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { BackButton } from './BackButton';

/**
 * Hoisted, since the mock factories below run before ordinary constants of this module exist.
 */
const app = vi.hoisted(() => ({
  isFocused: true,
  isPaying: false,
  done: [] as string[],
  /** Who takes the phone's back key. */
  keys: new Set<() => boolean>(),
  listeners: new Map<string, () => void>(),
}));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles } }));
vi.mock('../../component/UI/button/PictureButton', () => ({ PictureButton: 'PictureButton' }));
vi.mock('../../core/form', () => ({ useIsDesktop: () => false }));
vi.mock('../../core/hooks/edges', () => ({ useEdges: () => ({ top: 0, left: 0 }) }));
vi.mock('../../core/providers/PaymentContext', () => ({
  usePaymentContext: () => ({ visible: app.isPaying, closePaymentModal: () => app.done.push('payment closed') }),
}));
vi.mock('../../core/utilities/NavigationUtility', () => ({ NavigationUtility: { goBack: () => app.done.push('back') } }));
vi.mock('../../platform/backKey', () => ({
  backKey: {
    listen(press: () => boolean) {
      app.keys.add(press);
      return () => app.keys.delete(press);
    },
  },
}));
/**
 * One object for all draws: the button's effect depends on it, and a new one each time would
 * subscribe anew.
 */
const navigation = {
  isFocused: () => app.isFocused,
  addListener(event: string, listener: () => void) {
    app.listeners.set(event, listener);
    return () => app.listeners.delete(event);
  },
};
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

beforeEach(() => {
  Object.assign(app, { isFocused: true, isPaying: false, done: [] });
  app.keys.clear();
  app.listeners.clear();
});

it('the phone’s back key leaves the page that shows, a payment first, and reaches none that lies under another', () => {
  const { draw, leave } = createDrawing<Parameters<typeof BackButton>[0], { onPress(): void }>(BackButton);
  const press = () => [...app.keys].map((key) => key());
  const button = draw({});
  button.onPress();
  // The array is filled from left to right, so the key is pressed before the list is emptied. One
  // 'back' is the button's, the other the key's.
  expect([press(), app.done.splice(0)]).toEqual([[true], ['back', 'back']]);
  app.isPaying = true;
  // Drawn again so that the handler already registered sees the payment.
  draw({});
  press();
  expect(app.done.splice(0)).toEqual(['payment closed']);
  app.listeners.get('blur')!();
  expect(app.keys.size).toBe(0);
  app.listeners.get('focus')!();
  // A second focus without a blur must replace the handler, not add another.
  app.listeners.get('focus')!();
  expect(app.keys.size).toBe(1);
  leave();
  expect([app.keys.size, app.listeners.size]).toEqual([0, 0]);
});
