import { platformName } from '../target';
import type { FormPlatform, FormProps } from './contract';

const UNSEEN = { display: 'none' } as const;

function WebForm({ onSubmit, account, children }: FormProps) {
  return (
    <form
      noValidate
      style={{ display: 'contents' }}
      onSubmit={(event) => {
        event.preventDefault();
        // A dialog's form is no part of the one that has opened it.
        event.stopPropagation();
        onSubmit();
      }}
    >
      {account && <input readOnly type="text" name="username" autoComplete="username" value={account} style={UNSEEN} />}
      {children}
      {/* Without a button of its own, a form of two fields ignores the return key. */}
      <button type="submit" tabIndex={-1} aria-hidden style={UNSEEN} />
    </form>
  );
}

export const { Form, onReturn } = {
  Form: WebForm,
  // A phone's fields keep the return key to themselves, in a browser too.
  onReturn: (submit) => (platformName === 'web' ? undefined : submit),
} satisfies FormPlatform;
