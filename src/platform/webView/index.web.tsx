import { useCallback, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { readUrl } from '../../base/readUrl';
import { useNewest } from '../../base/useNewest';
import type { WebPageProps, WebPageView } from './contract';
import { EMPTY_PAGE } from './emptyPage';
import { pageOrigin } from './pageAddress';
import { readText } from './readText';
import { runLikePhone } from './runLikePhone';

const FRAME = { width: '100%', height: '100%', border: 0, display: 'block' } as const;
const MAY = 'autoplay; fullscreen; picture-in-picture; encrypted-media; clipboard-write';
/** HTML without an address would else run as a part of the app, with everything that is stored there. */
const HTML_MAY = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';
/** A page of its own may do whatever pages do, except to put itself in the app's place. */
const PAGE_MAY = `${HTML_MAY} allow-same-origin allow-modals allow-downloads allow-pointer-lock allow-orientation-lock allow-presentation allow-storage-access-by-user-activation`;

/** Nothing for an address that would run a script in the app's own page. */
function toPageUrl(address: string | undefined): URL | undefined {
  const url = address ? readUrl(address, window.location.href) : undefined;
  return pageOrigin(url?.href, window.location.href) ? url : undefined;
}

export const WebPageFrame = (({
  ref,
  address,
  html,
  title,
  script,
  backgroundColor,
  onLoad,
  onFail,
  onMessage,
  onDirectMessage,
}: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The window of the page that can hear: a new frame has a new one. */
  const listening = useRef<Window | null>(null);
  /** The frame whose empty page has been written into. */
  const written = useRef<HTMLIFrameElement>(null);
  const url = toPageUrl(address);
  // HTML without an address has no origin either.
  const origin = html === undefined ? url?.origin : 'null';
  const target = origin === 'null' ? '*' : origin;
  const isMissing = origin === undefined;

  const hear = useNewest(onDirectMessage);
  const run = useCallback(
    (code: string) => runLikePhone(frame.current?.contentWindow, code, (text) => hear.current?.(readText(text))),
    [hear],
  );

  useImperativeHandle(
    ref,
    () => ({
      post(message) {
        const page = frame.current?.contentWindow;
        if (page && target && page === listening.current) page.postMessage(message, target);
      },
      run,
    }),
    [target, run],
  );

  const receive = useEffectEvent((message: unknown) => onMessage?.(message));
  useEffect(() => {
    // Any window may post to this one: only the page in the frame is listened to, and only while it is still there.
    const listen = ({ data, source, origin: sender }: MessageEvent) => {
      const page = frame.current?.contentWindow;
      if (!page || source !== page || sender !== origin) return;
      // A page that speaks can also hear, and may want its answer at once.
      listening.current = page;
      receive(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [origin]);

  const fail = useEffectEvent(() => onFail?.());
  useEffect(() => {
    if (isMissing) fail();
  }, [isMissing]);

  if (isMissing) return null;
  return (
    <iframe
      // A frame that changes its address adds a step to the browser's history; a new frame doesn't.
      key={url?.href ?? html}
      ref={frame}
      title={title}
      {...(html === undefined ? { src: url?.href, sandbox: PAGE_MAY } : { src: EMPTY_PAGE, sandbox: HTML_MAY })}
      allow={MAY}
      style={{ ...FRAME, backgroundColor }}
      onLoad={() => {
        if (html !== undefined && written.current !== frame.current) {
          written.current = frame.current;
          frame.current?.contentWindow?.postMessage(html, '*');
          return;
        }
        listening.current = frame.current?.contentWindow ?? null;
        if (script) run(script);
        onLoad?.();
      }}
    />
  );
}) satisfies WebPageView;
