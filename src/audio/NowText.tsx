/*
 * Shows the title of the current track with a line below it, and a badge when it is live.
 * Everything but colours and alignment comes from the player's store, so the bar and the full view
 * say the same.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Text } from '../core/text/Text';
import type { AudioFailure } from '../platform/audioPlayer/contract';
import { useAudioPlayer } from './AudioPlayer';

/** It may be the sender's connection as well. */
const OFF_THE_AIR = 'Off the air. It plays on when it is back.';
/**
 * The Record type demands a text for each kind of failure, so a new kind in the contract does not
 * compile until it has one here.
 */
const FAILURES: Record<AudioFailure, string> = {
  unreachable: 'No connection. It plays on when it is back.',
  gone: 'This is no longer there.',
  refused: 'This can’t be played right now.',
  unplayable: 'This can’t be played right now.',
};

interface Props {
  color: string;
  titleStyle?: StyleProp<TextStyle>;
  centred?: boolean;
}

/** Title and description of what plays; in place of the description, why it doesn't. */
export function NowText({ color, titleStyle, centred }: Props) {
  const { current, isLive, failure } = useAudioPlayer(({ current, isLive, failure }) => ({ current, isLive, failure }));
  if (!current) return null;
  // A live track that is unreachable gets its own text; a live one that is gone still gets the
  // common one. Without a failure this is falsy and the description takes the line, which is left
  // out if that is empty too.
  const reason = failure && (isLive && failure === 'unreachable' ? OFF_THE_AIR : FAILURES[failure]);
  const about = reason || current.description;
  return (
    <View style={[styles.text, centred && styles.centred]}>
      {isLive && (
        <View style={[styles.live, centred && styles.middle]}>
          <Icon iconType="Octicons" iconName="dot-fill" size={12} color="#ffffff" />
          <Text bold style={styles.liveText}>
            Live
          </Text>
        </View>
      )}
      <Text bold numberOfLines={1} style={[{ color }, titleStyle]}>
        {current.title}
      </Text>
      {about ? (
        <Text role={failure && 'alert'} numberOfLines={1} style={[styles.about, { color }]}>
          {about}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, flexGrow: 1, gap: 2 },
  centred: { flexGrow: 0, alignItems: 'center' },
  live: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 2,
    paddingRight: 8,
    borderRadius: 4,
    backgroundColor: '#c2181f',
  },
  liveText: { color: '#ffffff', fontSize: 12, lineHeight: 18 },
  middle: { alignSelf: 'center' },
  about: { fontSize: 13 },
});
