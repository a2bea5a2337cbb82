/*
 * Loads one title by the id in its route and draws its page as a column of sections.
 * `ContentScreen` holds what outlasts a single title, the header and whether an advert has come,
 * and gives `Page` a new life for each id. `Page` passes through its stages in order: shapes while
 * loading, a notice if nothing came, perhaps an advert, then the sections. The sections all read
 * from one `state` object, which also carries the chosen season.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Header } from '../chrome/header/Header';
import { Contained } from '../component/UI/Contained';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { FormScroll } from '../component/UI/page/FormScroll';
import { Notice } from '../component/UI/page/Notice';
import { useIsDesktop } from '../core/form';
import { useHideStatusBar, useThemeConfig } from '../core/hooks/ThemeHooks';
import { useAfter } from '../core/hooks/useAfter';
import { useInPieces } from '../core/hooks/useInPieces';
import { decodeContentId } from '../core/utilities/contentKey';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { AdvertGate } from './AdvertGate';
import { BannerShapes } from './banner/BannerShapes';
import { BackButton } from './buttons/BackButton';
import { PageDialogs } from './PageDialogs';
import { SECTIONS } from './sections';
import { useContentPage } from './useContentPage';

/** The page of one film, series, episode or trailer. */
export default function ContentScreen() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const params = useRouteParams('content');
  const key = params.id ?? '';
  // Kept above the keyed part, so that moving on to another title in the same screen doesn't bring
  // a second advert. Once it is true, `onAdvert` is left out and the gate is skipped.
  const [hasSeenAdvert, setHasSeenAdvert] = useState(false);
  useHideStatusBar();
  return (
    <LinearGradientWidget>
      {isDesktop && <Header navigation={navigation} showChannelTabs={false} />}
      {/* Another key is another page: nothing of the one before may stay. */}
      <PageDialogs key={key}>
        <Page contentId={key} routeParams={params} onAdvert={hasSeenAdvert ? undefined : () => setHasSeenAdvert(true)} />
      </PageDialogs>
    </LinearGradientWidget>
  );
}

interface PageProps {
  contentId: string;
  routeParams: object;
  /** An advert may come before the page; this hears that it has. */
  onAdvert?: () => void;
}

function Page({ contentId, routeParams, onAdvert }: PageProps) {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const isFocused = useIsFocused();
  const { content, ...page } = useContentPage(contentId);
  const [seasonNumber, handleSetSeason] = useState(0);
  const isDrawn = useInPieces(Boolean(content));
  const isBannerSeen = useAfter(isDrawn);

  // Shapes also stand in while the content is there but not yet drawn. The notice needs both: no
  // content and no loading under way, so it can't flash up before the answer.
  if (!content || !isDrawn) {
    return (
      <View style={styles.empty}>
        <BackButton />
        {page.loading || content ? (
          <BannerShapes />
        ) : (
          <Notice
            text="No Content Available"
            detail="This title may have been taken down, or could not be loaded."
            retry={page.load}
            leadsHome
          />
        )}
      </View>
    );
  }

  // Without focus nothing is drawn. Going to another screen thus unmounts the gate, which keeps a
  // late advert from showing there; on return the gate starts afresh.
  if (onAdvert && content.AVOD && theme.screens?.admobAds && PlatformUtility.isNative()) {
    return isFocused && <AdvertGate onPassed={onAdvert} />;
  }

  // Order matters, as later fields replace earlier ones of the same name. `isWhole` is narrowed on
  // purpose: sections that wait for it are held back until the banner has had its turn, even if
  // the data is complete.
  const state = {
    ...page,
    ...decodeContentId(contentId),
    isWhole: page.isWhole && isBannerSeen,
    contentId,
    content,
    routeParams,
    seasonNumber,
    handleSetSeason,
    theme,
  };
  return (
    // The comments bring a field.
    <FormScroll accessibilityLabel="Video content page" showsVerticalScrollIndicator={isDesktop} style={styles.page}>
      <BackButton />
      {SECTIONS.map(
        ({ name, shows, draw }) =>
          (!shows || shows(state)) && (
            <Contained key={name} of={content}>
              <Drawn draw={() => draw(state)} />
            </Contained>
          ),
      )}
    </FormScroll>
  );
}

/** A section that fails does so inside its own place. */
const Drawn = ({ draw }: { draw: () => ReactNode }) => draw();

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
