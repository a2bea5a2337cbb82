/*
 * Checks which links stay in the page and which open an app.
 */
import { expect, it } from 'vitest';
import { appAddress } from './appAddress';

// An app's scheme inside a web address doesn't count. An intent with nothing before "#Intent;"
// leaves an empty path, hence the bare "phonepe:".
it.each([
  ['https://pay.example/upi://', undefined],
  ['about:blank', undefined],
  ['upi://pay?pa=shop@bank&am=1', 'upi://pay?pa=shop@bank&am=1'],
  ['intent://pay?pa=shop@bank#Intent;scheme=upi;package=com.example;end', 'upi://pay?pa=shop@bank'],
  ['intent:#Intent;action=android.intent.action.VIEW;scheme=phonepe;end', 'phonepe:'],
])('%s opens the app at %s', (link, address) => {
  expect(appAddress(link)).toBe(address);
});
