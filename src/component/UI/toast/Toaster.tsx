import { useCallback, useImperativeHandle, useLayoutEffect, useRef, type RefObject } from 'react';
import { TOASTER_REF, type ToasterHandle, type ToastType } from '../../../base/Toast';
import { DataContext } from '../../../core/context/DataContext';
import { putToast, ToastPlace } from './ToastPlace';

const SHOWN_FOR = 3000;

/** Shows the messages of `Toast` over every screen. The root mounts one. */
export function Toaster({ ref }: { ref: RefObject<ToasterHandle | null> }) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hide = useCallback(() => putToast(undefined), []);
  const show = useCallback(
    (text: string, type: ToastType) => {
      putToast({ text, type, position: DataContext.get().themeConfig?.message?.position });
      // An earlier message must not take this one with it before it could be read.
      clearTimeout(timer.current);
      timer.current = setTimeout(hide, SHOWN_FOR);
    },
    [hide],
  );
  useImperativeHandle(ref, () => ({ show, hide }), [show, hide]);
  useLayoutEffect(() => {
    TOASTER_REF.current = ref;
  });
  return <ToastPlace />;
}
