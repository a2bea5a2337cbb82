import { useEffect, useEffectEvent, useRef } from 'react';
import { useNewest } from '../../base/useNewest';
import { smsCode } from '../../platform/smsCode';
import { useAppNavigation } from '../../routes/navigation';
import { AuthUtility } from '../AuthUtility';

interface CodeEvents {
  /** Whoever opened the page has asked for a code already. */
  isSent: boolean;
  onAsk: () => void;
  /** Arrived by message, and was read from it. */
  onCode: (code: string) => void;
  onFailure: () => void;
}

/** Asks for a code when the screen opens, and for another when the viewer wants one. */
export function useCodeRequest(account: string, events: CodeEvents) {
  const navigation = useAppNavigation();
  const request = useRef<Promise<boolean>>(Promise.resolve(events.isSent));
  const latest = useNewest(events);
  const isHere = useRef(true);

  const read = async () => {
    try {
      const code = await smsCode.getOtp();
      if (isHere.current && code) latest.current.onCode(code);
    } catch (error) {
      console.error('OTP fetch error', error);
    }
  };

  const send = () => {
    latest.current.onAsk();
    request.current = AuthUtility.sendOtp(() => undefined, account, true).then(
      () => {
        // In the address: a page that is loaded anew goes on waiting for the same code.
        if (isHere.current) navigation.setParams({ otpAlreadySent: true } as never);
        return true;
      },
      () => {
        if (isHere.current) latest.current.onFailure();
        return false;
      },
    );
    void read();
  };

  const open = useEffectEvent(events.isSent ? read : send);
  useEffect(() => {
    isHere.current = true;
    void open();
    return () => {
      isHere.current = false;
    };
  }, []);

  return { send, isSent: () => request.current };
}
