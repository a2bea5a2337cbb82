/*
 * Catches what its children throw while they render and shows a message with a retry button in
 * their place. One flag drives it: an error sets it, the button clears it, and the children are
 * then mounted anew.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../component/UI/Touchable';
import { Text } from '../core/text/Text';

interface State {
  failed: boolean;
}

/** A screen that can't be drawn, or whose code doesn't arrive, leaves the rest of the app in reach. */
export class ScreenBoundary extends Component<{ children: ReactNode }, State> {
  state: State = { failed: false };

  /**
   * React may call this more than once for an error, so it only returns state; the logging is left
   * to `componentDidCatch`.
   */
  static getDerivedStateFromError = (): State => ({ failed: true });

  componentDidCatch(error: unknown) {
    console.error('A screen could not be drawn:', error);
  }

  render() {
    // A screen made by `loadedScreen` forgets a failed fetch after 1000 ms. A retry after that
    // asks again, while an earlier one meets the same failure.
    if (!this.state.failed) return this.props.children;
    return (
      <View role="alert" style={styles.page}>
        <Text bold style={styles.title}>
          This page could not be opened
        </Text>
        <Text>Check your connection and try again.</Text>
        <Touchable onPress={() => this.setState({ failed: false })} style={styles.again}>
          <Text bold>Try again</Text>
        </Touchable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  title: { fontSize: 20, textAlign: 'center' },
  again: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
});
