import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
  withPodfile,
  withProjectBuildGradle,
} from 'expo/config-plugins';

const PHONES = ['android', 'ios'] as const;

/** Before the first target, where the libraries look for it. */
const POD_SETTINGS = `# Firebase's Swift packages can't be linked into static frameworks; its pods can.
$RNFirebaseDisableSPM = true
# The app never asks where somebody is, and a store refuses what could ask without a reason.
ENV['ONESIGNAL_DISABLE_LOCATION'] ||= 'true'
`;

/** The libraries leave these open, and would take whatever is newest on the day of the build. */
const POD_VERSIONS = `
  pod 'google-cast-sdk', '~> 4.8'
  pod 'razorpay-pod', '~> 1.3'
`;
const GRADLE_VERSIONS = `ext {
  facebookSdkVersion = '18.1.3'
  stripeVersion = '23.6.0'
}

`;

const withPods: ConfigPlugin = (config) =>
  withPodfile(config, (project) => {
    const { contents } = project.modResults;
    if (contents.includes(POD_SETTINGS)) return project;
    project.modResults.contents = POD_SETTINGS + contents.replace(/^ *use_expo_modules!.*\n/m, (line) => line + POD_VERSIONS);
    return project;
  });

const withGradle: ConfigPlugin = (config) =>
  withGradleProperties(
    withProjectBuildGradle(config, (project) => {
      const { contents } = project.modResults;
      // From the first plugin on, the libraries' own scripts may run.
      if (!contents.includes(GRADLE_VERSIONS))
        project.modResults.contents = contents.replace(/^apply plugin/m, (line) => GRADLE_VERSIONS + line);
      return project;
    }),
    (project) => {
      const key = 'onesignal.disableLocation';
      if (!project.modResults.some((line) => line.type === 'property' && line.key === key))
        project.modResults.push({ type: 'property', key, value: 'true' });
      return project;
    },
  );

/** What signs the releases, read when one is built: no password is written into the project. */
const signingFrom = (file: string) => `
        release {
            def settings = new File(projectRoot).toPath().resolve('${file.replace(/[\\']/g, '\\$&')}')
            def own = new Properties()
            settings.toFile().withInputStream { own.load(it) }
            storeFile settings.resolveSibling(own.storeFile).toFile()
            storePassword own.storePassword
            keyAlias own.keyAlias
            keyPassword own.keyPassword
        }`;

/** The template signs with a key that everybody has, and no store takes that. */
const withSigning: ConfigPlugin<string | undefined> = (config, file) =>
  file
    ? withAppBuildGradle(config, (project) => {
        const { contents } = project.modResults;
        const signing = signingFrom(file);
        if (!contents.includes(signing))
          project.modResults.contents = contents
            // Some library's plugin may have written "=" there before.
            .replace(/(\n {8}release \{[^}]*signingConfig (= )?signingConfigs\.)debug/, '$1release')
            .replace(/signingConfigs \{/, (line) => line + signing);
        return project;
      })
    : config;

const withManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // A notification's link belongs to the app. The service would open it in the browser besides.
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, 'com.onesignal.suppressLaunchURLs', 'true');
    // Whether there is a backup is the app's to say, and not a library's.
    Object.assign(application.$, { 'tools:replace': 'android:allowBackup' });
    // A new letter size, or a phone that is unfolded, would else begin the app anew, and the viewer be at home.
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const handled = new Set(activity['android:configChanges']?.split('|'));
    activity['android:configChanges'] = [...handled.add('fontScale').add('density')].join('|');
    // Music ends with the app. Its service would else be started anew without one, and fail: "Vantor has stopped".
    for (const { $: service } of application.service ?? [])
      if (service['android:name'].endsWith('.ExpoVideoPlaybackService')) Object.assign(service, { 'android:stopWithTask': 'true' });
    // It has the same address as the web view's, and only the first of two gets it: pages could take no picture.
    const unused = { 'android:name': 'com.reactnativestripesdk.StripeFileProvider', 'tools:node': 'remove' };
    Object.assign(application, { provider: [{ $: unused }] });
    return project;
  });

function refuse(phone: string, missing: string[]): never {
  const error = new Error(`The ${phone} app could not work. Set ${missing.join(', ')} in .env; .env.example says what each one is.`);
  // This name has the command print the sentence alone.
  throw Object.assign(error, { name: 'ConfigError' });
}

interface Props {
  missing: Record<(typeof PHONES)[number], string[]>;
  /** The file that says what signs the Android app. */
  signing?: string;
}

/**
 * What the phone projects need besides the libraries' own plugins. It works in `expo prebuild` alone, for the phones that
 * are prepared there: a build for browsers, or for one phone, asks for nothing that it can do without.
 */
const withPhoneProjects: ConfigPlugin<Props> = (config, { missing, signing }) => {
  for (const phone of PHONES) {
    config = withDangerousMod(config, [phone, (project) => (missing[phone].length ? refuse(phone, missing[phone]) : project)]);
  }
  return withManifest(withSigning(withGradle(withPods(config)), signing));
};

export default withPhoneProjects;
