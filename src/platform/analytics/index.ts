import type { Analytics } from './contract';

export const analytics = {
  async log(name, details) {
    const { getAnalytics, logEvent } = await import('@react-native-firebase/analytics');
    // The library types its own list of names; any other is as good.
    await logEvent(getAnalytics(), name as 'login', details as { method: string });
  },
} satisfies Analytics;
