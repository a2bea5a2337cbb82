/*
 * Fills the root's ref with a handle on `currentToast`, points `TOASTER_REF` at that ref, and
 * draws a `ToastPlace` for the messages.
 */
import { useImperativeHandle, useLayoutEffect, type RefObject } from 'react';
import { TOASTER_REF, type ToasterHandle } from '../../../base/Toast';
import { DataContext } from '../../../core/context/DataContext';
import { currentToast } from './currentToast';
import { ToastPlace } from './ToastPlace';

const toaster: ToasterHandle = {
  // The theme is read at each call, so a message takes the placement that holds then.
  show: (text, type) => currentToast.show({ text, type, position: DataContext.get().themeConfig?.message?.position }),
  hide: currentToast.hide,
};

/** Shows the messages of `Toast` over every screen. The root mounts one. */
export function Toaster({ ref }: { ref: RefObject<ToasterHandle | null> }) {
  useImperativeHandle(ref, () => toaster, []);
  useLayoutEffect(() => {
    TOASTER_REF.current = ref;
  });
  return <ToastPlace />;
}
