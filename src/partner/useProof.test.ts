/*
 * Takes one email address through useProof, from unproved to proved and back, with back-end
 * answers that the test changes on the way. The stages build on each other, so their order
 * matters: each starts from the proof that the one before has left.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { createDrawing } from '../../tests/unit/draw';
import { useProof, type ProofControl } from './useProof';

const SEND = 'POST users/otp-verification/send-otp';
const CHECK = 'POST users/otp-verification/verify-otp';

it('an address is proved by its own code alone', async () => {
  const answers: Record<string, unknown> = { [SEND]: { token: 't1' }, [CHECK]: { verified: false } };
  const sent = await answerWith(answers);
  const errors = vi.fn();
  let control!: ProofControl;
  // Every draw puts a fresh control here; one kept from before would still hold the old address
  // and code.
  const { draw } = createDrawing(({ address }: { address: string }) => ((control = useProof('email', address, errors)), null));
  const isNow = (state: string, isBusy = false) => vi.waitFor(() => expect(control).toMatchObject({ proof: { state }, isBusy }));

  draw({ address: 'noor@old.example' });
  // Another address is typed while the code goes to the first one.
  const sending = control.send();
  draw({ address: 'noor@films.example' });
  await sending;
  // The token did arrive, but for the address typed earlier, so it is dropped.
  await isNow('none');
  await control.send();
  await isNow('sent');
  expect(sent.at(-1)!.body).toEqual({ email: 'noor@films.example' });

  control.type('9999');
  // check reads the code from the last draw, so the typed one has to be drawn first.
  await vi.waitFor(() => expect(control.proof.otp).toBe('9999'));
  await control.check();
  expect(sent.at(-1)!.body).toEqual({ token: 't1', otp: '9999' });
  await vi.waitFor(() => expect(control.proof).toMatchObject({ state: 'sent', error: 'Invalid OTP.' }));
  answers[CHECK] = { verified: true };
  // Changed while the code is being looked at.
  const checking = control.check();
  control.edit();
  await checking;
  // The answer said verified, yet edit had already made that request meaningless.
  await isNow('none');
  await control.send();
  await isNow('sent');
  // Nobody has looked at the code: it may well be right.
  answers[CHECK] = 500;
  await control.check();
  expect(errors).toHaveBeenCalledWith({ validationFailed: expect.stringContaining('email') });
  expect(control.proof).toMatchObject({ state: 'sent', error: '' });
  answers[CHECK] = { verified: true };
  await control.check();
  await isNow('proved');

  control.edit();
  answers[SEND] = 500;
  errors.mockClear();
  await control.send();
  expect(errors).toHaveBeenCalledWith({ validationFailed: expect.stringContaining('email') });
  await isNow('none');
});
