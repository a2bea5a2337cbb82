import { processColor } from 'react-native';
import { blend } from '../../base/colours';

/**
 * A colour in six digits, however a customer has written it: the app appends two more where it lets the ground through.
 * One that does so by itself is mixed with its ground. Nothing for what is no colour.
 */
export function solidColour(colour: string | undefined, ground = '#000000'): string | undefined {
  if (colour && /^#[\da-f]{6}$/i.test(colour)) return colour;
  const value = processColor(colour?.toLowerCase());
  if (typeof value !== 'number') return undefined;
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return blend(ground, `#${digits.slice(2)}`, Number.parseInt(digits.slice(0, 2), 16) / 255);
}
