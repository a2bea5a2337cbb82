import { View } from 'react-native';
import { staticPageAt } from '../../chrome/footer/staticPageAt';
import { usePageContent } from '../../chrome/footer/usePageContent';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { PageContent } from '../../component/UI/page/PageContent';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useRecord } from '../../core/data/useRecord';
import { formStyles } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useRouteParams } from '../../routes/navigation';
import { pageText } from './queries';

/** One of the customer's own pages: terms, policies, questions and answers. */
export default function PageScreen() {
  const styles = useStyles();
  const { key = '' } = useRouteParams('pages');
  const themeConfig = useThemeConfig();
  // Any word may stand in the address, and the configuration holds more than pages.
  const page = staticPageAt(key, themeConfig);
  const title = page?.alias || page?.title || '';
  const written = usePageContent(page?.key ?? '');
  const fetched = useRecord(page && written === true ? pageText(page.key) : undefined);
  const content = written === true ? fetched.data : written;
  return (
    <LinearGradientWidget>
      <View style={styles.column}>
        <ScreenHeader title={title} />
        {written !== true || fetched.state === 'ready' ? (
          <PageContent title={title} content={content} />
        ) : fetched.state === 'failed' ? (
          <Notice text="This page could not be loaded." retry={fetched.again} />
        ) : (
          <Spinner visible />
        )}
      </View>
    </LinearGradientWidget>
  );
}

const useStyles = formStyles((isDesktop) => ({
  column: { flex: 1, paddingHorizontal: isDesktop ? '15%' : 0 },
}));
