/*
 * Sends errors, traces and replays to Sentry when this platform has a DSN, and switches
 * Crashlytics apart from that. The library and its navigation integration are made once, as the
 * module loads, and the Sentry methods share them. Without a DSN both are undefined: these methods
 * then do nothing, and `wrap` hands back the component it was given.
 */
import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, setCrashlyticsCollectionEnabled } from '@react-native-firebase/crashlytics';
import { Fragment } from 'react';
import { settings } from '../../base/settings';
import { platformName } from '../target';
import type { ErrorReports } from './contract';
import { withoutQueries } from './withoutQueries';

type Library = typeof import('@sentry/react-native');

const dsn = platformName === 'android' ? settings.sentryDsnAndroid : settings.sentryDsnIos;
/** Read at once where reports have an address, so that it hears of the first error. Without one its code is not even there. */
const library: Library | undefined = dsn ? require('@sentry/react-native') : undefined;
/**
 * One instance serves both `start`, which registers it with Sentry, and `watchNavigation`, which
 * gives it the container. A second one would never hear of the screens.
 */
const navigation = library?.reactNavigationIntegration();

export const errorReports: ErrorReports = {
  start() {
    if (!library || !navigation) return;
    library.init({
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
      beforeBreadcrumb: withoutQueries,
      beforeSendSpan: withoutQueries,
      integrations: [
        navigation,
        library.mobileReplayIntegration({
          maskAllText: true,
          maskAllImages: true,
          enableViewRendererV2: true,
          enableFastViewRendering: true,
        }),
      ],
    });
  },
  // Null is how Sentry forgets the user, so signing out must pass it on and not skip the call.
  setUser: (user) => library?.setUser(user ? { ...user } : null),
  setTag: (name, value) => void library?.setTag(name, value),
  // The casts only bridge the library's narrower prop types; they change nothing at run time.
  wrap: (root) => (library ? (library.wrap(root as never) as never) : root),
  TouchBoundary: library ? (library.TouchEventBoundary as never) : Fragment,
  watchNavigation: (container) => navigation?.registerNavigationContainer(container),
  async setCrashCollection(on) {
    // Without the project's own service file there is no crash service to steer.
    if (getApps().length) await setCrashlyticsCollectionEnabled(getCrashlytics(), on);
  },
};
