import type { Brightness } from './contract';

export const brightness = {
  async get() {
    const screen = await import('expo-brightness');
    return screen.getBrightnessAsync();
  },
  async set(level) {
    const screen = await import('expo-brightness');
    await screen.setBrightnessAsync(level);
  },
} satisfies Brightness;
