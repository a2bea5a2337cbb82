import { useNavigation, useRoute, type NavigationProp, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Button, Spinner, Text } from '../component/UI';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { useHideStatusBar, useThemeConfig } from '../core/hooks/ThemeHooks';
import { decodeContentId } from '../core/utilities/contentKey';
import { Header } from '../navigation/header/Header';
import { BackButton } from './buttons/BackButton';
import { SECTIONS } from './sections';
import { useContentPage } from './useContentPage';

interface Params {
  /** The content key. */
  id?: string;
  title?: string;
}

/** The page of one film, series, episode or trailer. */
export default function ContentScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { params } = useRoute<RouteProp<{ content: Params }>>();
  const key = params?.id ?? '';
  useHideStatusBar();
  return (
    <LinearGradientWidget>
      {PlatformUtility.isDesktopWeb() && <Header navigation={navigation} showChannelTabs={false} />}
      {/* Another key is another page: nothing of the one before may stay. */}
      <Page key={key} contentId={key} routeParams={params} />
    </LinearGradientWidget>
  );
}

function Page({ contentId, routeParams }: { contentId: string; routeParams?: Params }) {
  const theme = useThemeConfig();
  const { content, ...page } = useContentPage(contentId);
  const [seasonNumber, handleSetSeason] = useState(0);

  if (!content) {
    return (
      <View style={styles.empty}>
        <BackButton />
        {page.loading ? (
          <Spinner visible />
        ) : (
          <>
            <Text bold style={styles.message}>
              No Content Available
            </Text>
            <Button type="text" title="Try again" onPress={() => void page.load()} />
          </>
        )}
      </View>
    );
  }

  const state = { ...page, ...decodeContentId(contentId), contentId, content, routeParams, seasonNumber, handleSetSeason, theme };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      accessibilityLabel="Video content page"
      showsVerticalScrollIndicator={PlatformUtility.isDesktopWeb()}
      style={styles.page}
    >
      <BackButton />
      {SECTIONS.map(({ name, shows, draw }) => (!shows || shows(state)) && <Fragment key={name}>{draw(state)}</Fragment>)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  message: { fontSize: 20 },
});
