/*
 * Draws one channel of the guide as a row, with its logo or name on the left and its programmes in
 * a carousel on the right. The present moment is turned into the channel's own clock, and from
 * that come both the place where the carousel begins and the status of each tile. Pressing the
 * logo or a tile does the same thing: it selects the channel. The selection comes back as a prop
 * and shows as a coloured border and as badges on the tiles. The carousel's widths and the styles
 * both draw on guideSizes, so they have to change together.
 */
import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { shortenName } from '../../base/shorten';
import { SnapCarousel } from '../../component/UI/carousel/SnapCarousel';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { EpgChannelRecord, EpgProgramme } from '../../services/records';
import { guideSizes } from './guideSizes';
import { clockAt, clockNameAt, firstShown, getFormatedDate, getFormatedDay, statusOf, type ProgrammeStatus } from './guideTime';

interface Props {
  channel: EpgChannelRecord;
  isSelected: boolean;
  /** This minute. */
  now: number;
  /**
   * Has to stay the same function between renders, or memo can't spare the rows that did not
   * change.
   */
  onSelect: (id: string) => void;
}

/** A channel with its programmes; it begins with what is on. */
export const ChannelRow = memo(function ChannelRow({ channel, isSelected, now, onSelect }: Props) {
  const { textColor } = useColorPalette();
  const iconColor = useIconColour();
  const styles = useStyles();
  // The two digits added are the alpha, 0x30 of 255 or about 19%, so textColor has to be a
  // six-digit hex colour.
  const ground = { backgroundColor: `${textColor}30` };
  const programmes = channel.videos ?? [];
  // Stays undefined without programmes, since there are no times to explain, and also where the
  // channel's clock shows the same as the viewer's.
  const clockName = programmes.length ? clockNameAt(now, channel.timezone) : undefined;
  const select = useCallback(() => onSelect(channel._id), [onSelect, channel._id]);
  return (
    <View style={[styles.row, { borderColor: isSelected ? iconColor : 'transparent' }]}>
      <Touchable
        accessibilityLabel={channel.logo && [channel.title, clockName].filter(Boolean).join(', ')}
        aria-pressed={isSelected}
        onPress={select}
        style={[styles.logo, ground]}
      >
        {channel.logo ? (
          <ImageComponent source={{ uri: channel.logo }} style={StyleSheet.absoluteFill} />
        ) : (
          <Text bold numberOfLines={2} style={styles.name}>
            {channel.title}
          </Text>
        )}
        {clockName && (
          <Text numberOfLines={1} style={[styles.clock, Boolean(channel.logo) && styles.onLogo]}>
            {clockName}
          </Text>
        )}
      </Touchable>
      <View role="none" aria-label="EPG Programs">
        {programmes.length ? (
          // Another day's list begins anew with what is on.
          <Programmes
            key={programmes[0]!._id}
            programmes={programmes}
            clock={clockAt(now, channel.timezone)}
            isSelected={isSelected}
            onPress={select}
          />
        ) : (
          <Touchable accessibilityLabel={`${channel.title}, no programme`} onPress={select} style={styles.nothing}>
            <Text quiet numberOfLines={1}>
              No programme
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
});

interface ProgrammesProps {
  /**
   * In order of time: the row begins at the first one that has not ended.
   */
  programmes: EpgProgramme[];
  /** On the wall of the channel. */
  clock: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Works out how much room the logo and the edges leave, and lets the carousel fill it with tiles
 * of one size.
 */
function Programmes({ programmes, clock, isSelected, onPress }: ProgrammesProps) {
  const { left, right, gap, logo, tile } = guideSizes(useIsDesktop());
  // What lies beside the programmes: the row's border, its edges and the gap after the logo.
  const around = 8 + gap + left + right;
  const width = useContentWidth();
  const { start, follow } = useEvening(firstShown({ videos: programmes }, clock));
  // Depends on the clock, so each new minute gives the carousel a new function and the tiles get
  // their status afresh.
  const draw = useCallback(
    (programme: EpgProgramme) => (
      <Programme programme={programme} status={statusOf(programme, clock)} isSelected={isSelected} onPress={onPress} />
    ),
    [clock, isSelected, onPress],
  );
  // A changed start changes the key, and React mounts a new carousel that begins there. Swiping
  // changes only what is shown, so it never remounts. On a desktop an item is 230 + 5 = 235 wide,
  // on a phone 120 + 4 = 124.
  return (
    <SnapCarousel
      key={start}
      data={programmes}
      keyOf={({ _id }, index) => _id ?? String(index)}
      renderItem={draw}
      sliderWidth={width - logo.width - around}
      itemWidth={tile.width + gap}
      firstItem={start}
      onSnapToItem={follow}
      arrows="outside"
    />
  );
}

/** Where the row begins: with what is on, the whole evening long, unless somebody has moved it away from there. */
function useEvening(now: number) {
  // `start` is where the carousel was mounted, `shown` is where it stands now. While they are
  // equal, nobody has moved the row.
  const [place, setPlace] = useState({ start: now, shown: now });
  // Set while rendering, so that no frame shows the old place; afterwards start equals now, which
  // ends the repetition. From start 2 and shown 2, a now of 3 moves both to 3. With shown at 5 the
  // row stays, until somebody brings it back to 2.
  if (place.start !== now && place.shown === place.start) setPlace({ start: now, shown: now });
  return { start: place.start, follow: (shown: number) => setPlace(({ start }) => ({ start, shown })) };
}

interface ProgrammeProps {
  programme: EpgProgramme;
  /**
   * Missing where the programme's times can't be read; such a tile has no badge and the paler
   * ground.
   */
  status?: ProgrammeStatus;
  isSelected: boolean;
  onPress: () => void;
}

function Programme({ programme, status, isSelected, onPress }: ProgrammeProps) {
  const { textColor } = useColorPalette();
  const styles = useStyles();
  const sizes = guideSizes(useIsDesktop());
  const { title = 'Title' } = programme;
  const isNow = status === 'NOW';
  // Only the selected channel's tiles carry badges.
  const badge = isSelected && status && badgeText(status, programme.startAt);
  // Both are clock times of the channel and are not converted to the viewer's zone. A time that
  // can't be read leaves its side empty.
  const times = `${getFormatedDate(programme.startAt)} - ${getFormatedDate(programme.endAt)}`;
  // What is on has a ground of alpha 0x40, about 25%, the others 0x1c, about 11%. The badge's box
  // is drawn even when empty and keeps its least height, so the title does not jump when the
  // channel is selected.
  return (
    <Touchable onPress={onPress} style={[styles.tile, { backgroundColor: `${textColor}${isNow ? '40' : '1c'}` }]}>
      <View style={styles.badge}>{badge && <Badge status={status} text={badge} />}</View>
      {/* A cut title is heard whole. */}
      <Text bold numberOfLines={1} accessibilityLabel={title} style={{ fontSize: sizes.title }}>
        {shortenName(title, sizes.titleLength)}
      </Text>
      <Text numberOfLines={1} style={{ fontSize: sizes.time }}>
        {times}
      </Text>
      {/* Who sees the tile knows it by its ground. */}
      {isNow && !badge && <Text style={styles.unseen}>on now</Text>}
    </Touchable>
  );
}

const LIVE = '#c20d0d';
/**
 * Used for letters only where it can be read on the theme's background.
 */
const TO_COME = '#11eeee';

/**
 * A programme to come is named by its weekday, also when it begins later today.
 */
const badgeText = (status: ProgrammeStatus, startAt: string) =>
  ({ NOW: 'Streaming Now', UPCOMING: getFormatedDay(startAt), ENDED: 'ENDED' })[status];

function Badge({ status, text }: { status: ProgrammeStatus; text: string }) {
  const styles = useStyles();
  const { textColor, backgroundColor } = useColorPalette();
  if (status === 'ENDED') return <Text style={styles.status}>{text}</Text>;
  if (status === 'NOW') {
    return (
      <View style={[styles.live, { backgroundColor: LIVE }]}>
        <Icon iconType="Ionicons" iconName="radio" size={10} color="#ffffff" />
        <Text bold numberOfLines={1} style={[styles.status, { flexShrink: 1, color: '#ffffff' }]}>
          {text}
        </Text>
      </View>
    );
  }
  // The colour is kept only if readableOn hands back that very colour; otherwise the letters take
  // the theme's text colour.
  const isReadable = readableOn(backgroundColor, TO_COME, SMALL_TEXT_CONTRAST) === TO_COME;
  return (
    <Text bold style={[styles.status, { color: isReadable ? TO_COME : textColor }]}>
      {text}
    </Text>
  );
}

/**
 * Padding 2 and border 2 make the 4 points that guideSizes takes off each edge, and twice that is
 * the 8 in Programmes. The border is there on every row, transparent where not selected, so that
 * selecting moves nothing.
 */
const useStyles = formStyles((isDesktop) => ({
  row: { flexDirection: 'row', gap: guideSizes(isDesktop).gap, padding: 2, borderWidth: 2, borderRadius: 8 },
  logo: { ...guideSizes(isDesktop).logo, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 5, padding: 4 },
  name: { fontSize: isDesktop ? 18 : 16, lineHeight: isDesktop ? 24 : 20, textAlign: 'center' },
  clock: { fontSize: isDesktop ? 12 : 10, lineHeight: isDesktop ? 18 : 14, textAlign: 'center' },
  onLogo: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: '#000000b3', color: '#ffffff' },
  tile: {
    ...guideSizes(isDesktop).tile,
    // The carousel's arrow reaches into it.
    paddingLeft: isDesktop ? 24 : 8,
    paddingRight: 8,
    justifyContent: 'center',
    gap: 2,
    borderRadius: 5,
  },
  badge: { minHeight: 16, justifyContent: 'center' },
  live: {
    alignSelf: 'flex-start',
    // A browser may enlarge letters alone.
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    // Under a wide font every point of a phone's tile counts.
    gap: 3,
    paddingHorizontal: 4,
    paddingVertical: 1,
    borderRadius: 20,
  },
  status: { fontSize: 10, lineHeight: 14 },
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  nothing: { height: guideSizes(isDesktop).tile.height, justifyContent: 'center', paddingHorizontal: 8 },
}));
