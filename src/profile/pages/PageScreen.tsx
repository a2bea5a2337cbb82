import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { ScreenHeader } from '../../component/UI';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { useIconText } from '../../core/hooks/ThemeHooks';
import { hyphenToCamelCase } from '../../core/utilities/letterCase';
import { usePageContent } from '../../navigation/footer/usePageContent';
import { PageContent } from './PageContent';

/** Two pages are known to viewers by another name than to the configuration. */
const TITLES: Record<string, string> = { contentPolicy: 'privacyPolicy', help: 'contactUs' };

/** One of the customer's own pages: terms, policies, questions and answers. */
export default function PageScreen() {
  const { key = '' } = (useRoute().params ?? {}) as { key?: string };
  const page = hyphenToCamelCase(key);
  const title = useIconText(TITLES[page] ?? page);
  const content = usePageContent(page);
  return (
    <LinearGradientWidget>
      <View style={styles.column}>
        <ScreenHeader title={title} />
        <PageContent title={title} content={content} />
      </View>
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, paddingHorizontal: PlatformUtility.isDesktopWeb() ? '15%' : 0 },
});
