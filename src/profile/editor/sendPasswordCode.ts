import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { validateEmail } from '../../session/accountName';

const isName = (name: string | undefined): name is string => Boolean(name);

/** What the account may be known by: the name that it was proved by, where the back end tells it. */
export const namesOf = ({ username, mobile, email }: UserRecord) => (username ? [username] : [mobile, email].filter(isName));

/** The same where codes go by e-mail alone. */
const addressesOf = ({ username, email }: UserRecord) => [...new Set([username, email])].filter(isName).filter(validateEmail);

/**
 * Sends a code to the account's owner, and resolves with where it went; with nothing where none can reach them. A number or
 * an address that was only written into the profile may be anybody's, and would lead into another account. It fails when
 * the back end is in trouble.
 */
export async function sendPasswordCode(user: UserRecord, isByMail: boolean): Promise<string | undefined> {
  const failures: unknown[] = [];
  for (const name of isByMail ? addressesOf(user) : namesOf(user)) {
    try {
      const { data } = await new SDKFactory().create('user').sendOTP(name, true);
      if (data._id === user._id) return name;
    } catch (error) {
      failures.push(error);
    }
  }
  if (failures.length) throw failures[0];
  return undefined;
}
