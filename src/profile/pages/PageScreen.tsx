/*
 * Shows one static page, chosen by the key in the address. The key is resolved against the theme
 * first, then the configuration is asked for the text, and only when it answers `true` in place of
 * a text is the text fetched. The header stands above the content, the placeholder lines or the
 * notice of a failed load, whichever applies.
 */
import { StyleSheet, View } from 'react-native';
import { staticPageAt } from '../../chrome/footer/staticPageAt';
import { usePageContent } from '../../chrome/footer/usePageContent';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { PageContent } from '../../component/UI/page/PageContent';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useColumn } from '../../component/UI/useColumn';
import { useRecord } from '../../core/data/useRecord';
import { useMeasures } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useRouteParams } from '../../routes/navigation';
import { pageText } from './queries';

/** One of the customer's own pages: terms, policies, questions and answers. */
export default function PageScreen() {
  // An address without a key becomes an empty one, which goes through the same lookup as any
  // other.
  const { key = '' } = useRouteParams('pages');
  const column = useColumn();
  const themeConfig = useThemeConfig();
  // Any word may stand in the address, and the configuration holds more than pages.
  const page = staticPageAt(key, themeConfig);
  // `||` rather than `??`, so that an empty alias also gives way to the page's title.
  const title = page?.alias || page?.title || '';
  // Called even when no page was found, because hooks must run in the same order on each render.
  const written = usePageContent(page?.key ?? '');
  // Passing undefined asks for nothing. A query is made only for a known page whose content is
  // `true`, so a text that came with the configuration costs no request.
  const fetched = useRecord(page && written === true ? pageText(page.key) : undefined);
  const content = written === true ? fetched.data : written;
  return (
    <LinearGradientWidget>
      <View style={column.content}>
        <ScreenHeader title={title} />
      </View>
      {written !== true || fetched.state === 'ready' ? (
        <PageContent title={title} content={content} />
      ) : fetched.state === 'failed' ? (
        <Notice text="This page could not be loaded." retry={fetched.again} />
      ) : (
        <TextShapes />
      )}
    </LinearGradientWidget>
  );
}

/**
 * Uneven widths make the bars look like paragraphs while the text is on its way.
 */
const LINES = ['90%', '100%', '95%', '60%', '100%', '85%', '40%'] as const;

function TextShapes() {
  const { edge, right } = useMeasures();
  const column = useColumn();
  return (
    <Loading style={[column.content, styles.text, { paddingLeft: edge, paddingRight: right }]}>
      {LINES.map((width, line) => (
        <Shape key={line} style={[styles.line, { width }]} />
      ))}
    </Loading>
  );
}

const styles = StyleSheet.create({ text: { gap: 16, paddingTop: 16 }, line: { height: 14, borderRadius: 6 } });
