import { expect, it } from 'vitest';
import { accountNameOf } from './accountName';

it.each([
  ['+91 90909 09090', '9090909090'],
  ['0091-90909-09090', '9090909090'],
  ['090909 09090', '9090909090'],
  ['\u202a(90909) 09090\u202c', '9090909090'],
  // It begins like the country's own, and is whole.
  ['9190909090', '9190909090'],
  ['919190909090', '9190909090'],
  // Numbers from elsewhere keep what tells their country.
  ['+1 (415) 555-0100', '+14155550100'],
  ['+44 7700 900123', '+447700900123'],
  [' asha+91@example.com ', 'asha+91@example.com'],
  ['asha_91', 'asha_91'],
])('%s is the account %s', (typed, name) => expect(accountNameOf(typed)).toBe(name));
