/*
 * Shows the selected channel of the guide in a hosted player, with words about it beside or below.
 * The player's size comes from the window and is shared with the placeholder that stands in while
 * the guide loads. An inner component obtains the address and hands the player a way to renew it
 * when it is refused. Full screen turns the device to landscape, and leaving it, or leaving the
 * screen, turns it back to portrait.
 */
import { useEffect } from 'react';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Shape } from '../../component/UI/shape/Shape';
import { useIsSeen } from '../../core/data/useIsSeen';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import { pose } from '../../playback/usePose';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { EpgChannelRecord } from '../../services/records';
import { useHasSide } from '../../core/hooks/useHasSide';
import { PlayerPage } from '../player/PlayerPage';
import { renewChannel } from '../queries';
import { clockAt, clockNameAt, getFormatedDate, statusOf } from './guideTime';

/** In a lower one the buttons of the player's page lie on each other. */
const LOWEST = 180;

/** A part of the window's height, more of a low window, and no black beside the film. */
function usePlayerSize(): ViewStyle {
  const isDesktop = useIsDesktop();
  const { height } = useWindowDimensions();
  const width = useContentWidth();
  // A window 800 high gives 800 / 3.5, about 229. One of 400 would give 114 and is raised to 180,
  // one of 300 only to its half, 150. Nine sixteenths of the content's width is the upper limit,
  // so a width of 300 allows no more than 169.
  return {
    height: Math.round(Math.min(Math.max(height / 3.5, Math.min(LOWEST, height / 2)), (width * 9) / 16)),
    aspectRatio: 16 / 9,
    maxWidth: '100%',
    alignSelf: isDesktop ? 'flex-start' : 'center',
  };
}

/** Keeps the player's place until it is known what runs. */
export function EpgPlayerShape() {
  const styles = useStyles();
  return (
    <View style={styles.place}>
      <Shape style={usePlayerSize()} />
    </View>
  );
}

/** Plays the selected channel of the guide. */
export function EpgPlayer({ channel, now }: { channel: EpgChannelRecord; now: number }) {
  const styles = useStyles();
  const hasSide = useHasSide();
  const size = usePlayerSize();
  const isSeen = useIsSeen();
  const { playerUrl, title, description } = channel;
  // However it is left: nothing else lies.
  useEffect(() => () => pose.turn('portrait'), [isSeen]);
  // Stands after the hooks, which have to run in the same order on every render. Without an
  // address for the player the words about the channel are left out too.
  if (!playerUrl) return null;
  // The key gives each channel a page of its own, so nothing of the former channel's address is
  // carried over.
  return (
    <View style={[styles.place, hasSide && styles.row]}>
      <View style={[styles.player, size]}>
        <ChannelPage key={channel._id} channel={channel} isShown={isSeen} />
      </View>
      {!hasSide ? (
        <Text bold numberOfLines={1} style={styles.line}>
          {[title, description].filter(Boolean).join(' - ')}
        </Text>
      ) : (
        <About channel={channel} now={now} />
      )}
    </View>
  );
}

function ChannelPage({ channel, isShown }: { channel: EpgChannelRecord; isShown: boolean }) {
  const { _id, playerUrl, title } = channel;
  // The channel is asked for again through its id when the address has to be renewed.
  const { address, renew } = usePlayerAddress({ playerUrl, isShown, reload: () => renewChannel(_id) });
  // Until there is an address, the black ground of the box around it is seen.
  if (!address) return null;
  return (
    <PlayerPage
      kind="guide"
      address={address}
      title={title}
      onFullScreen={() => pose.turn('landscape')}
      onFullScreenEnd={() => pose.turn('portrait')}
      onRefused={renew}
    />
  );
}

/** Fills the desk's width beside the player: what is on. */
function About({ channel, now }: { channel: EpgChannelRecord; now: number }) {
  const styles = useStyles();
  const clock = clockAt(now, channel.timezone);
  // Found anew with each `now`, so the words change when the next programme begins.
  const current = channel.videos?.find((programme) => statusOf(programme, clock) === 'NOW');
  const times = current && `${getFormatedDate(current.startAt)} - ${getFormatedDate(current.endAt)}`;
  // Between programmes, or where the current one has no title, the channel's description takes the
  // place of the title.
  return (
    <View style={styles.about}>
      <Text quiet style={styles.channel}>
        {channel.title}
      </Text>
      <Text bold numberOfLines={2} style={styles.programme}>
        {current?.title ?? channel.description}
      </Text>
      {current && (
        <Text quiet style={styles.channel}>
          {[times, clockNameAt(now, channel.timezone)].filter(Boolean).join(', ')}
        </Text>
      )}
    </View>
  );
}

/**
 * On a phone the player reaches both edges of the screen, and only the line below it is indented.
 */
const useStyles = formStyles((isDesktop) => ({
  place: {
    marginLeft: isDesktop ? measures(isDesktop).edge : 0,
    marginRight: isDesktop ? measures(isDesktop).right : 0,
    marginBottom: isDesktop ? 16 : 5,
  },
  row: { flexDirection: 'row', gap: 32, alignItems: 'center' },
  player: { overflow: 'hidden', backgroundColor: '#000000', borderRadius: isDesktop ? 12 : 0 },
  line: { paddingVertical: 8, paddingHorizontal: isDesktop ? 0 : measures(isDesktop).edge, fontSize: 20 },
  about: { flex: 1, gap: 8 },
  channel: { fontSize: 16 },
  programme: { fontSize: 28 },
}));
