import { NativeStorage } from '../../services/store/NativeStorage';

/** Keeps the provider's session, in which the next visit signs in. */
export async function setKeycloakValues(refreshToken: string) {
  await NativeStorage.setItem('kc_refresh_token', refreshToken);
  await NativeStorage.setItem('ssoProvider', 'keycloak');
  await NativeStorage.setItem('ssoEnabled', true);
}

/** Base64 in the alphabet that addresses allow, without its padding. */
export const base64URLEncode = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replace(/=+$/, '');
