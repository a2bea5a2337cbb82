/*
 * Checks how a browser is named in the list of devices, and that a name once stored outlasts a
 * change of user agent.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DeviceUtility } from './DeviceUtility';
import { NativeStorage } from './store/NativeStorage';

afterEach(() => void vi.unstubAllGlobals());

const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko)';
/**
 * Carries the words of both Chrome and Safari, and the Edge and Opera rows add a third, so these
 * rows fail if the patterns are tried in another order.
 */
const PC = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/143.0.0.0 Safari/537.36';
it.each([
  [PC, 'Windows - Chrome'],
  [`${PC} Edg/143.0.0.0`, 'Windows - Edge'],
  [`${PC} OPR/127.0.0.0`, 'Windows - Opera'],
  [`${MAC} Version/18.2 Safari/605.1.15`, 'macOS - Safari'],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:146.0) Gecko/20100101 Firefox/146.0', 'Linux - Firefox'],
])('who has to sign a device out knows which is which: %s', async (userAgent, deviceName) => {
  vi.stubGlobal('navigator', { userAgent });
  // What was noted by half counts as nothing.
  await NativeStorage.setItem('deviceType', 'Browser');
  const named = { deviceType: 'Browser', deviceName };
  expect(await DeviceUtility.getDeviceInfo()).toEqual(named);
  // What was noted whole is taken as it is.
  vi.stubGlobal('navigator', { userAgent: 'Android Chrome' });
  expect(await DeviceUtility.getDeviceInfo()).toEqual(named);
});
