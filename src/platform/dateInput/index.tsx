/*
 * Offers no day field here, so users must handle null.
 */
import type { DateInput } from './contract';

export const DateField: DateInput = null;
