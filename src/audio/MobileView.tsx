/*
 * Puts the preview track, with its cover, text and play button, into the header of the track list,
 * so that the list takes the whole screen and the preview belongs to it. The button and the list
 * share onTrackPress: the button passes the preview's index, the list gets the handler as it is.
 */
import { View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { formStyles, measures, useIsDesktop } from '../core/form';
import { Text } from '../core/text/Text';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { PlayButton } from './PlayButton';
import { TrackList } from './TrackList';

/** An album or a list on a phone or an upright tablet: the track that it opens on, and all of them below. */
export function MobileView({ page, preview, index, onTrackPress }: AudioViewProps) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  return (
    <TrackList
      page={page}
      onTrackPress={onTrackPress}
      header={
        <>
          <ScreenHeader title={page.title} />
          <View style={styles.preview}>
            <Cover item={preview} style={styles.cover} />
            <View style={styles.text}>
              <Text bold numberOfLines={2} style={styles.title}>
                {preview.title}
              </Text>
              {preview.description ? (
                <Text quiet numberOfLines={isDesktop ? 4 : 2} style={styles.about}>
                  {preview.description}
                </Text>
              ) : null}
              <PlayButton item={preview} isComing={page.isComing} play={() => onTrackPress(index)} />
            </View>
          </View>
        </>
      }
    />
  );
}

/**
 * The cover has no size here, so its width comes from these shares and its height from the square
 * aspect ratio. The shares match the placeholder in NothingYet, 36% on a desktop form and 46%
 * otherwise; change them together or the picture jumps when the page arrives.
 */
const useStyles = formStyles((isDesktop) => ({
  preview: {
    flexDirection: 'row',
    alignItems: isDesktop ? 'center' : 'flex-end',
    gap: isDesktop ? 24 : 16,
    paddingTop: 8,
    paddingBottom: 24,
    paddingLeft: measures(isDesktop).edge,
    paddingRight: measures(isDesktop).right,
  },
  cover: { width: isDesktop ? '36%' : '46%' },
  text: { flex: 1, gap: isDesktop ? 12 : 8 },
  title: { fontSize: isDesktop ? 26 : 18 },
  about: { fontSize: isDesktop ? 15 : 14, lineHeight: isDesktop ? 22 : 20 },
}));
