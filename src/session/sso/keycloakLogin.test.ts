/*
 * Checks both ends of keycloakLogin: leaving with the verifier and the state already stored, or
 * staying with one warning.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { Toast } from '../../base/Toast';
import { NativeStorage } from '../../services/store/NativeStorage';
import { keycloakLogin } from './keycloakLogin';

/**
 * vi.mock is hoisted above the imports, and its factory needs this stub, so the stub has to be
 * hoisted too.
 */
const page = vi.hoisted(() => ({ leaveFor: vi.fn() }));
vi.mock('../../platform/hostPage', () => ({ hostPage: page }));

const authUrl = 'https://id.example/auth?state=s1';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  page.leaveFor.mockReset();
});

it('whoever leaves for the single sign-on can be known again when they come back', async () => {
  let kept: unknown;
  // Once the page is left, nothing more can be stored.
  page.leaveFor.mockImplementation(() => void (kept = { ...localStorage, ...sessionStorage }));
  await answerWith({ 'GET yox-config//sso/keycloak/auth-url': () => Response.json({ status: true, authUrl, codeVerifier: 'v1' }) });
  expect(await keycloakLogin(true)).toBe(true);
  expect(page.leaveFor).toHaveBeenCalledWith(authUrl, true);
  // Looks at the copy made during leaveFor, in either order of the two values. Storage read after
  // the call would look right even if they had been written too late.
  expect(JSON.stringify(kept)).toMatch(/v1.*s1|s1.*v1/);
  expect(await NativeStorage.getItem('sign_on_state')).toBe('s1');
});

// The first row has a good address but a false status, the second a true status with an address
// that can't be left for. Either is enough to stay.
it.each([[{ status: false, authUrl, codeVerifier: 'v1' }], [{ status: true, authUrl: 'javascript:alert(1)', codeVerifier: 'v1' }]])(
  'nobody leaves for %j',
  async (answer) => {
    const warn = vi.spyOn(Toast, 'showWarning').mockClear();
    await answerWith({ 'GET yox-config//sso/keycloak/auth-url': () => Response.json(answer) });
    expect(await keycloakLogin()).toBe(false);
    expect([page.leaveFor.mock.calls, warn.mock.calls.length]).toEqual([[], 1]);
  },
);
