/*
 * Checks that an advert unit is found by its kind and platform together.
 */
import { expect, it } from 'vitest';
import { wear } from '../../../tests/unit/wear';
import { AdMobUtility } from './AdMobUtility';

it('an advert stands in the customer’s own place for its kind and its phone', () => {
  const unit = (type: string, platform: string) => ({ type, platform, adUnitId: `${type} on ${platform}` });
  // The first two units match in one field each, so comparing only one field would find the wrong
  // unit.
  wear({}, { adMobs: [unit('banner', 'ios'), unit('appopen', 'android'), unit('appopen', 'ios')] } as never);
  expect(AdMobUtility.getAdUnitIdByPlatform('appopen', 'ios')).toBe('appopen on ios');
  expect(AdMobUtility.getAdUnitIdByPlatform('appopen', 'web')).toBeUndefined();
});
