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
}

interface PaymentContextValue {
  visible: boolean;
  params: PaymentRequest;
  callback?: () => void;
  /** Opening an open modal replaces the request; the earlier close operation is then dropped unrun. */
  openPaymentModal(request: Partial<PaymentRequest>, onClose?: () => void): void;
  closePaymentModal(): void;
}

const CLOSED: PaymentRequest = { visible: false, isDonationScreen: false };

export const PaymentContext = createContext<PaymentContextValue>({
  visible: false,
  params: CLOSED,
  openPaymentModal: () => undefined,
  closePaymentModal: () => undefined,
});

export const usePaymentContext = () => use(PaymentContext);

/** Holds the one request for the payment modal, which any screen may make. */
export function PaymentContextProvider({ children }: { children: ReactNode }) {
  const [params, setParams] = useState(CLOSED);
  const callback = useRef<(() => void) | undefined>(undefined);

  const openPaymentModal = useCallback((request: Partial<PaymentRequest>, onClose?: () => void) => {
    callback.current = onClose;
    setParams({ ...request, visible: true, isDonationScreen: request.isDonationScreen ?? false });
  }, []);

  const closePaymentModal = useCallback(() => {
    const onClose = callback.current;
    callback.current = undefined;
    setParams(CLOSED);
    onClose?.();
  }, []);

  const value = useMemo(
    () => ({ visible: params.visible, params, callback: callback.current, openPaymentModal, closePaymentModal }),
    [params, openPaymentModal, closePaymentModal],
  );
  return <PaymentContext value={value}>{children}</PaymentContext>;
}
