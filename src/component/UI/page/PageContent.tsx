import { useColorPalette, useFontFamily } from '../../../core/hooks/ThemeHooks';
import { fontAddress } from '../../../core/theme/loadFonts';
import { WebPageFrame } from '../../../platform/webView';
import { NotFound } from './NotFound';
import { pageDocument } from './pageDocument';

interface Props {
  title: string;
  /** HTML, as the customer's people have written it. */
  content: string | undefined;
  /** Only to be read: no script in it runs on a phone. */
  isOnlyText?: boolean;
}

/** A text of the customer's own, which fills what the header leaves. It has no part in the app's own data. */
export function PageContent({ title, content, isOnlyText = false }: Props) {
  const { textColor } = useColorPalette();
  const fontFamily = useFontFamily();
  if (!content || !fontFamily) return <NotFound />;
  return (
    <WebPageFrame
      title={title}
      html={pageDocument(content, { textColor, fontFamily, fontAddress: fontAddress(fontFamily) })}
      backgroundColor="transparent"
      settings={{
        scalesPageToFit: true,
        setBuiltInZoomControls: false,
        bounces: false,
        showsVerticalScrollIndicator: false,
        originWhitelist: ['*'],
        javaScriptEnabled: !isOnlyText,
      }}
    />
  );
}
