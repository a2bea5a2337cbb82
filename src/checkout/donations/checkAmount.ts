const MOST = 500000;

/** What the box holds after a change of its text, and what is wrong with that. */
export function checkAmount(text: string, before: string, symbol: string): { text: string; error?: string } {
  if (!/^\d*\.?\d*$/.test(text)) return { text: '', error: 'Please enter correct donation amount.' };
  // No bank moves less than a hundredth, and what is rounded is not what was ordered.
  if ((text.split('.')[1] ?? '').length > 2)
    return { text: before, error: 'Amount can have a maximum of 2 digits after the decimal point.' };
  const amount = Number(text);
  if (amount > MOST || Number.isNaN(amount)) return { text: before, error: `Maximum donation amount is ${symbol}500,000.` };
  return amount >= 1 ? { text } : { text, error: `Minimum donation amount is ${symbol}1.` };
}
