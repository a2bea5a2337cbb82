/*
 * Asks for the sign-on address twice and takes it apart, recomputing the challenge with Node's own
 * SHA-256 from the verifier found in storage. A configuration without a realm gives null.
 */
import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { NativeStorage } from '../../services/store/NativeStorage';
import { signOnAddress } from './signOnAddress';

const config = { clientId: 'app', realmName: 'members', serverUrl: 'https://sso.example/', redirectUrl: 'https://app.example/' };

it('the sign-on is asked with a challenge that only this device can answer, the same until it is answered', async () => {
  const ask = async () => new URL((await signOnAddress({ keycloak: { status: true, config } }))!);
  const address = await ask();
  expect(address.origin + address.pathname).toBe('https://sso.example/realms/members/protocol/openid-connect/auth');
  const verifier = (await NativeStorage.getItem<string>('code_verifier'))!;
  // 32 random bytes are 256 bits; at six bits a character that makes 43 characters once the
  // padding is gone.
  expect(verifier).toMatch(/^[\w-]{43}$/);
  const challenge = createHash('sha256').update(verifier).digest('base64url');
  expect(Object.fromEntries(address.searchParams)).toMatchObject({
    client_id: 'app',
    code_challenge: challenge,
    code_challenge_method: 'S256',
  });
  expect(address.searchParams.get('state')).toMatch(/^\w{12}$/);
  const again = (await ask()).searchParams;
  // The nonce is drawn anew for each address, so only these two are compared.
  expect([again.get('code_challenge'), again.get('state')]).toEqual([challenge, address.searchParams.get('state')]);
  expect(await signOnAddress({ keycloak: { status: true, config: { ...config, realmName: '' } } })).toBeNull();
});
