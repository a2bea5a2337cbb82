import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useIsSeen } from '../../core/data/useIsSeen';
import { formStyles, useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import { pose } from '../../playback/usePose';
import type { EpgChannelRecord } from '../../services/records';
import { PlayerPage } from '../player/PlayerPage';
import { clockAt, getFormatedDate, statusOf } from './guideTime';

/** Plays the selected channel of the guide. */
export function EpgPlayer({ channel, now }: { channel: EpgChannelRecord; now: number }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { height } = useWindowDimensions();
  const isSeen = useIsSeen();
  const { playerUrl, title, description } = channel;
  // However it is left: nothing else lies.
  useEffect(() => () => pose.turn('portrait'), [isSeen]);
  if (!playerUrl) return null;
  return (
    <View style={styles.place}>
      <View style={[styles.player, { height: Math.round(height / 3.5) }]}>
        {isSeen && (
          <PlayerPage
            key={playerUrl}
            kind="guide"
            address={playerUrl}
            title={title}
            onFullScreen={() => pose.turn('landscape')}
            onFullScreenEnd={() => pose.turn('portrait')}
          />
        )}
      </View>
      {!isDesktop ? (
        <Text bold numberOfLines={1} style={styles.line}>
          {[title, description].filter(Boolean).join(' - ')}
        </Text>
      ) : (
        <About channel={channel} now={now} />
      )}
    </View>
  );
}

/** Fills the desk's width beside the player: what is on. */
function About({ channel, now }: { channel: EpgChannelRecord; now: number }) {
  const styles = useStyles();
  const clock = clockAt(now, channel.timezone);
  const current = channel.videos?.find((programme) => statusOf(programme, clock) === 'NOW');
  return (
    <View style={styles.about}>
      <Text style={styles.channel}>{channel.title}</Text>
      <Text bold numberOfLines={2} style={styles.programme}>
        {current?.title ?? channel.description}
      </Text>
      {current && <Text style={styles.channel}>{`${getFormatedDate(current.startAt)} - ${getFormatedDate(current.endAt)}`}</Text>}
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  place: isDesktop ? { flexDirection: 'row', gap: 32, alignItems: 'center', marginLeft: 4, marginBottom: 24 } : { marginBottom: 5 },
  player: {
    ...(isDesktop ? { aspectRatio: 16 / 9, borderRadius: 12 } : { width: '100%' }),
    overflow: 'hidden',
    backgroundColor: '#000000',
  },
  line: { paddingVertical: 8, paddingHorizontal: 16, fontSize: 20 },
  about: { flex: 1, gap: 8 },
  channel: { fontSize: 16, opacity: 0.8 },
  programme: { fontSize: 28 },
}));
