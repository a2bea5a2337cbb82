import { AppConstants } from '../../base/AppConstants';
import { absoluteAddress, settings } from '../../base/settings';
import type { Provider } from '../../platform/socialSignIn/contract';
import { http } from '../../services/base/http';
import type { SocialRecord } from '../../session/signIn';

/** What the provider says about the account. */
type Profile = { name?: string; [claim: string]: unknown };

interface ProviderButton extends Provider {
  title: string;
  /** Glyph of the brand font. */
  glyph: string;
  /** The theme's button colour when it has none of its own. */
  color?: string;
  readProfile(token: string): Profile | Promise<Profile>;
  /** How the back end takes it. */
  record(token: string, profile: Profile): Omit<SocialRecord, 'authType'>;
}

/** An ID token carries its claims. Whether they are true is for the back end to check. */
function claimsOf(token: string): Profile {
  const [, payload = ''] = token.split('.');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (letter) => letter.charCodeAt(0)))) as Profile;
}

const { facebookAppId, facebookPage, facebookProfileUrl, googlePage } = settings.signIn;

export const PROVIDERS: readonly ProviderButton[] = [
  {
    name: 'google',
    title: 'Google',
    glyph: 'google',
    clientId: AppConstants.googleClientId,
    page: googlePage,
    readProfile: claimsOf,
    record: (idToken, profile) => ({ ...profile, authentication: { idToken }, id: profile.sub }),
  },
  {
    name: 'facebook',
    title: 'Facebook',
    glyph: 'facebook-f',
    color: '#3259a1',
    clientId: facebookAppId,
    page: facebookPage,
    async readProfile(token) {
      const query = `fields=id,name,email&access_token=${encodeURIComponent(token)}`;
      const reply = await http({ url: `${absoluteAddress(facebookProfileUrl)}?${query}`, method: 'get' });
      if (!reply.ok) throw new Error(`The provider answered with HTTP ${reply.status}.`);
      return reply.body as Profile;
    },
    record: (token, { email, id }) => ({ email, token, userId: id }),
  },
];
