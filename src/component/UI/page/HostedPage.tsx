import { useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { readableOn } from '../../../base/colours';
import { WebPageFrame } from '../../../platform/webView';
import type { WebPage, WebPageProps, WebPageSettings } from '../../../platform/webView/contract';
import { Spinner } from '../spinner/Spinner';
import { BackArrow } from './BackArrow';
import { Notice } from './Notice';

export type { WebPage } from '../../../platform/webView/contract';

/** What the pages made for this app need: they bring their own controls and play by themselves. */
export const HOSTED_PAGE_SETTINGS: Partial<WebPageSettings> = {
  scalesPageToFit: true,
  javaScriptEnabled: true,
  domStorageEnabled: true,
  allowsInlineMediaPlayback: true,
  mediaPlaybackRequiresUserAction: false,
  originWhitelist: ['*'],
  showsVerticalScrollIndicator: false,
  setBuiltInZoomControls: false,
};

interface HostedPageProps extends WebPageProps {
  ref?: Ref<WebPage>;
  /** Leaves the screen; offered for as long as the page can't do that itself. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A page from elsewhere inside the app: a phone's web view, in a browser a frame. A cover lies over it until
 * it has loaded, and says so when it could not be. Messages go both ways: `post` and `onMessage`.
 */
export function HostedPage({ ref, settings, backgroundColor = '#000000', onLoad, onFail, onBack, style, ...page }: HostedPageProps) {
  const [visit, setVisit] = useState(0);
  const current = `${visit} ${page.address ?? page.html}`;
  const [last, setLast] = useState<{ of: string; went: 'well' | 'wrong' }>();
  const went = last?.of === current ? last.went : undefined;
  // The customer has no such page.
  if (!page.address && !page.html) {
    return (
      <View style={[styles.fill, { backgroundColor }, style]}>
        <Notice text="No Content Available" onDark={readableOn(backgroundColor, '#ffffff') === '#ffffff'} leadsHome />
        {onBack && <BackArrow onPress={onBack} />}
      </View>
    );
  }

  return (
    <View style={[styles.fill, { backgroundColor }, style]}>
      <WebPageFrame
        {...page}
        key={visit}
        ref={ref}
        backgroundColor={backgroundColor}
        settings={{ ...HOSTED_PAGE_SETTINGS, ...settings }}
        onLoad={() => {
          setLast({ of: current, went: 'well' });
          onLoad?.();
        }}
        onFail={() => {
          setLast({ of: current, went: 'wrong' });
          onFail?.();
        }}
      />
      {went !== 'well' && (
        <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
          {went ? (
            <Notice onDark text="This could not be loaded." retry={() => setVisit(visit + 1)} />
          ) : (
            <Spinner visible color={readableOn(backgroundColor, '#ffffff')} />
          )}
          {onBack && <BackArrow onPress={onBack} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
