/*
 * Draws the column of buttons for an episode and the sheet that some of them open. One piece of
 * state names the open sheet, and its content follows from that name, so going from the settings
 * to the speeds just swaps what the sheet holds. A choice is merged into the present ones, handed
 * to the parent and closes the sheet; nothing chosen is stored here. The bookmark works apart from
 * this, on the viewer's list, and shows its new state before the list has answered.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { absoluteAddress } from '../../base/settings';
import { Icon } from '../../component/UI/icon/Icon';
import { SheetHandle } from '../../component/UI/sheet/SheetHandle';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { requireUser } from '../../core/hooks/requireUser';
import { useOptimisticToggle } from '../../core/hooks/useOptimisticToggle';
import { useWatchLater } from '../../core/lists/WatchLaterContext';
import { Text } from '../../core/text/Text';
import { SharedWidget } from '../../reactions/share/SharedWidget';
import type { ContentRecord } from '../../services/records';
import { UprightSheet } from '../upright/UprightSheet';
import { useButtonColumn } from '../upright/useButtonColumn';
import type { Choices } from './Episode';
import { episodeMessage, QUALITIES, SPEEDS } from './episodes';

interface Props {
  /**
   * When it is there, the bookmark keeps the series; without it, the single episode.
   */
  series?: ContentRecord;
  episode: ContentRecord;
  choices: Choices;
  onChoose: (choices: Choices) => void;
}

/**
 * The keys name the sheets in the state, the values are their labels. A new sheet needs an entry
 * here and a branch in the JSX below.
 */
const SHEETS = { quality: 'Quality', settings: 'Settings', speed: 'Playback Speed' };
type Sheet = keyof typeof SHEETS;
const WHITE = '#ffffff';

/** Quality, list, sharing and speed, in a column. None of them stops the episode. */
export function EpisodeButtons({ series, episode, choices, onChoose }: Props) {
  // Undefined means that no sheet is open.
  const [sheet, setSheet] = useState<Sheet>();
  const close = () => setSheet(undefined);
  // Changes one choice and leaves the other: `{ quality: 2 }` on quality 0 and speed 1.5 gives
  // quality 2 and speed 1.5. The parent replaces its whole state with the result, so a part alone
  // would lose the rest.
  const choose = (choice: Partial<Choices>) => {
    onChoose({ ...choices, ...choice });
    close();
  };
  // Reads the configuration at the press, not at render, so it takes what is loaded by then. A
  // missing or empty address falls back to `/`, a missing name to an empty one. The settings sheet
  // isn't closed from here.
  const share = () => {
    const { configuration } = DataContext.get();
    const app = { url: absoluteAddress(configuration?.appUrl || '/'), name: configuration?.appName ?? '' };
    void SharedWidget.open(episodeMessage(app, episode._id));
  };

  // `useButtonColumn` is a hook called inside the JSX, so no early return may come before this
  // line. A speed that isn't in `SPEEDS` gives -1 from `findIndex`, and then no tile is marked.
  return (
    <View style={useButtonColumn().column}>
      <Touchable accessibilityLabel="Quality" onPress={() => setSheet('quality')} style={styles.button}>
        <Icon iconType="Ionicons" iconName="film-outline" size={30} color={WHITE} />
        <Text style={styles.caption}>Quality</Text>
      </Touchable>
      <Bookmark item={series ?? episode} />
      <Touchable accessibilityLabel="Settings" onPress={() => setSheet('settings')} style={styles.button}>
        <Icon iconType="MaterialCommunityIcons" iconName="dots-vertical" size={30} color={WHITE} />
      </Touchable>

      {/* One sheet for all: a phone can't open one while another closes. */}
      {sheet && (
        <UprightSheet label={SHEETS[sheet]} onClose={close}>
          <SheetHandle onPull={close} />
          {sheet === 'quality' && (
            <Tiles labels={QUALITIES.map(({ label }) => label)} chosen={choices.quality} onPress={(quality) => choose({ quality })} />
          )}
          {sheet === 'settings' && (
            <>
              <Row icon={{ name: 'share' }} text="Share" onPress={share} />
              <Row icon={{ iconType: 'Feather', iconName: 'play-circle' }} text="Playback Speed" onPress={() => setSheet('speed')} />
            </>
          )}
          {sheet === 'speed' && (
            <Tiles
              labels={SPEEDS.map((speed) => `${speed}x`)}
              chosen={SPEEDS.findIndex((speed) => speed === choices.speed)}
              onPress={(at) => choose({ speed: SPEEDS[at] })}
            />
          )}
        </UprightSheet>
      )}
    </View>
  );
}

/** Keeps the series in the viewer's own list. */
function Bookmark({ item }: { item: ContentRecord }) {
  // Picks from the context the two actions and whether this item is in the list.
  const list = useWatchLater(({ addToWatchLater, removeFromWatchLater, alreadyInWatchLater }) => ({
    addToWatchLater,
    removeFromWatchLater,
    isKept: alreadyInWatchLater(item),
  }));
  // The callback gets the wanted state and adds or removes accordingly; the result of a removal is
  // turned into a boolean.
  const [isKept, toggle] = useOptimisticToggle(list.isKept, async (isWanted) =>
    isWanted ? list.addToWatchLater(item) : Boolean(await list.removeFromWatchLater(item)),
  );
  // Nothing is toggled unless `requireUser` returns something truthy, so the icon doesn't change
  // for a viewer it turns down.
  return (
    <Touchable
      accessibilityLabel={isKept ? 'Remove from My List' : 'Add to My List'}
      aria-pressed={isKept}
      onPress={() => requireUser() && void toggle()}
      style={styles.button}
    >
      <Icon iconType="FontAwesome" iconName={isKept ? 'bookmark' : 'bookmark-o'} size={28} color={isKept ? '#ff4d5e' : WHITE} />
    </Touchable>
  );
}

/**
 * A row of choices of which one at most is marked. It reports the place of the pressed label, not
 * its text; the labels serve as keys and must differ.
 */
function Tiles({ labels, chosen, onPress }: { labels: string[]; chosen: number; onPress: (index: number) => void }) {
  return (
    <View accessibilityRole="radiogroup" style={styles.tiles}>
      {labels.map((label, index) => (
        <Touchable
          key={label}
          accessibilityRole="radio"
          aria-checked={index === chosen}
          onPress={() => onPress(index)}
          style={[styles.tile, index === chosen && styles.chosen]}
        >
          <Text style={styles.text}>{label}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The icon's own props are spread last, so a `size` or `color` among them wins over the ones set
 * here.
 */
function Row({ icon, text, onPress }: { icon: ComponentProps<typeof Icon>; text: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Icon size={22} color={WHITE} {...icon} />
      <Text style={[styles.text, styles.words]}>{text}</Text>
      <Icon iconType="Ionicons" iconName="chevron-forward" size={15} color={WHITE} />
    </Touchable>
  );
}

/**
 * Each tile has a transparent border of 2, so choosing one changes its colour and doesn't shift
 * the content.
 */
const styles = StyleSheet.create({
  button: { minWidth: 50, minHeight: 50, alignItems: 'center', justifyContent: 'center', gap: 2 },
  caption: { color: WHITE, fontSize: 12 },
  tiles: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, padding: 16 },
  tile: {
    flex: 1,
    maxWidth: 80,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  chosen: { borderColor: WHITE },
  text: { color: WHITE, fontSize: 15 },
  row: {
    minHeight: 50,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  words: { flex: 1 },
});
