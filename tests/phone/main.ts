import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import appConfig from '../../app.config';
import { createDemo } from '../../demo/server';
import { createRenderer } from './createRenderer';
import { nativeSide } from './nativeSide';

/**
 * Starts a phone's app as Metro has bundled it, and waits for home. Only the native side is stood in for: what ends the real
 * app at its start, a browser does not show.
 */
const [platform = '', bundle = ''] = process.argv.slice(2);
const PATIENCE = 30000;

function fail(reason: string): never {
  console.error(`The ${platform} app did not reach home: ${reason}`);
  process.exit(1);
}
const explain = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String((error as Error | undefined)?.message ?? error);
process.on('uncaughtException', (error) => fail(explain(error)));

async function main() {
  const demo = createDemo();
  const server = createServer((request, response) => void demo.handle(request, response));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const control = (path: string, request?: RequestInit) => fetch(`${origin}/__demo/${path}`, request);
  // The customer advertises with Facebook, and this build is not made for that.
  const socialCreds = { facebookAuthCreds: { appEventsAndroidId: '1' } };
  const oneSignalId = 'push';
  await control('configuration', {
    method: 'PATCH',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ socialCreds, oneSignalId }),
  });
  // Home's rows come late, and nobody waits for them behind the cover of the start.
  await control('faults', { method: 'POST', body: JSON.stringify({ path: 'zemblo/channels', delay: 8000, times: 1 }) });
  const rows = (await (await control('records/playlists')).json()) as { name: string }[];

  const { settings } = appConfig.extra as { settings: { defaultDomain: string } };
  const renderer = createRenderer();
  const phone = nativeSide({
    platform,
    config: { ...appConfig, extra: { settings: { ...settings, demoOrigin: origin } } },
    renderer: renderer.manager,
    report: (error) => (error as { isFatal?: boolean }).isFatal && fail(explain(error)),
  });
  phone.run(readFileSync(bundle, 'utf8'));

  const until = async (isSo: () => boolean, otherwise: () => string, patience = 5000) => {
    for (let waited = 0; !isSo(); waited += 100) {
      if (waited > patience) fail(otherwise());
      await wait(100);
    }
  };
  const toShow = (anyOf: string[]) =>
    until(
      () => renderer.texts().some((text) => anyOf.includes(text)),
      () => `it shows ${JSON.stringify(renderer.texts())}`,
      PATIENCE,
    );
  await until(
    () => renderer.texts().length > 0 && !renderer.has('zIndex', 1000),
    () => 'its cover stays',
    6000,
  );
  await toShow(rows.map(({ name }) => name));
  // What the start does besides may still end it.
  await wait(2000);

  phone.tell('url', { url: `https://${settings.defaultDomain}/nowhere` });
  await toShow(['Page Not Found']);
  await wait(100);
  // Home, and then the new screen: whoever only hears the phone is where they think.
  if (phone.said.indexOf('Page Not Found') !== 1) fail(`it reads out ${JSON.stringify(phone.said)}`);
  if (platform === 'ios' && renderer.lost.size) fail(`home begins anew after another screen: ${[...renderer.lost].join(', ')}`);

  const toSay = (title: string) =>
    until(
      () => phone.said.at(-1) === title,
      () => `it reads out ${phone.said.at(-1)} in place of ${title}`,
    );
  phone.openNotification(`${origin}/packages`);
  await toSay('Subscriptions');
  if (platform === 'android') {
    // What a notification opens has nothing below it: there the back key would end the app.
    phone.tell('hardwareBackPress');
    await toSay(phone.said[0]!);
  }

  phone.tell('url', { url: `https://${settings.defaultDomain}/login` });
  await toSay('Login');
  if (platform === 'android') {
    // A form ends where the keyboard begins, and only while there is one.
    for (const [event, screenY, isCovered] of [
      ['keyboardDidShow', 500, true],
      ['keyboardDidHide', 850, false],
    ] as const) {
      phone.tell(event, { endCoordinates: { screenY } });
      await until(
        () => renderer.has('paddingBottom', 350) === isCovered,
        () => `after ${event} the form ${isCovered ? 'lies under the keyboard' : 'leaves its room empty'}`,
      );
    }
  } else if (!renderer.has('automaticallyAdjustKeyboardInsets', true)) fail('a form lies under the keyboard');
  console.log(`The ${platform} app shows home`);
  process.exit();
}

main().catch((error) => fail(explain(error)));
