/*
 * Runs error reports, analytics and app events with their libraries replaced by functions that
 * note calls in `phone.told`, so a test can compare what would leave the phone, and in which
 * order. Modules are loaded anew for each test, because `beforeEach` resets them together with the
 * platform, the apps and the notes. The last test takes the page's analytics instead and reads the
 * script elements and the data layer that it leaves behind.
 */
import { createRequire } from 'node:module';
import { beforeEach, expect, it, vi } from 'vitest';

type Prepare = (report: object) => object;

/** What a build is made with, and what leaves the phone. */
const phone = vi.hoisted(() => ({
  settings: { sentryDsnAndroid: 'android', sentryDsnIos: '', signIn: { facebookOnPhones: true } },
  platformName: 'android',
  apps: [] as string[],
  told: [] as unknown[],
}));
/**
 * Makes a recorder: `tell('count')('login', details)` notes ['count', 'login', details]. The list
 * is looked up at the call, so a test may put a new one in its place.
 */
const tell = vi.hoisted(
  () =>
    (name: string) =>
    (...news: unknown[]) =>
      void phone.told.push([name, ...news]),
);
// One object answers for both modules, as it holds `platformName` as well as `settings`.
vi.mock('./target', () => phone);
vi.mock('../base/settings', () => phone);
// An empty list stands for a phone on which no Firebase app is set up.
vi.mock('@react-native-firebase/app', () => ({ getApps: () => phone.apps }));
vi.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: () => 'crashes',
  setCrashlyticsCollectionEnabled: async (_service: string, on: boolean) => tell('crashes')(on),
}));
vi.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'analytics',
  logEvent: async (_service: string, name: string, details: object) => tell('count')(name, details),
}));
vi.mock('react-native-fbsdk-next', () => ({
  Settings: { setAppID: tell('id'), initializeSDK: tell('start') },
  AppEventsLogger: { logEvent: tell('event'), logPurchase: tell('purchase') },
}));

/** The service's library, which the phone reads without waiting. */
const require = createRequire(import.meta.url);
const service = {
  init: tell('init'),
  setUser: tell('user'),
  reactNavigationIntegration: () => ({}),
  // Gives its options back as the integration, so that the test can find the masks among the
  // integrations.
  mobileReplayIntegration: (masks: object) => masks,
};
// `vi.mock` does not reach a plain `require`, so the false library goes into Node's own cache
// under the path that `require` resolves to.
require.cache[require.resolve('@sentry/react-native')] = { exports: service, loaded: true } as never;

/** Without their ending they would be the browser's. */
const load = async (name: string) => Object.values((await import(`./${name}/index.ts`)) as object)[0];

beforeEach(() => {
  vi.resetModules();
  Object.assign(phone, { platformName: 'android', apps: [], told: [] });
  // `settings` is a nested object that a test changes in place, so its flag is put back
  // separately.
  phone.settings.signIn.facebookOnPhones = true;
});

it('errors are reported without secrets and faces, and after a sign-out of nobody', async () => {
  const reports = await load('errorReports');
  reports.start();
  const [[, options]] = phone.told as [
    [string, { dsn: string; integrations: object[]; beforeBreadcrumb: Prepare; beforeSendSpan: Prepare }],
  ];
  expect(options.dsn).toBe('android');
  expect(options.integrations).toContainEqual(expect.objectContaining({ maskAllText: true, maskAllImages: true }));
  // Both hooks get an address with a token in its query and must hand on only the part before the
  // question mark.
  for (const prepare of [options.beforeBreadcrumb, options.beforeSendSpan])
    expect(prepare({ data: { url: 'https://a.example/b?token=1' } })).toEqual({ data: { url: 'https://a.example/b' } });
  // Drops the note about `init`, which leaves just the two user calls to compare.
  phone.told = [];
  reports.setUser({ username: 'Asha', userId: 'a' });
  // Has to reach the library as null, which is how it forgets a user.
  reports.setUser(undefined);
  expect(phone.told).toEqual([
    ['user', { username: 'Asha', userId: 'a' }],
    ['user', null],
  ]);
});

it('a phone without a service of its own tells nobody, and the app does not fail for that', async () => {
  phone.platformName = 'ios';
  phone.settings.signIn.facebookOnPhones = false;
  const [reports, analytics, appEvents] = [await load('errorReports'), await load('analytics'), await load('appEvents')];
  const Root = () => null;
  const tellAll = async () => {
    reports.start();
    reports.setUser({ username: 'Asha' });
    // Without a service the very same component comes back, not a wrapper around it.
    expect(reports.wrap(Root)).toBe(Root);
    await reports.setCrashCollection(false);
    await analytics.log('login', { method: 'sms' });
    await appEvents.start('7');
    await appEvents.log('shared');
    await appEvents.purchase(5, 'INR');
  };
  // The first round has neither a Firebase app nor Facebook, so no call may be noted.
  await tellAll();
  expect(phone.told).toEqual([]);
  // The modules stay loaded between the rounds, so these two switches count only if they are read
  // at the call and not at the import.
  phone.apps = ['app'];
  phone.settings.signIn.facebookOnPhones = true;
  await tellAll();
  // What is no currency would end the app.
  await appEvents.purchase(5, 'rupees');
  // The platform is still iOS, so error reports add nothing in the second round either, and of the
  // two purchases only the one in INR is noted.
  expect(phone.told).toEqual([
    ['crashes', false],
    ['count', 'login', { method: 'sms' }],
    ['id', '7'],
    ['start'],
    ['event', 'shared'],
    ['purchase', 5, 'INR'],
  ]);
});

it('a page counts for the customer who has an account for that, and for nobody else', async () => {
  const scripts: { src: string }[] = [];
  // Elements are plain objects here, so the address of each appended script can be read back.
  vi.stubGlobal('document', { createElement: () => ({}), head: { append: (script: { src: string }) => scripts.push(script) } });
  const page = window as { __CONFIG__?: object; dataLayer?: ArrayLike<unknown>[] };
  const { analytics } = await import('./analytics/index.web');
  await analytics.log('login', { method: 'sms' });
  expect([scripts, page.dataLayer]).toEqual([[], undefined]);
  // Set after a first event that went nowhere: the account has to be looked up again at the next
  // one.
  page.__CONFIG__ = { firebaseConfig: { measurementId: 'G-1' } };
  for (const method of ['sms', 'google']) await analytics.log('login', { method });
  // Two events were logged since, but the script may be added only once.
  expect(scripts.map(({ src }) => new URL(src).search)).toEqual(['?id=G-1']);
  // The commands are array-like and become real arrays for the comparison, which leaves out the
  // first one.
  expect(page.dataLayer!.map((command) => Array.from(command)).slice(1)).toEqual([
    ['config', 'G-1'],
    ['event', 'login', { method: 'sms' }],
    ['event', 'login', { method: 'google' }],
  ]);
});
