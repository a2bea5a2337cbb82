/*
 * Shows an item's people as a sideways row of cards, and opens a window about the one that is
 * pressed. The pressed card's index is the only state: setting it mounts `CastModal`, and the
 * window's `onClose` clears it. For audio the same cards are drawn as artists, disabled and
 * without a button's role.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig, useTitleColour } from '../../core/hooks/ThemeHooks';
import { headingText } from '../../core/text/headingProps';
import { Text } from '../../core/text/Text';
import { TextUtility } from '../../core/text/TextUtility';
import type { CastRecord } from '../../services/records';
import type { CardPress } from '../card/CardProps';
import { Portrait } from './Portrait';

/**
 * The dynamic import keeps the window, and the playlist code it needs, out of this module's static
 * imports.
 */
const CastModal = loadedPart(() => import('./CastModal'));

/**
 * Without `onPress`, a press on a title inside the window is left to the playlist's own handling.
 */
interface Props {
  casts?: CastRecord[];
  /** The artists of an audio item. They have no pages of their own. */
  isAudio?: boolean;
  /** Answers a press on one of a person's titles, in place of opening it. */
  onPress?: CardPress;
}

/** The people of an item, beside each other. A press tells about one, and what else they are in. */
export function ContentCastsComponent({ casts, isAudio = false, onPress }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { alias, playlistConfiguration } = useThemeConfig();
  const titleColour = useTitleColour();
  const { textColor } = useColorPalette();
  // Undefined means closed. The first person has index 0, so the check below compares with
  // undefined; a plain truth test would never open that one.
  const [open, setOpen] = useState<number>();
  // Stands after the hooks, because React needs the same hooks on every render, and `casts` may
  // arrive later. An empty list shows no heading either.
  if (!casts?.length) return null;

  // The window is drawn only while `casts[open]` exists, so a list that shrinks under an open
  // window doesn't pass on an undefined person. A card gets the label 'Cast member' only if it has
  // neither name nor designation; otherwise its own texts name it.
  return (
    <View accessibilityLabel="Casts for Video" style={styles.section}>
      <Text
        {...headingText(2)}
        bold
        numberOfLines={1}
        style={[styles.heading, { color: titleColour }, isDesktop && { fontSize: TextUtility.getFontSize(playlistConfiguration).web }]}
      >
        {isAudio ? 'Artist' : alias.crewCast || 'Cast'}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.people}>
        {casts.map((cast, index) => (
          <Touchable
            key={cast._id}
            disabled={isAudio}
            accessibilityRole={isAudio ? 'none' : 'button'}
            accessibilityLabel={cast.name || cast.designation ? undefined : 'Cast member'}
            onPress={() => setOpen(index)}
            style={[styles.card, { backgroundColor: `${textColor}15` }]}
          >
            <Portrait image={cast.image} style={styles.picture} />
            <Text bold numberOfLines={2} style={styles.name}>
              {cast.name}
            </Text>
            <Text quiet numberOfLines={1} style={styles.role}>
              {isAudio ? 'Singer' : cast.designation}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      {open !== undefined && casts[open] && (
        <CastModal person={casts[open]} index={open} onPress={onPress} onClose={() => setOpen(undefined)} />
      )}
    </View>
  );
}

/**
 * The heading's 16 is the phone's size, and a desktop overrides it with the theme's. A card of 140
 * less 12 of padding on each side leaves 116, enough for the picture of 100.
 */
const useStyles = formStyles((isDesktop) => ({
  section: { marginBottom: 24 },
  heading: { marginBottom: 12, paddingHorizontal: measures(isDesktop).edge, fontSize: 16 },
  people: { gap: 12, paddingHorizontal: measures(isDesktop).edge },
  card: { width: 140, alignItems: 'center', gap: 6, padding: 12, borderRadius: 12 },
  picture: { width: 100, height: 100, borderRadius: 50 },
  name: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
  role: { fontSize: 12 },
}));
