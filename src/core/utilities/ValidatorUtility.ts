/*
 * Tests typed text against the shared patterns; null and undefined fail as empty text.
 */
import { ValidationPatterns } from './ValidationPatterns';

export const ValidatorUtility = {
  isValidEmail: (text?: string | null) => ValidationPatterns.EMAIL.test(text ?? ''),
  validateMobile: (text?: string | null) => ValidationPatterns.MOBILE.test(text ?? ''),
};
