/*
 * Shows a play icon on a dark disc, coming in 300 ms and going in 500.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Moving } from '../../component/UI/motion/Moving';

/** Lies over a film that stands still. */
export function PlayBadge({ isShown }: { isShown: boolean }) {
  return (
    <Moving isHere={isShown} away="unseen" duration={isShown ? 300 : 500} style={styles.badge}>
      <Icon iconType="Ionicons" iconName="play" size={36} color="#ffffff" />
    </Moving>
  );
}

/**
 * Half of 80 as radius makes a circle; the 6 on the left move the centred icon 3 to the right.
 */
const styles = StyleSheet.create({
  badge: {
    width: 80,
    height: 80,
    paddingLeft: 6,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
