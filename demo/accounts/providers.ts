import { createHash, randomBytes } from 'node:crypto';
import { Newest } from '../newest';

interface ProviderAccount {
  id: string;
  email: string;
  name: string;
}

const isProvider = (name: string): name is 'google' | 'facebook' => name === 'google' || name === 'facebook';

const encoded = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** The demo's Google and Facebook. A token of theirs stands for one account, and only they can make it. */
export class Providers {
  private readonly tokens = new Newest<ProviderAccount>();

  /** In the form of an ID token, which tells its claims to whoever reads it. */
  makeToken(provider: string, { email, name }: Omit<ProviderAccount, 'id'>, nonce: unknown): string | undefined {
    if (!isProvider(provider)) return undefined;
    const id = createHash('sha256').update(`${provider} ${email}`).digest('hex').slice(0, 21);
    const token = [encoded({ typ: 'JWT' }), encoded({ sub: id, email, name, nonce }), randomBytes(24).toString('base64url')].join('.');
    this.tokens.set(`${provider} ${token}`, { id, email, name });
    return token;
  }

  ownerOf = (provider: string, token: unknown): ProviderAccount | undefined => this.tokens.get(`${provider} ${String(token)}`);
}
