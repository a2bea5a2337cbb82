import { useMemo } from 'react';
import { WebView } from 'react-native-webview';
import type { PaymentPageView } from './contract';

export const PaymentPage = (({ html, title, onPage, onLoad, onFail }) => {
  // A source that is another record each time would load the page anew.
  const source = useMemo(() => ({ html }), [html]);
  return (
    <WebView
      source={source}
      accessibilityLabel={title}
      style={{ flex: 1 }}
      javaScriptEnabled
      domStorageEnabled
      onMessage={({ nativeEvent }) => onPage(nativeEvent.url)}
      onLoad={onLoad}
      onError={onFail}
    />
  );
}) satisfies PaymentPageView;
