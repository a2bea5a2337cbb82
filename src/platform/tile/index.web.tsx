import { cloneElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import type { TileBoxProps, TileButtonProps } from './contract';

/*
 * The toolkit's views and buttons each carry gestures, measuring and several states. A page holds hundreds of cards
 * and builds them while it is scrolled, so these are bare elements. How a button answers the mouse is said in the page's style.
 */

export const TileBox = ({ style, ...rest }: TileBoxProps) => createElement('div', { ...rest, style: [styles.box, style] });

export function TileButton({ label, onPress, onLongPress, lifts, style, children }: TileButtonProps) {
  const marked = { dataSet: { tile: lifts ? 'lifts' : '' } };
  if (onLongPress) {
    return (
      <Pressable
        {...marked}
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress}
        onLongPress={onLongPress}
        style={style}
      >
        {children}
      </Pressable>
    );
  }
  const look = [styles.box, styles.button, style];
  const button = createElement('button', { ...marked, type: 'button', accessibilityLabel: label, onClick: () => onPress(), style: look });
  return cloneElement(button, undefined, children);
}

const styles = StyleSheet.create({
  box: { display: 'flex', flexDirection: 'column', flexShrink: 0, boxSizing: 'border-box', minWidth: 0 },
  button: {
    position: 'relative',
    margin: 0,
    padding: 0,
    borderWidth: 0,
    borderStyle: 'solid',
    cursor: 'pointer',
    touchAction: 'manipulation',
  } as object,
});
