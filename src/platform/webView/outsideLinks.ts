import type { WebViewProps } from 'react-native-webview';
import { openExternal } from '../../base/openExternal';
import { appAddress } from '../paymentPage/appAddress';

/** What a phone's page leads to outside the app, such as an article's links, opens there, and the page stays. */
export const outsideLinks = {
  // Without anybody who listens, an iPhone shows the other page in place of this one.
  onOpenWindow: ({ nativeEvent }) => void openExternal(nativeEvent.targetUrl),
  // To an address of mail, calls or another app, the view itself would answer with an error page.
  onShouldStartLoadWithRequest({ url, isTopFrame }) {
    // An iPhone tells of frames too. What lies in one, such as an advert, opens no app by itself.
    const elsewhere = isTopFrame === false ? undefined : appAddress(url);
    if (elsewhere) void openExternal(elsewhere);
    return !elsewhere;
  },
} satisfies WebViewProps;
