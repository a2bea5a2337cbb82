/*
 * Shows the titles of a plan under a Video and an Audio tab. A single record query feeds the page,
 * and the selected kind acts on it in two ways: on a desktop it is part of the query, so changing
 * tabs reads another list, while on a phone the query stays the same and the loaded list is
 * filtered. The query's state then chooses between a retry notice, placeholders, the grid and a
 * notice that there is nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord, type RecordQuery } from '../../core/data/useRecord';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { contents } from '../../services/records/content';
import { SDKFactory } from '../../services/SDKFactory';

type Kind = 'Video' | 'Audio';
/**
 * The order here is the order of the tabs, and the same words go to the service as the kind and
 * into the labels.
 */
const KINDS: Kind[] = ['Video', 'Audio'];

/** One line of them on a desktop, two on a phone. */
const SHAPES = [0, 1, 2, 3, 4];

/** The first ten titles of a plan, or the first forty of one kind. */
const titlesOf = (planId: string, kind?: Kind): RecordQuery<ContentRecord[]> => ({
  key: ['plan titles', planId, kind],
  // When contents gives nothing back the result is an empty list, which leads to the notice about
  // no content and not to the one with a retry.
  async read() {
    const answer = await new SDKFactory().create('drives').getContentByPkgId(planId, 1, kind ? 40 : 10, kind);
    return contents(answer?.videos) ?? [];
  },
  fresh: 300000,
});

/** What a plan opens. A phone asks once and sorts the answer; a desktop asks for each kind. */
export function PlanTitles({ planId }: { planId: string }) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const { textColor } = useColorPalette();
  const [kind, setKind] = useState<Kind>('Video');
  // A phone passes undefined for the kind, so the query key does not change with the tab and no
  // second request is made. The empty default lets the filter and the counts run before an answer
  // is there.
  const { data = [], state, again } = useRecord(titlesOf(planId, isDesktop ? kind : undefined));

  // Boolean turns a missing isAudio into false, so a title without the flag counts as video: false
  // === ('Video' === 'Audio') holds.
  const ofKind = (wanted: Kind) => data.filter(({ isAudio }) => Boolean(isAudio) === (wanted === 'Audio'));
  const titles = isDesktop ? data : ofKind(kind);
  // Must come after the hooks above, which have to run in the same order on every render. The
  // notice replaces the tabs too.
  if (state === 'failed') return <Notice text="The titles could not be loaded." retry={again} />;

  // The tabs stay usable during loading, since only the part below them is swapped for
  // placeholders.
  return (
    <View style={styles.page}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {KINDS.map((each) => (
          <Touchable
            key={each}
            accessibilityRole="tab"
            aria-selected={each === kind}
            onPress={() => setKind(each)}
            style={[styles.tab, { backgroundColor: addAlpha(textColor, each === kind ? 0.28 : 0.07) }]}
          >
            <Text bold={each === kind} style={styles.tabText}>
              {isDesktop ? `${each} Titles` : `${each} Title (${ofKind(each).length})`}
            </Text>
          </Touchable>
        ))}
      </View>
      {state === 'loading' ? (
        <Loading>
          <View style={styles.grid}>
            {SHAPES.map((place) => (
              <View key={place} style={styles.title}>
                <Shape style={styles.picture} />
              </View>
            ))}
          </View>
          <Text quiet style={styles.loading}>
            Loading content...
          </Text>
        </Loading>
      ) : data.length ? (
        <View style={styles.grid}>
          {titles.map(({ _id, title, verticalThumbnail, horizontalThumbnail, blurHash }) => (
            <View key={_id} style={styles.title}>
              <ImageComponent
                upright
                source={{ uri: verticalThumbnail ?? horizontalThumbnail }}
                blurhash={blurHash?.vertical}
                borderRadius={8}
                style={styles.picture}
              />
              <Text numberOfLines={2} style={styles.name}>
                {title || `Untitled ${kind}`}
              </Text>
            </View>
          ))}
        </View>
      ) : (
        <Notice text="No content available for this package." />
      )}
    </View>
  );
}

/**
 * Five titles of 20% fill a desktop row and three of a third fill a phone's. Their spacing is
 * padding inside that width, because a column gap would come on top of the 100% and push the last
 * one onto the next line. The negative margin of 6 cancels the outer padding, so the grid lines up
 * with the tabs.
 */
const useStyles = formStyles((isDesktop) => ({
  page: { flexGrow: 1, gap: 20 },
  tabs: { flexDirection: 'row', gap: 8, ...(isDesktop && { width: 420 }) },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  tabText: { fontSize: 15 },
  loading: { marginTop: 24, fontSize: 16, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -6, rowGap: 16 },
  title: { width: `${100 / (isDesktop ? 5 : 3)}%`, paddingHorizontal: 6, gap: 8 },
  picture: { width: '100%', aspectRatio: 0.7 },
  name: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
}));
