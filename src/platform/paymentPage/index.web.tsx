import { useEffect, useEffectEvent, useId, useRef } from 'react';
import type { PaymentPageView } from './contract';

/**
 * Sends the page's form on into a frame. Nothing of the page itself runs here, and the gateway's pages keep the
 * origin that they need.
 */
function sendForm(html: string, frame: string): boolean {
  const given = new DOMParser().parseFromString(html, 'text/html').querySelector('form');
  const address = given?.getAttribute('action') ?? '';
  if (!given || !/^https?:/i.test(address)) return false;
  const form = document.createElement('form');
  Object.assign(form, { method: given.method, action: address, target: frame, hidden: true });
  for (const { name, value } of given.querySelectorAll<HTMLInputElement>('input[name]')) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  // A field may bear the name of the operation.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
  return true;
}

/** Nothing for a page of another host. */
function addressOf(frame: Window): string | undefined {
  try {
    return frame.location.href;
  } catch {
    return undefined;
  }
}

export const PaymentPage = (({ page, title, onPage, onLoad, onFail }) => {
  const html = 'html' in page ? page.html : undefined;
  const name = useId();
  const frame = useRef<HTMLIFrameElement>(null);
  const tellPage = useEffectEvent(onPage);
  const tellFailure = useEffectEvent(onFail);

  useEffect(() => {
    const listen = ({ source }: MessageEvent) => {
      const shown = frame.current?.contentWindow;
      if (shown && source === shown) tellPage(addressOf(shown));
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useEffect(() => {
    if (html !== undefined && !sendForm(html, name)) tellFailure();
  }, [html, name]);

  return (
    <iframe
      ref={frame}
      name={name}
      src={'address' in page ? page.address : undefined}
      title={title}
      onLoad={() => onLoad()}
      style={{ width: '100%', height: '100%', border: 0, display: 'block' }}
    />
  );
}) satisfies PaymentPageView;
