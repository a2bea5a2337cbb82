/*
 * Shows one member of the cast in a modal window: portrait, name, role, a text that can unfold,
 * and a row of their titles. What `person` holds is drawn at once, while `Titles` loads the
 * playlist described by `titlesOf` and shows a placeholder, a notice with a retry, the row, or
 * nothing. `onClose` is the common way out, called by the window, by the back arrow and before any
 * navigation from the row.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Window } from '../../component/UI/modal/Window';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useIconColour, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { getContentId } from '../../core/utilities/contentKey';
import { useAppNavigation } from '../../routes/navigation';
import type { CastRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { CardPress } from '../card/CardProps';
import { Playlist } from '../Playlist';
import { RowShape } from '../shapes/RowShape';
import { useContentWidth } from '../useSliderWidth';
import { Portrait } from './Portrait';

/**
 * `person` and `index` describe the same entry: the first is what is drawn, the second goes into
 * the window's `place`.
 */
interface Props {
  person: CastRecord;
  /** Its place among the item's people. */
  index: number;
  /**
   * Handed on to the playlist untouched; this window doesn't call it itself.
   */
  onPress?: CardPress;
  /**
   * The owner must stop rendering the window when this is called, as `visible` is always set here.
   */
  onClose: () => void;
}

/**
 * In characters. A text of exactly 230 is still shown whole, without the word that unfolds it.
 */
const LONG_TEXT = 230;
const PORTRAIT = 168;
/** At most so wide is the whole. */
const PANEL = 680;

/**
 * The key holds the person's id, so that one person's titles are not taken for another's.
 */
const titlesOf = ({ _id, name }: CastRecord) => ({
  key: ['titlesOf', _id],
  async read() {
    // The person's id serves twice, as the content and, with `_cp`, as the playlist. For 'anna'
    // the playlist part is 'anna_cp'.
    const key = getContentId(_id, 'video', `${_id}_cp`);
    // A missing answer or missing recommendations give undefined instead of throwing. Renaming
    // works on a copy, so the received playlist keeps its name.
    const playlist = (await new SDKFactory().create('zemblo').getContentDetails(key))?.recommendations?.playlist;
    // Many back ends call the list by the person, whose name stands above it.
    return playlist?.name === name ? { ...playlist, name: 'Videos' } : playlist;
  },
  fresh: 300000,
});

/** A person of the cast: picture, life, and everything here that they are in. */
export default function CastModal({ person, index, onPress, onClose }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  // The scrolled content is at least as high as the window, which lets `middle` centre a short
  // panel. On a phone the panel itself fills that height; on a desktop it is only as high as its
  // content.
  const { height } = useWindowDimensions();
  // Added as padding inside the panel, so its background still runs under the device's bars while
  // the content stays clear of them.
  const { top, bottom } = useSafeAreaInsets();
  const { backgroundColor } = useColorPalette();
  const { name, about, designation, image } = person;
  return (
    <Window transparent visible label={name || 'Cast member'} animationType="fade" place={['castIndex', index]} onRequestClose={onClose}>
      <ScrollView style={styles.backdrop} contentContainerStyle={[styles.middle, { minHeight: height }]}>
        <View style={[styles.panel, { backgroundColor, minHeight: isDesktop ? 0 : height, paddingTop: top, paddingBottom: bottom + 24 }]}>
          {/* Many portraits are small, made for the row that leads here. */}
          <View style={styles.head}>
            <Portrait image={image} size={PORTRAIT / 2} style={styles.picture} />
            <Text bold accessibilityRole="header" numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            {designation ? <Text quiet>{designation}</Text> : null}
          </View>
          {about ? <About text={about} /> : null}
          <Titles person={person} onPress={onPress} onClose={onClose} />
          <BackArrow label={`Close ${name}`.trim()} onPress={onClose} />
        </View>
      </ScrollView>
    </Window>
  );
}

/**
 * Cuts a long text to its first 230 characters and adds a word that unfolds it. The handler sits
 * on the outer text, so a press anywhere on it works, and a second press folds it again.
 */
function About({ text }: { text: string }) {
  const styles = useStyles();
  const { alias } = useThemeConfig();
  const iconColor = useIconColour();
  const [isWhole, setIsWhole] = useState(false);
  const isLong = text.length > LONG_TEXT;
  // A short text gets no handler, so it doesn't act as something to press.
  const toggle = isLong ? () => setIsWhole(!isWhole) : undefined;
  return (
    <Text onPress={toggle} style={styles.about}>
      {isLong && !isWhole ? `${text.slice(0, LONG_TEXT)} ` : text}
      {isLong && (
        <Text bold accessibilityRole="button" style={{ color: iconColor }}>
          {isWhole ? ` ${alias.lessDescription || 'Less'}` : alias.moreDescription || 'More'}
        </Text>
      )}
    </Text>
  );
}

/** What the person is in. Whoever goes on from here closes the person first, so that back leads to the page. */
function Titles({ person, onPress, onClose }: Omit<Props, 'index'>) {
  const navigation = useAppNavigation();
  // The width the panel leaves over: 320 for a content width of 1000, and 0, not -290, for one of
  // 390.
  const beside = Math.max(0, useContentWidth() - PANEL);
  const { data: playlist, state, again } = useRecord(titlesOf(person));
  if (state === 'loading') {
    return (
      <Loading>
        <RowShape />
      </Loading>
    );
  }
  // Checked before the empty case, as a failed request would otherwise look like a person without
  // titles.
  if (state === 'failed') return <Notice text="The titles could not be loaded." retry={again} />;
  // No playlist and an empty one look the same: the section is left out, and the rest of the
  // window stays.
  if (!playlist?.content?.length) return null;

  const after = (go: 'push' | 'navigate') => (route: string, params?: object) => {
    onClose();
    (navigation[go] as (route: string, params?: object) => void)(route, params);
  };
  // The two wrapped methods must follow the spread, or the originals would replace them.
  // Everything else copied from `navigation` works as before, without closing the window.
  const leaving = { ...navigation, push: after('push'), navigate: after('navigate') } as typeof navigation;
  return <Playlist showMore beside={beside} playlist={playlist} onPress={onPress} navigation={leaving} />;
}

/**
 * Half of `PORTRAIT` as the radius, 84 of 168, makes the picture a circle. On a phone the panel
 * has no rounded corners or outer padding, as it fills the screen.
 */
const useStyles = formStyles((isDesktop) => ({
  backdrop: { flex: 1, backgroundColor: 'rgba(18,18,18,0.83)' },
  middle: { alignItems: 'center', justifyContent: 'center', paddingVertical: isDesktop ? 24 : 0 },
  panel: { width: '100%', maxWidth: PANEL, gap: 16, borderRadius: isDesktop ? 16 : 0, overflow: 'hidden' },
  head: { alignItems: 'center', gap: 4, paddingTop: isDesktop ? 32 : 48, paddingHorizontal: measures(isDesktop).edge },
  picture: { width: PORTRAIT, height: PORTRAIT, borderRadius: PORTRAIT / 2, marginBottom: 12 },
  name: { fontSize: isDesktop ? 34 : 28, lineHeight: isDesktop ? 42 : 36, textAlign: 'center' },
  about: {
    alignSelf: 'center',
    maxWidth: 560,
    paddingHorizontal: measures(isDesktop).edge,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
}));
