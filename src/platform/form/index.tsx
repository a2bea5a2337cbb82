/*
 * Adds nothing around the fields, and lets each submit on return itself.
 */
import type { FormPlatform } from './contract';

export const { Form, onReturn } = {
  Form: ({ children }) => children,
  onReturn: (submit) => submit,
} satisfies FormPlatform;
