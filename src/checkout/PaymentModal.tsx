import { useEffect } from 'react';
import { Toast } from '../base/Toast';
import { usePaymentContext } from '../core/providers/PaymentContext';

/** Answers a request to pay. There is nothing to pay with yet, and the viewer is told so. */
export default function PaymentModal() {
  const { closePaymentModal } = usePaymentContext();
  useEffect(() => {
    Toast.showInfo('Payments are not available yet');
    closePaymentModal();
  }, [closePaymentModal]);
  return null;
}
