import * as Sentry from '@sentry/react-native';
import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, setCrashlyticsCollectionEnabled } from '@react-native-firebase/crashlytics';
import { Platform } from 'react-native';
import { settings } from '../../base/settings';
import type { ErrorReports } from './contract';

const navigation = Sentry.reactNavigationIntegration();

export const errorReports: ErrorReports = {
  start() {
    const dsn = Platform.OS === 'android' ? settings.sentryDsnAndroid : settings.sentryDsnIos;
    if (!dsn) return;
    Sentry.init({
      dsn,
      environment: 'prod',
      release: '1.0.0',
      enableAutoSessionTracking: true,
      sessionTrackingIntervalMillis: 10000,
      enableAppHangTracking: true,
      tracesSampleRate: 1,
      profilesSampleRate: 1,
      replaysSessionSampleRate: 0.1,
      replaysOnErrorSampleRate: 1,
      integrations: [
        navigation,
        Sentry.mobileReplayIntegration({
          maskAllText: true,
          maskAllImages: true,
          enableViewRendererV2: true,
          enableFastViewRendering: true,
        }),
      ],
    });
  },
  setUser: (user) => Sentry.setUser({ ...user }),
  setTag: (name, value) => void Sentry.setTag(name, value),
  wrap: (root) => Sentry.wrap(root as never) as never,
  TouchBoundary: Sentry.TouchEventBoundary as never,
  watchNavigation: (container) => navigation.registerNavigationContainer(container),
  async setCrashCollection(on) {
    // Without the project's own service file there is no crash service to steer.
    if (getApps().length) await setCrashlyticsCollectionEnabled(getCrashlytics(), on);
  },
};
