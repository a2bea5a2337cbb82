/*
 * Checks both scalers at their default base sizes, with the window's size passed in.
 */
import { expect, test } from 'vitest';
import { createPhoneScaler, createTabletScaler } from './scale';

// By the window's height, 8 would become 915 * 8 / 360 = 20.3; by its width it is 9.16.
test('a phone scales heights by its width too', () => {
  const { scale, verticalScale, moderateScale } = createPhoneScaler({ width: 412, height: 915 })();
  expect(scale(100)).toBeCloseTo(114.44);
  expect(verticalScale(8)).toBeCloseTo(9.16);
  expect(moderateScale(100)).toBeCloseTo(107.22);
  expect(moderateScale(100, 0)).toBe(100);
  expect(moderateScale(100, 1)).toBeCloseTo(scale(100));
});

// Upright, 820 / 360 is 2.28 and 1180 / 800 is 1.475, so the height decides.
test('a tablet scales by whichever side grew less', () => {
  const upright = createTabletScaler({ width: 820, height: 1180 })();
  expect(upright.scale(100)).toBeCloseTo(147.5);
  expect(upright.moderateScale(100)).toBeCloseTo(123.75);
  expect(createTabletScaler({ width: 1024, height: 1366 })().verticalScale(100)).toBeCloseTo(170.75);
});
