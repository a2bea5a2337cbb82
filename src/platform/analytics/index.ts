import { getApps } from '@react-native-firebase/app';
import type { Analytics } from './contract';

export const analytics = {
  async log(name, details) {
    // Without the project's own service file there is nobody to tell.
    if (!getApps().length) return;
    const { getAnalytics, logEvent } = await import('@react-native-firebase/analytics');
    // The library types its own list of names; any other is as good.
    await logEvent(getAnalytics(), name as 'login', details as { method: string });
  },
} satisfies Analytics;
