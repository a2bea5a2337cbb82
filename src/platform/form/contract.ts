import type { ReactNode } from 'react';

export interface FormProps {
  /** The viewer has finished with the last field. */
  onSubmit: () => void;
  /** The account that the fields are for, where they don't ask for it: password managers file by it. */
  account?: string;
  children: ReactNode;
}

export interface FormPlatform {
  /** Makes one thing of its fields, for the return key and for password managers. */
  Form(props: FormProps): ReactNode;
  /** What a field does on return by itself; nothing where its form hears of it. */
  onReturn(submit: () => void): (() => void) | undefined;
}
