import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { pageLayer } from '../../../platform/pageLayer';
import { useClosedByBack } from './useClosedByBack';

interface Props {
  /** What it is, for those who hear the page. */
  label: string;
  /** The way back: a phone's key, the browser's button, Escape. */
  onBack: () => void;
  /** How the address names it while it is open. */
  place?: readonly [name: string, value: string | number];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Lies over every screen, and nothing below it can be reached. It is a part of the page and no `Window`: gateways and the
 * system open theirs over it, messages show above it, and an iPhone shows it whatever window is open.
 */
export function Layer({ label, onBack, place, style, children }: Props) {
  const layer = useRef<View>(null);
  useClosedByBack(onBack, place);
  useEffect(() => pageLayer.cover(layer.current), []);

  const onEscape = { onKeyDown: ({ key }: KeyboardEvent) => key === 'Escape' && onBack() } as ViewProps;
  return (
    <View
      ref={layer}
      {...onEscape}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={label}
      accessibilityViewIsModal
      style={[styles.layer, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', zIndex: 1000 },
});
