/*
 * Draws a pill from the state of a subscription and passes presses on to its toggle. It keeps no
 * state: isSubscribed chooses word, bell and gradient, while isBusy puts a spinner in place of
 * word and bell.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { SpinnerAnimation } from '../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../component/UI/Touchable';
import { Text } from '../core/text/Text';
import type { Subscription } from './useSubscription';

/** What is offered stands out; what has been done stands back. */
const OFFERED = ['#D61A20', '#881114'] as const;
/**
 * As const keeps this a pair of colours for the type checker, where a plain array could have any
 * length.
 */
const DONE = ['#5f676e', '#495057'] as const;

/** Follows a creator, or no longer. */
export function SubscribePill({ isSubscribed, isBusy, toggle }: Pick<Subscription, 'isSubscribed' | 'isBusy' | 'toggle'>) {
  // Also the accessibility label, so a screen reader still has the word while the spinner hides
  // it.
  const label = isSubscribed ? 'Subscribed' : 'Subscribe';
  return (
    <Touchable accessibilityLabel={label} aria-pressed={isSubscribed} aria-busy={isBusy} small onPress={toggle} style={styles.pill}>
      <LinearGradient colors={isSubscribed ? DONE : OFFERED} style={styles.paint}>
        {isBusy ? (
          <SpinnerAnimation type="Circle" size={20} color="#ffffff" />
        ) : (
          <>
            <Icon iconType="Octicons" iconName={isSubscribed ? 'bell-fill' : 'bell'} size={16} color="#ffffff" />
            <Text bold numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </>
        )}
      </LinearGradient>
    </Touchable>
  );
}

/**
 * The fixed width keeps the pill from jumping when the word changes or the spinner comes. Its
 * radius is half the height, for round ends, and overflow cuts the gradient to that shape.
 */
const styles = StyleSheet.create({
  pill: { width: 128, height: 38, borderRadius: 19, overflow: 'hidden' },
  paint: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  label: { color: '#ffffff', fontSize: 14 },
});
