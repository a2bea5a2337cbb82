import { StyleSheet, View } from 'react-native';
import { HostedPlayer } from '../../playback/hosted/HostedPlayer';

interface Props {
  address: string;
  title: string;
  onStart: () => void;
  setMuted: (muted: boolean) => void;
}

const CONTROLS = 48;
const styles = StyleSheet.create({ touchable: { position: 'absolute', top: 0, left: 0, right: 0, bottom: CONTROLS } });

/** The hosted player inside a browser's card. */
export function PlayerFrame({ address, title, onStart, setMuted }: Props) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <HostedPlayer
        isOneOfMany
        address={address}
        title={title}
        onLoad={onStart}
        onNews={({ isMuted }) => isMuted !== undefined && setMuted(isMuted)}
      />
      {/* A page in a frame keeps every touch to itself: only its controls may, so that the row can be moved and pressed. */}
      <View style={styles.touchable} />
    </View>
  );
}
