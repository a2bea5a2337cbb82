/*
 * Checks when `BannerAds` takes room and when it gives it up. The mocks read the shared `app`
 * object, which the test changes between draws, and the mocked `Banner` leaves its `onFailed`
 * there so that the test can call it.
 */
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { BannerAds } from './BannerAds';

/**
 * Vitest moves `vi.mock` calls above the imports, so what their factories use has to be created
 * that early too.
 */
const app = vi.hoisted(() => ({ isOn: true, hasUnits: true, fail: () => {} }));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles }, View: 'View' }));
vi.mock('../../core/hooks/ThemeHooks', () => ({
  useScreenEnabled: () => app.isOn,
  useConfiguration: () => ({ adMobs: app.hasUnits ? [] : undefined }),
}));
vi.mock('../../core/utilities/AdMobUtility', () => ({ AdMobUtility: { getAdUnitIdByPlatform: (kind: string) => kind } }));
vi.mock('../../platform/adverts', () => ({
  adverts: {
    Banner({ onFailed }: { onFailed: () => void }) {
      app.fail = onFailed;
      return null;
    },
  },
}));

it('an advert takes room only where the customer wants them, and none once none has come', () => {
  const onAdReceived = vi.fn();
  const { draw } = createDrawing<object, object | undefined>(BannerAds);
  const takesRoom = (isOn = true, hasUnits = true) => {
    Object.assign(app, { isOn, hasUnits });
    return draw({ onAdReceived }) !== undefined;
  };
  expect([takesRoom(), takesRoom(false), takesRoom(true, false), takesRoom()]).toEqual([true, false, false, true]);
  // Works only after a draw that showed the banner, which is why the list above ends with one. The
  // failure outlasts the next draw, though both switches are still on.
  app.fail();
  expect([takesRoom(), onAdReceived.mock.calls]).toEqual([false, [[true]]]);
});
