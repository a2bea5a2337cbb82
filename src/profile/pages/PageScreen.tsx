import { View } from 'react-native';
import { StaticPagesConfigs } from '../../chrome/footer/StaticPagesConfigs';
import { usePageContent } from '../../chrome/footer/usePageContent';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { PageContent } from '../../component/UI/page/PageContent';
import { formStyles } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { hyphenToCamelCase } from '../../core/utilities/letterCase';
import { useRouteParams } from '../../routes/navigation';

/** One of the customer's own pages: terms, policies, questions and answers. */
export default function PageScreen() {
  const styles = useStyles();
  const { key = '' } = useRouteParams('pages');
  const themeConfig = useThemeConfig();
  // Any word may stand in the address, and the configuration holds more than pages.
  const page = StaticPagesConfigs({ themeConfig }).find((known) => known.key === hyphenToCamelCase(key));
  const title = page?.title ?? '';
  const content = usePageContent(page?.key ?? '');
  return (
    <LinearGradientWidget>
      <View style={styles.column}>
        <ScreenHeader title={title} />
        <PageContent title={title} content={content} />
      </View>
    </LinearGradientWidget>
  );
}

const useStyles = formStyles((isDesktop) => ({
  column: { flex: 1, paddingHorizontal: isDesktop ? '15%' : 0 },
}));
