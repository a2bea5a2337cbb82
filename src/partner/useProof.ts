import { useRef, useState } from 'react';
import { useNewest } from '../base/useNewest';
import { useDraft } from '../core/hooks/useDraft';
import { codeOf, dataOf, messageOf } from '../services/base/reply';
import { SDKFactory } from '../services/SDKFactory';
import type { Address, PartnerErrors } from './partnerForm';

/** How far the applicant has proved that an address is theirs. */
export interface Proof {
  state: 'none' | 'sent' | 'proved';
  token: string;
  otp: string;
  error: string;
}

const NONE: Proof = { state: 'none', token: '', otp: '', error: '' };
const NAMES = { email: 'email', phone: 'phone Number' } satisfies Record<Address, string>;

/** Sends a code to an address and checks it. An answer that comes after the address has changed proves nothing. */
export function useProof(kind: Address, address: string, setErrors: (errors: PartnerErrors) => void) {
  const [proof, setProof, forget] = useDraft(`proof of ${kind}`, NONE);
  const [isBusy, setIsBusy] = useState(false);
  /** Raised by everything that makes an open request meaningless. */
  const turn = useRef(0);
  const newest = useNewest(address);
  const fail = () => setErrors({ validationFailed: `Unable to verify your ${NAMES[kind]} please try Again later` });
  const client = () => new SDKFactory().create('otp-verification');

  const ask = async <Answer>(request: Promise<Answer>, take: (answer: Answer) => void) => {
    const mine = ++turn.current;
    setIsBusy(true);
    const answer = await request;
    if (mine !== turn.current) return;
    setIsBusy(false);
    // Another one may have been typed while the code went out.
    if (newest.current === address) take(answer);
  };

  return {
    proof,
    isBusy,
    forget,
    send: () =>
      ask(client().sendOTP(kind === 'email' ? { email: address } : { phone: address }), (reply) => {
        const token = dataOf(reply)?.token;
        if (token) setProof({ ...NONE, state: 'sent', token });
        else if (codeOf(reply) === 400) setErrors({ [kind]: messageOf(reply) ?? `user already existed with this ${kind}` });
        else fail();
      }),
    check: () =>
      ask(client().verifyOTP({ token: proof.token, otp: proof.otp }), (reply) => {
        const data = dataOf(reply);
        if (data?.verified === true) setProof((before) => ({ ...before, state: 'proved' }));
        else if (data || codeOf(reply) === 400) setProof((before) => ({ ...before, error: 'Invalid OTP.' }));
        else fail();
      }),
    type: (otp: string) => {
      setProof((before) => ({ ...before, otp }));
      setErrors({});
    },
    /** The address may be changed, and has to be proved anew. */
    edit: () => {
      turn.current += 1;
      setIsBusy(false);
      setProof((before) => ({ ...before, state: 'none' }));
    },
  };
}

export type ProofControl = ReturnType<typeof useProof>;
