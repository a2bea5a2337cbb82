import { useColorPalette, useFontFamily } from '../../../core/hooks/ThemeHooks';
import { fontAddresses } from '../../../core/theme/loadFonts';
import { WebPageFrame } from '../../../platform/webView';
import { NotFound } from './NotFound';
import { Notice } from './Notice';
import { pageDocument } from './pageDocument';

interface Props {
  /** An address that names no page has none. */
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
  if (!title) return <NotFound />;
  if (!content || !fontFamily) return <Notice text="No Content Available" leadsHome />;
  return (
    <WebPageFrame
      title={title}
      html={pageDocument(content, { textColor, fontFamily, fontAddresses: fontAddresses(fontFamily) })}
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
