import { expect, it } from 'vitest';
import { sha256 } from '../../platform/digest';
import { base64URLEncode } from './singleSignOn';

it('makes the challenge that a provider expects for a code verifier', async () => {
  // The example of RFC 7636, appendix B.
  const challenge = base64URLEncode(await sha256('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk'));
  expect(challenge).toBe('E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM');
});
