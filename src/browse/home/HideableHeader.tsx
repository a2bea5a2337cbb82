import { useMemo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { heldWithin, LinkedView, type ScrollLink } from '../../platform/scrollLink';

interface Props {
  /** The scroll view below. */
  link: ScrollLink;
  height: number;
  onHeight: (height: number) => void;
  children: ReactNode;
}

/** A top bar that makes room while the viewer scrolls down and is back at the first move up. */
export function HideableHeader({ link, height, onHeight, children }: Props) {
  const { backgroundColor } = useColorPalette();
  const held = useMemo(() => heldWithin(link, height), [link, height]);
  const look = useMemo(() => ({ places: [0, height || 1], translateY: [0, -(height + 10)] }), [height]);
  return (
    <LinkedView
      link={held}
      look={look}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      style={[styles.bar, { backgroundColor }]}
    >
      {children}
    </LinkedView>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 } });
