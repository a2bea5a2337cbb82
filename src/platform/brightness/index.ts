import { platformName } from '../target';
import type { Brightness } from './contract';

const library = () => import('expo-brightness');

/** An iPhone has one brightness for all apps: as it was before this one changed it. */
let before: Promise<number> | undefined;

export const brightness = {
  async set(level) {
    const screen = await library();
    if (platformName === 'ios') await (before ??= screen.getBrightnessAsync());
    await screen.setBrightnessAsync(level);
  },
  async restore() {
    const screen = await library();
    if (platformName === 'android') await screen.restoreSystemBrightnessAsync();
    else if (before) await screen.setBrightnessAsync(await before);
    before = undefined;
  },
} satisfies Brightness;
