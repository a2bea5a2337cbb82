import { useEffect, useId, useRef } from 'react';
import { readUrl } from '../../base/readUrl';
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

export const PaymentPage = (({ page, title, ...told }) => {
  const html = 'html' in page ? page.html : undefined;
  const name = useId();
  const frame = useRef<HTMLIFrameElement>(null);
  const tell = useRef(told);
  tell.current = told;

  useEffect(() => {
    // What a page says of its own address counts when the browser knows it to come from there.
    const listen = ({ data, source, origin }: MessageEvent) => {
      const address: unknown = data?.url;
      if (source !== frame.current?.contentWindow || typeof address !== 'string') return;
      if (readUrl(address)?.origin === origin) tell.current.onPage(address);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useEffect(() => {
    if (html !== undefined && !sendForm(html, name)) tell.current.onFail();
  }, [html, name]);

  return (
    <iframe
      ref={frame}
      name={name}
      src={'address' in page ? page.address : undefined}
      title={title}
      onLoad={() => tell.current.onLoad()}
      style={{ width: '100%', height: '100%', border: 0, display: 'block' }}
    />
  );
}) satisfies PaymentPageView;
