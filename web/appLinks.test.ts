/*
 * Checks the files by which phones learn that links belong to the app: their content, and when
 * there is none.
 */
import { expect, it } from 'vitest';
import { appLinkFile } from './appLinks';

const settings = { VANTOR_PACKAGE: 'tv.lumen', VANTOR_APPLE_TEAM: 'TEAM000001', VANTOR_ANDROID_CERTIFICATES: 'AA:01, BB:02' };

it('names the app to phones, once it has a name', () => {
  // Turns both null and undefined into null, so the last check calls appLinkFile itself to tell
  // them apart.
  const read = (name: string, given: Record<string, string> = settings) => JSON.parse(appLinkFile(`/.well-known/${name}`, given) ?? 'null');
  const [details] = read('apple-app-site-association').applinks.details;
  expect(details.appIDs).toEqual(['TEAM000001.tv.lumen']);
  expect(details.components).toContainEqual({ '/': '/content/*' });
  expect(read('assetlinks.json')[0]).toMatchObject({
    relation: ['delegate_permission/common.handle_all_urls'],
    target: { package_name: 'tv.lumen', sha256_cert_fingerprints: ['AA:01', 'BB:02'] },
  });
  // Without settings even the known names have no file.
  for (const name of ['apple-app-site-association', 'assetlinks.json', 'other']) expect(read(name, {})).toBeNull();
  // These would be found in any plain object, and one of them hands out what it is given.
  for (const name of ['constructor', 'valueOf', '__proto__']) expect(read(name)).toBeNull();
  expect(appLinkFile('/content/a/b')).toBeUndefined();
});
