import { useState } from 'react';
import { WebView } from 'react-native-webview';
import { openExternal } from '../../base/openExternal';
import { appAddress } from './appAddress';
import type { PaymentPageView } from './contract';

const EVERYTHING = ['*'];

export const PaymentPage = (({ page, title, onPage, onLoad, onFail }) => {
  // A source that is another record each time would load the page anew.
  const [source] = useState('html' in page ? page : { uri: page.address });
  return (
    <WebView
      source={source}
      accessibilityLabel={title}
      style={{ flex: 1 }}
      javaScriptEnabled
      domStorageEnabled
      // Left to itself the view first asks whether there is an app for the link, and is told of none.
      originWhitelist={EVERYTHING}
      onShouldStartLoadWithRequest={({ url }) => {
        const elsewhere = appAddress(url);
        if (elsewhere) void openExternal(elsewhere);
        return !elsewhere;
      }}
      // What a page posts comes with its origin alone.
      onNavigationStateChange={({ url }) => url && onPage(url)}
      onLoad={onLoad}
      onError={onFail}
    />
  );
}) satisfies PaymentPageView;
