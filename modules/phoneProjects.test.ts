/*
 * These tests run withPhoneProjects over a real copy of Expo's template and read back the files
 * that it leaves. The template is unpacked once into a temporary folder, which all tests share and
 * which goes at the end. Each call of `prepare` builds a config anew and lets the mods change the
 * Android and iOS projects on disk, so what one test writes there is still there for the next.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { compileModsAsync } from 'expo/config-plugins';
import { afterAll, beforeAll, expect, it } from 'vitest';
import withPhoneProjects from './phoneProjects';

/** The projects as Expo makes them, before anybody has changed them. */
const root = mkdtempSync(join(tmpdir(), 'vantor-'));
const read = (path: string) => readFileSync(join(root, path), 'utf8');
/**
 * `missing` has the names of the settings that each phone lacks, and an empty list lets it
 * through. The folder of the signing file has an apostrophe on purpose: the path ends up inside a
 * quoted Groovy string, which it would otherwise close.
 */
const prepare = (missing: { android: string[]; ios: string[] }) => {
  const config = { name: 'Vantor', slug: 'vantor', android: { package: 'app.vantor.demo' }, ios: { bundleIdentifier: 'app.vantor.demo' } };
  const own = withPhoneProjects(config, { missing, signing: "/keys/Asha's/signing.properties" });
  return compileModsAsync(own, { projectRoot: root, platforms: ['android', 'ios'], assertMissingModProviders: false });
};

beforeAll(() => {
  const template = createRequire(import.meta.url).resolve('expo/template.tgz');
  // The archive has one folder around everything. Without it, `android` and `ios` lie directly in
  // `root`, where `read` and the mods look for them.
  execFileSync('tar', ['-xzf', template, '--strip-components=1', '-C', root]);
});
afterAll(() => rmSync(root, { recursive: true }));

it('a phone that lacks a setting is not prepared, and says which', async () => {
  await expect(prepare({ android: ['VANTOR_APP_ID'], ios: [] })).rejects.toThrow(/android.*VANTOR_APP_ID/);
});

// A library's plugin writes it anew.
it.each(['signingConfig ', 'signingConfig = '])('no release has the template’s own signature, which no store takes: %s', async (form) => {
  const path = join(root, 'android/app/build.gradle');
  const template = readFileSync(path, 'utf8');
  // The space at the end keeps `signingConfigs` out of it. The first form leaves the template as
  // it is; the second makes `signingConfig = signingConfigs.debug` of it.
  writeFileSync(path, template.replaceAll('signingConfig ', form));
  await prepare({ android: [], ios: [] });
  // `[^}]*` holds the match within one block. The inserted signing block is called `release` too,
  // but its first brace closes before any `signingConfigs.release`, so only the build type can
  // match.
  expect(readFileSync(path, 'utf8')).toMatch(/\n {8}release \{[^}]*signingConfigs\.release\n/);
  // The next test begins with the template's build file again, and not with one that is already
  // signed.
  writeFileSync(path, template);
});

it('the projects have what the libraries and the store need, once, however often they are prepared', async () => {
  const path = 'android/app/src/main/AndroidManifest.xml';
  // As the player's library adds it.
  const service = '<service android:name="expo.modules.video.ExpoVideoPlaybackService"/></application>';
  writeFileSync(join(root, path), read(path).replace('</application>', service));
  await prepare({ android: [], ios: [] });
  await prepare({ android: [], ios: [] });
  const [podfile, build, app] = [read('ios/Podfile'), read('android/build.gradle'), read('android/app/build.gradle')];
  // `DISABLE_LOCATION` has to stand before the first target, and the pods directly after
  // `use_expo_modules!`, within the target.
  expect(podfile).toMatch(/^[^]*DISABLE_LOCATION[^]*\ntarget [^]*use_expo_modules!\s+pod 'google-cast-sdk'/);
  // Before the libraries' own scripts may run.
  expect(build).toMatch(/\next \{[^}]*stripeVersion[^}]*\}\s+apply plugin/);
  expect(app).toContain("resolve('/keys/Asha\\'s/signing.properties')");
  const once = { DISABLE_LOCATION: podfile, 'google-cast-sdk': podfile, stripeVersion: build, 'signing.properties': app };
  // A part that is there once cuts the text into two pieces. None would leave one piece, and a
  // second preparation that added it again would make three.
  for (const [part, text] of Object.entries(once)) expect(text.split(part)).toHaveLength(2);
  expect(read('android/gradle.properties').split('onesignal.disableLocation=true')).toHaveLength(2);

  const manifest = read(path);
  // Started anew without its app, it would fail.
  expect(manifest).toMatch(/ExpoVideoPlaybackService" android:stopWithTask="true"/);
  // A new letter size would else begin the app anew.
  expect(manifest).toMatch(/configChanges="[^"]*orientation[^"]*\|fontScale\|density"/);
  expect(manifest.split('com.onesignal.suppressLaunchURLs" android:value="true"')).toHaveLength(2);
});
