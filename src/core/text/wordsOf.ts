import { isValidElement, type ReactNode } from 'react';

/** What a text says, with the texts in it. */
export function wordsOf(text: ReactNode): string {
  if (Array.isArray(text)) return text.map(wordsOf).join('');
  if (isValidElement<{ children?: ReactNode }>(text)) return wordsOf(text.props.children);
  return typeof text === 'string' || typeof text === 'number' ? String(text) : '';
}
