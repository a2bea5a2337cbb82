/*
 * Lays the words and buttons over the trailer that `TrailerCarousel` is playing. It keeps no
 * state: the film, the sound's state and the handler that switches it come from the parent, so
 * another chosen card simply arrives as another `content`. The left column holds name, story and
 * play button, the right one sound and age rating, and both are returned in a fragment because the
 * parent's row container places them at its two ends. Playing means leaving for the film through
 * `open`, not acting on the trailer behind.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { PictureButton } from '../../component/UI/button/PictureButton';
import { useButtonPaint } from '../../component/UI/button/useButtonPaint';
import { Icon } from '../../component/UI/icon/Icon';
import { DataContext } from '../../core/context/DataContext';
import { measures } from '../../core/form';
import { useAlias, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { ledBy } from '../../core/text/ledBy';
import { Text } from '../../core/text/Text';
import { NavigationUtility, type Navigator } from '../../core/utilities/NavigationUtility';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { ContentDetailOverlay } from '../badges/ContentDetailOverlay';
import { CreatorLine } from '../card/creator/CreatorLine';

interface Props {
  content: ContentRecord;
  /**
   * The playlist as the parent received it, not the copy made for the cards. That copy has
   * `showName` and `showDescription` turned off, so the name and story would vanish here if it
   * were passed instead.
   */
  playlist: PlaylistRecord;
  navigation: Navigator;
  /**
   * How the sound is now. The icon shows this state while the spoken label says what a press will
   * bring: `true` gives 'volume-mute' together with 'Sound on'.
   */
  muted: boolean;
  onMute: () => void;
}

/** What lies over a trailer: its film's name and story, the way to it, and the sound. */
export function TrailerCarouselContent({ content, playlist, navigation, muted, onMute }: Props) {
  const { creatorMode } = useThemeConfig();
  // The button's title is an element and not a string, so its icon and text are given the button's
  // label colour by hand.
  const { color: labelColour } = useButtonPaint();
  const alias = useAlias();
  // The heading takes the first of `seriesName`, `title` and `name` that isn't empty: a
  // `seriesName` of '' with the title 'Ferry' shows 'Ferry'.
  const { seriesName, title, name, isNews, newsSummary, description, trailerUrl, ageRating } = content;
  // Shared by the play button and the creator line, so both lead to the same place.
  // `DataContext.get()` runs at the press and not while drawing.
  const open = () => NavigationUtility.navigate(navigation, content, playlist._id, false, DataContext.get());

  return (
    <>
      <View style={styles.words}>
        {playlist.showName && (
          <Text bold numberOfLines={3} accessibilityRole="header" style={styles.title}>
            {seriesName || title || name}
          </Text>
        )}
        {playlist.showDescription && (
          <Text numberOfLines={3} style={styles.description}>
            {isNews ? newsSummary : description}
          </Text>
        )}
        {creatorMode && <CreatorLine item={content} open={open} toCreator="face" size={66} color="#ffffff" titleSize={18} nameSize={16} />}
        <View style={styles.play}>
          <Button
            accessibilityLabel={`Play ${title}`}
            onPress={open}
            title={
              <View style={styles.label}>
                <Icon iconType="Ionicons" iconName="play" size={24} color={labelColour} />
                <Text style={{ fontSize: 20, color: labelColour }}>Play</Text>
              </View>
            }
          />
        </View>
      </View>
      <View style={styles.side}>
        {creatorMode && <ContentDetailOverlay content={content} fontSize={16} />}
        {trailerUrl && (
          <PictureButton
            accessibilityLabel={muted ? 'Sound on' : 'Sound off'}
            icon={{ iconType: 'MaterialCommunityIcons', iconName: muted ? 'volume-mute' : 'volume-high' }}
            onPress={onMute}
            style={styles.sound}
          />
        )}
        {ageRating && (
          <Text numberOfLines={3} style={styles.age}>
            {ledBy(alias('parentalGuidance', 'U/A'), ageRating)}
          </Text>
        )}
      </View>
    </>
  );
}

/**
 * `measures(true)` is read once, when the module loads, with the desktop's values. The parent pads
 * its row at the left only, so the sound button brings its own right margin while the age rating
 * reaches the edge.
 */
const styles = StyleSheet.create({
  words: { width: 500, flexShrink: 1, gap: 20 },
  title: { fontSize: 42, lineHeight: 50, color: '#ffffff' },
  description: { fontSize: 16, lineHeight: 24, color: '#ffffff' },
  play: { width: 200 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  side: { alignItems: 'flex-end', gap: 12 },
  sound: { marginRight: measures(true).right },
  age: {
    minWidth: 120,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderLeftWidth: 5,
    borderColor: '#ffffff',
    backgroundColor: 'rgba(0,0,0,0.6)',
    color: '#ffffff',
    fontSize: 18,
  },
});
