import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef } from 'react';
import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { absoluteAddress } from '../../base/settings';
import type { WebPageProps, WebPageView } from './contract';
import { outsideLinks } from './outsideLinks';
import { pageOrigin } from './pageAddress';
import { postScript } from './postScript';
import { readText } from './readText';

/** Marks what was a window message, apart from what the page writes to the app itself. */
const MARK = 'vantorWindowMessage';
const RELAY = `addEventListener('message', function (event) {
  ReactNativeWebView.postMessage(JSON.stringify({ ${MARK}: event.data }));
});`;

/** Without a value at the end some phones complain of the script. */
const complete = (script: string) => `${script}\ntrue;`;

const hasMark = (message: unknown): message is { [MARK]: unknown } => typeof message === 'object' && message !== null && MARK in message;

export const WebPageFrame = (({
  ref,
  address,
  html,
  title,
  settings,
  script = '',
  backgroundColor,
  onLoad,
  onFail,
  onMessage,
  onDirectMessage,
}: WebPageProps) => {
  const view = useRef<WebView>(null);
  const origin = html === undefined ? pageOrigin(address, absoluteAddress('/')) : undefined;
  const isMissing = html === undefined && !origin;
  useImperativeHandle(ref, () => {
    const run = (code: string) => view.current?.injectJavaScript(complete(code));
    return { run, post: (message) => run(postScript(message, origin)) };
  }, [origin]);
  // A source that is another record each time would load the page anew.
  const source = useMemo<WebViewProps['source']>(() => (html === undefined ? { uri: address ?? '' } : { html }), [address, html]);

  const receive = ({ nativeEvent }: WebViewMessageEvent) => {
    const message = readText(nativeEvent.data);
    if (hasMark(message)) onMessage?.(message[MARK]);
    else onDirectMessage?.(message);
  };

  const fail = useEffectEvent(() => onFail?.());
  useEffect(() => {
    if (isMissing) fail();
  }, [isMissing]);

  if (isMissing) return null;
  return (
    <WebView
      {...settings}
      {...outsideLinks}
      ref={view}
      source={source}
      accessibilityLabel={title}
      style={{ flex: 1, backgroundColor }}
      containerStyle={{ backgroundColor }}
      androidLayerType="hardware"
      mixedContentMode="always"
      injectedJavaScript={complete(RELAY + script)}
      onMessage={receive}
      onLoad={onLoad}
      onError={onFail}
      // A page whose process has died stays blank for good.
      onRenderProcessGone={onFail}
      onContentProcessDidTerminate={onFail}
    />
  );
}) satisfies WebPageView;
