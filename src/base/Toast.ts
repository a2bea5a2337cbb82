import type { RefObject } from 'react';

export type ToastType = 'success' | 'error';

/** What the mounted toaster offers. */
export interface ToasterHandle {
  show(text: string, type: ToastType): void;
  hide(): void;
}

/** Filled by the toaster when it first draws. */
export const TOASTER_REF: { current: RefObject<ToasterHandle | null> | null } = { current: null };

const show = (text: string, type: ToastType) => {
  const toaster = TOASTER_REF.current?.current;
  if (toaster) toaster.show(text, type);
  else console.warn('TOASTER_REF.current is null. Toast cannot be shown.');
};

/**
 * A short message over whatever screen shows; one at a time. It lives on the lowest floor so that any
 * code can speak to the viewer. `detail` is taken for its callers' sake and not shown.
 */
export const Toast = {
  showInfo: (text: string, detail?: string) => show(text, 'success'),
  showWarning: (text: string, detail?: string) => show(text, 'error'),
  showError: (text: string) => show(text, 'error'),
  close() {
    const toaster = TOASTER_REF.current?.current;
    if (toaster) toaster.hide();
    else console.warn('TOASTER_REF.current is null. Toast cannot be closed.');
  },
};
