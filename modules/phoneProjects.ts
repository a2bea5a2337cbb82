import { type ConfigPlugin, withDangerousMod, withPodfile } from 'expo/config-plugins';

const PHONES = ['android', 'ios'] as const;

/** Before the first target, where Firebase looks for it. */
const FIREBASE = `# Firebase's Swift packages can't be linked into static frameworks; its pods can.
$RNFirebaseDisableSPM = true
`;

function refuse(phone: string, missing: string[]): never {
  const error = new Error(`The ${phone} app could not work. Set ${missing.join(', ')} in .env; .env.example says what each one is.`);
  // This name has the command print the sentence alone.
  throw Object.assign(error, { name: 'ConfigError' });
}

/**
 * What the phone projects need besides the libraries' own plugins. It works in `expo prebuild` alone, for the phones that
 * are prepared there: a build for browsers, or for one phone, asks for nothing that it can do without.
 */
const withPhoneProjects: ConfigPlugin<{ missing: Record<(typeof PHONES)[number], string[]> }> = (config, { missing }) => {
  for (const phone of PHONES) {
    config = withDangerousMod(config, [phone, (project) => (missing[phone].length ? refuse(phone, missing[phone]) : project)]);
  }
  return withPodfile(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(FIREBASE)) project.modResults.contents = FIREBASE + contents;
    return project;
  });
};

export default withPhoneProjects;
