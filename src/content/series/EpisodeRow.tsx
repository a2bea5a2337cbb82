/*
 * Draws one episode with its picture, facts, description and download button, and a bar for how
 * much of it was watched. The picture is the button that a screen reader meets, with number, title
 * and progress in its label; the words beside it repeat the press for pointers. On wide screens
 * the description stands among those words, on narrow ones below the whole line, where it has the
 * full width.
 */
import { Pressable, View } from 'react-native';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { formatDuration } from '../../core/utilities/formatDuration';
import { Description } from '../../reactions/Description';
import type { ContentRecord } from '../../services/records';
import { yearOf } from '../banner/facts';
import { OfflineVideoButton } from '../buttons/OfflineVideoButton';
import { watchedShare } from './watchedShare';

interface Props {
  episode: ContentRecord;
  /** "S2E3". */
  number: string;
  /**
   * Called from both the picture and the words, so it must do the same wherever the press lands.
   */
  onPress: () => void;
}

/** An episode in its season's list; a press plays it. */
export function EpisodeRow({ episode, number, onPress }: Props) {
  const styles = useStyles();
  const isWide = useIsDesktop();
  const { title, description, horizontalThumbnail, blurHash, videoMetadata, webhookResponse } = episode;
  // The bar's track adds "65" to this colour as hex transparency, so the palette has to give it as
  // six hex digits.
  const { buttonColor } = useColorPalette();
  // Undefined means that there is no progress to show. Zero is a value of its own and still draws
  // the empty track.
  const share = watchedShare(episode);
  // A share of 0.416 is read out as "42 % watched", while the bar takes the unrounded width.
  // Without a share this is `false`, which the label filters out.
  const watched = share !== undefined && `${Math.round(share * 100)} % watched`;
  // A duration of 0 counts as missing and gives way to the one in `webhookResponse`. Empty facts
  // are dropped before joining, so an unknown year leaves no stray dot.
  const facts = [number, yearOf(episode), formatDuration(videoMetadata?.duration || webhookResponse?.duration)];

  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.top}>
          <Touchable
            accessibilityLabel={[`Play ${number} ${title}`, watched].filter(Boolean).join(', ')}
            onPress={onPress}
            style={styles.picture}
          >
            <ImageComponent source={{ uri: horizontalThumbnail }} blurhash={blurHash?.horizontal} style={styles.fill} />
            {share !== undefined && (
              <View style={[styles.track, { backgroundColor: `${buttonColor}65` }]}>
                <View style={{ height: '100%', width: `${share * 100}%`, backgroundColor: buttonColor }} />
              </View>
            )}
          </Touchable>
          {/* For a mouse and a thumb alone: the description brings buttons of its own, and none may stand in another. */}
          <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.words}>
            <Text bold numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            <Text quiet style={styles.facts}>
              {facts.filter(Boolean).join(' • ')}
            </Text>
            {isWide && <Description description={description} fontSize={14} />}
          </Pressable>
        </View>
        <OfflineVideoButton content={episode} />
      </View>
      {!isWide && <Description description={description} fontSize={14} />}
    </View>
  );
}

/**
 * The picture's height is fixed and its width follows from 16:9, so rows line up before an image
 * has loaded; at a height of 80 it is about 142 wide.
 */
const useStyles = formStyles((isDesktop) => ({
  row: { marginBottom: isDesktop ? 24 : 20, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  top: { flex: 1, flexDirection: 'row', gap: isDesktop ? 20 : 12, alignItems: isDesktop ? 'flex-start' : 'center' },
  picture: { height: isDesktop ? 150 : 80, aspectRatio: 16 / 9, borderRadius: 8, overflow: 'hidden', backgroundColor: '#80808030' },
  fill: { width: '100%', height: '100%' },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 5 },
  words: { flex: 1, gap: 4, maxWidth: 760 },
  title: { fontSize: isDesktop ? 18 : 15 },
  facts: { fontSize: 13 },
}));
