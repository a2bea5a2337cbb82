import { createContext, use, useCallback, useMemo, useRef, useState, type ReactNode } from 'react';

/** What the payment modal was opened for. */
export interface PaymentRequest {
  visible: boolean;
  /** Shows the donation screen in place of the purchase screen. */
  isDonationScreen: boolean;
  /** Content key or id of the title to buy or to donate for. */
  contentId?: string;
  /** The package that the user chose. */
  selectedItem?: string;
  /** An amount that was typed stays as it was typed. */
  amount?: number | string;
  isDonation?: boolean;
  isLiveScreen?: boolean;
  isReel?: boolean;
  /** What the buyer had picked before they had to sign in again. */
  picked?: { _id: string; regionId?: string };
}

interface PaymentContextValue {
  visible: boolean;
  params: PaymentRequest;
  callback?: () => void;
  /** Opening an open modal replaces the request; the earlier close operation is then dropped unrun. */
  openPaymentModal(request: Partial<PaymentRequest>, onClose?: () => void): void;
  closePaymentModal(): void;
}

interface Opening {
  params: PaymentRequest;
  onClose?: () => void;
}

const CLOSED: Opening = { params: { visible: false, isDonationScreen: false } };

export const PaymentContext = createContext<PaymentContextValue>({
  visible: false,
  params: CLOSED.params,
  openPaymentModal: () => undefined,
  closePaymentModal: () => undefined,
});

export const usePaymentContext = () => use(PaymentContext);

/** Holds the one request for the payment modal, which any screen may make. */
export function PaymentContextProvider({ children }: { children: ReactNode }) {
  const [{ params, onClose: callback }, setOpening] = useState(CLOSED);
  /** The same before it is drawn: whoever closes the modal twice at once is answered once. */
  const opening = useRef(CLOSED);
  const change = useCallback((next: Opening) => {
    opening.current = next;
    setOpening(next);
  }, []);

  const openPaymentModal = useCallback(
    (request: Partial<PaymentRequest>, onClose?: () => void) =>
      change({ params: { ...request, visible: true, isDonationScreen: request.isDonationScreen ?? false }, onClose }),
    [change],
  );
  const closePaymentModal = useCallback(() => {
    const { onClose } = opening.current;
    change(CLOSED);
    onClose?.();
  }, [change]);

  const value = useMemo(
    () => ({ visible: params.visible, params, callback, openPaymentModal, closePaymentModal }),
    [params, callback, openPaymentModal, closePaymentModal],
  );
  return <PaymentContext value={value}>{children}</PaymentContext>;
}
