import { linkWords } from '../src/routes/linkWords';

const PREFIX = '/.well-known/';

type Settings = Readonly<Record<string, string | undefined>>;

/** Apple opens links in the app of this team; everything else under the domain belongs to the browser. */
function forApple({ VANTOR_PACKAGE: id, VANTOR_APPLE_TEAM: team }: Settings) {
  if (!id || !team) return undefined;
  const components = ['/', ...linkWords.flatMap((word) => [`/${word}`, `/${word}/*`])].map((path) => ({ '/': path }));
  return { applinks: { details: [{ appIDs: [`${team}.${id}`], components }] } };
}

/** Which addresses open the app, Android reads in the app itself. */
function forAndroid({ VANTOR_PACKAGE: id, VANTOR_ANDROID_CERTIFICATES: certificates }: Settings) {
  if (!id || !certificates) return undefined;
  const target = { namespace: 'android_app', package_name: id, sha256_cert_fingerprints: certificates.split(/[\s,]+/).filter(Boolean) };
  return [{ relation: ['delegate_permission/common.handle_all_urls'], target }];
}

const FILES = new Map<string, (settings: Settings) => object | undefined>([
  ['apple-app-site-association', forApple],
  ['assetlinks.json', forAndroid],
]);

/**
 * What phones ask a domain before its links open the app: the text of the file, null for one that there is not, and
 * nothing for any other address.
 */
export function appLinkFile(path: string, settings: Settings = process.env): string | null | undefined {
  if (!path.startsWith(PREFIX)) return undefined;
  const file = FILES.get(path.slice(PREFIX.length))?.(settings);
  return file ? JSON.stringify(file) : null;
}
