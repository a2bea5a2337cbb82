/*
 * Draws one track of a list in one of two forms, chosen by the theme. Both fill the same Row,
 * which holds the cover, the title, the mark of what plays and the menu. In the plain form a press
 * on the row plays the track; in the podcast form it opens the episode's page, and a button of its
 * own plays or pauses. Playing goes through the caller's onPress with the index, while pausing
 * goes straight to AudioPlayer.
 */
import { memo, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { shorten } from '../base/shorten';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { formStyles, measures, useIsDesktop, useMeasures } from '../core/form';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { AudioPlayer, useAudioPlayer, useTrackState, type AudioItem } from './AudioPlayer';
import { Control } from './controls';
import { Cover } from './Cover';
import { MenuSheet } from './MenuSheet';

interface Props {
  item: AudioItem;
  /**
   * Handed back to onPress, so that one function can serve all rows. A new function for each row
   * would defeat the memo below.
   */
  index: number;
  /** Plays it. */
  onPress: (index: number) => void;
}

/** Songs play when they are pressed. Episodes have a page of their own, and a button that plays them. */
export const TrackListItem = memo(function TrackListItem(props: Props) {
  // Two components and not one with branches, since each calls hooks of its own.
  return useThemeConfig().newPodcastUI ? <PodcastTrackItem {...props} /> : <TrackItem {...props} />;
});

function TrackItem({ item, index, onPress }: Props) {
  const styles = useStyles();
  return (
    <Row item={item} onPress={() => onPress(index)}>
      {item.description ? (
        <Text quiet numberOfLines={1} style={styles.about}>
          {item.description}
        </Text>
      ) : null}
    </Row>
  );
}

function PodcastTrackItem({ item, index, onPress }: Props) {
  const styles = useStyles();
  const navigation = useAppNavigation();
  const { textColor } = useColorPalette();
  const state = useTrackState(item);
  const { description = '' } = item;
  // Its own page has the rest.
  const longest = useIsDesktop() ? 120 : 45;
  // Strictly longer: on a phone 45 characters stay whole and 46 are cut. The words that follow a
  // cut text take no press themselves; the row around them does, and opens the page.
  const isCut = description.length > longest;

  const openPage = () => navigation.push(RouteNames.PODCAST, { title: ContentUtility.getContentUrlTitle(item), id: item.shareId });
  // A track that isn't the player's own is started by the caller. For the player's own, 'playing'
  // gives setPaused(true), and any other state setPaused(false), which goes on with it.
  const play = () => (state === 'other' ? onPress(index) : AudioPlayer.setPaused(state === 'playing'));
  return (
    <Row
      item={item}
      onPress={openPage}
      button={
        <Control
          label={`${state === 'playing' ? 'Pause' : 'Play'} ${item.title}`}
          glyph={state === 'playing' ? 'pause-circle' : 'play-circle'}
          size={34}
          color={textColor}
          onPress={play}
        />
      }
    >
      {description ? (
        <Text quiet numberOfLines={6} style={styles.about}>
          {isCut ? shorten(description, longest, '') : description}
          {isCut && <Text bold>{'  ...see more'}</Text>}
        </Text>
      ) : null}
    </Row>
  );
}

interface RowProps {
  item: AudioItem;
  onPress: () => void;
  button?: ReactNode;
  /** Under the title. */
  children: ReactNode;
}

/**
 * The button and the menu's dots stand beside the pressable part, not within it, so pressing them
 * doesn't also set off the row's onPress.
 */
function Row({ item, onPress, button, children }: RowProps) {
  const styles = useStyles();
  const { textColor } = useColorPalette();
  // Compared by id and not by object, so a copy of the playing item is marked too, and so is a
  // track that the list holds twice.
  const isCurrent = useAudioPlayer(({ current }) => current?._id === item._id);
  // The sheet is mounted only while this is true, so a long list doesn't carry one for each row.
  const [isOpen, setIsOpen] = useState(false);
  const { edge } = useMeasures();
  return (
    <View style={[styles.row, isCurrent && { backgroundColor: `${textColor}1a` }]}>
      <Touchable row aria-current={isCurrent} onPress={onPress} style={[styles.item, { paddingLeft: edge }]}>
        <Cover item={item} size={56} />
        <View style={styles.text}>
          <View style={styles.titleLine}>
            <Text bold numberOfLines={2} style={styles.title}>
              {item.title}
            </Text>
            {item.isContentPaid && <Icon iconType="MaterialCommunityIcons" iconName="crown" size={20} color={textColor} />}
          </View>
          {children}
        </View>
      </Touchable>
      {button}
      <Control label={`More about ${item.title}`} glyph="dots-vertical" size={24} color={textColor} onPress={() => setIsOpen(true)} />
      {isOpen && <MenuSheet visible item={item} oncloseHandler={() => setIsOpen(false)} />}
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    // On a phone the mark of what plays goes from edge to edge.
    ...(isDesktop && { marginRight: measures(isDesktop).right, borderRadius: 8 }),
  },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76, paddingVertical: 10 },
  text: { flex: 1, gap: 4 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontSize: 15 },
  about: { fontSize: 13, lineHeight: 19 },
}));
