import { expect, it } from 'vitest';
import { linkWords } from '../app.config';
import { ROUTES } from '../src/routes/routes';
import { appLinkFile } from './appLinks';

const settings = { VANTOR_PACKAGE: 'tv.lumen', VANTOR_APPLE_TEAM: 'TEAM000001', VANTOR_ANDROID_CERTIFICATES: 'AA:01, BB:02' };

it('opens the app with the address of every screen, and with no other', () => {
  // One word alone is a text of the customer's.
  const words = Object.values(ROUTES).flatMap(({ path }) => (path && !path.startsWith(':') ? [path.split('/')[0]!] : []));
  const inside = ['no-internet', 'not-found'];
  expect([...linkWords].sort()).toEqual(words.filter((word) => !inside.includes(word)).sort());
});

it('names the app to phones, once it has a name', () => {
  const read = (name: string, given: Record<string, string> = settings) => JSON.parse(appLinkFile(`/.well-known/${name}`, given) ?? 'null');
  const [details] = read('apple-app-site-association').applinks.details;
  expect(details.appIDs).toEqual(['TEAM000001.tv.lumen']);
  expect(details.components).toContainEqual({ '/': '/content/*' });
  expect(read('assetlinks.json')[0].target).toMatchObject({ package_name: 'tv.lumen', sha256_cert_fingerprints: ['AA:01', 'BB:02'] });
  for (const name of ['apple-app-site-association', 'assetlinks.json', 'other']) expect(read(name, {})).toBeNull();
  expect(appLinkFile('/content/a/b')).toBeUndefined();
});
