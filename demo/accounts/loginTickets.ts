import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { Newest } from '../newest';

const life = 60_000;

/**
 * A page may sign somebody in by name only when it carries a ticket for that name. Whoever serves the
 * page has it signed here; it works once, for a minute.
 */
export class LoginTickets {
  private readonly secret = randomBytes(32);
  private used = new Newest<true>();

  make(username: string): string {
    const ticket = `${Date.now() + life}.${randomBytes(8).toString('hex')}`;
    return `${ticket}.${this.sign(username, ticket)}`;
  }

  check(username: string, ticket: unknown): boolean {
    const [until = '', nonce = '', signature = ''] = String(ticket).split('.');
    const expected = Buffer.from(this.sign(username, `${until}.${nonce}`));
    const given = Buffer.from(signature);
    const signed = given.length === expected.length && timingSafeEqual(given, expected);
    if (!signed || Number(until) < Date.now() || this.used.has(nonce)) return false;
    this.used.set(nonce, true);
    return true;
  }

  private sign(username: string, ticket: string): string {
    return createHmac('sha256', this.secret).update(`${username} ${ticket}`).digest('hex');
  }
}
