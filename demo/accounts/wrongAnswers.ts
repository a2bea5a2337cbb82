import { RequestError } from '../http/reply';
import { Newest } from '../newest';

const minute = 60_000;
/** Places that may give too many wrong answers before an account is closed to everybody: some have as many addresses as they like. */
const places = 4;

/**
 * Keeps anybody from trying all answers to what an account is asked. So many may be wrong, then one a minute: whoever meets somebody
 * else's tries, since a server in front makes one address of all visitors, soon gets in.
 */
export class WrongAnswers {
  /** When the last wrong answer is forgiven. Each takes its minute after the one before. */
  private readonly forgiven = new Newest<number>();

  constructor(private readonly mostFromPlace: number) {}

  clear = () => this.forgiven.clear();

  /** Whether the answer is right. After too many wrong ones it isn't looked at. */
  isRight(account: string, place: string, look: () => boolean): boolean {
    const own = `${account} ${place}`;
    const now = Date.now();
    const left = (key: string) => Math.max(0, (this.forgiven.get(key) ?? 0) - now);
    if (left(own) > (this.mostFromPlace - 1) * minute || left(account) > (this.mostFromPlace * places - 1) * minute)
      throw new RequestError(429, 'Too many wrong tries. Wait a minute.');
    const isRight = look();
    if (isRight) this.forgiven.delete(own);
    else for (const key of [own, account]) this.forgiven.set(key, now + left(key) + minute);
    return isRight;
  }
}
