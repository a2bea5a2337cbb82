/*
 * Draws the cities in a panel that plays its way out before it is closed for good. The veil, the
 * close icon and the window's own request all just turn isOpen off; Moving then animates, and a
 * timer turns openCity off in the shared context. A successful save inside CityChoice turns
 * openCity off directly, without that wait.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Window } from '../../component/UI/modal/Window';
import { Moving } from '../../component/UI/motion/Moving';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { useChoice } from '../useChoice';
import { CityChoice } from './CityChoice';

/** How long it takes to leave, in milliseconds. */
const WAY_OUT = 200;

/** The desktop's panel of cities: it slides in from the right edge of the window. */
export function CitiesPanel({ choice }: { choice: ReturnType<typeof useChoice> }) {
  // Two hex digits are appended to textColor for the border, so it has to be a six-digit hex
  // colour: '#ffffff' becomes '#ffffff30', about 19% opaque.
  const { backgroundColor, textColor } = useColorPalette();
  const iconColor = useIconColour();
  const title = useAlias()('cityHeader', 'Select your preferred location');
  // Three tenths of the window, but at least 320: a window of 1280 gives 384, one of 1000 would
  // give 300 and gets 320.
  const width = Math.max(320, useWindowDimensions().width * 0.3);
  const [isOpen, setIsOpen] = useState(true);
  const close = () => setIsOpen(false);

  // Turning openCity off at once would cut the way out short. The clean-up drops a pending timer
  // when the panel goes first, so it can't close one opened later.
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => DataContext.get().setOpenCity(false), WAY_OUT);
    return () => clearTimeout(timer);
  }, [isOpen]);

  // The way out lasts as long as the timer waits; the way in has no such tie.
  const duration = isOpen ? 400 : WAY_OUT;
  return (
    <Window transparent visible label={title} onRequestClose={close}>
      <Moving isHere={isOpen} away="unseen" duration={duration} style={[StyleSheet.absoluteFill, styles.veil]}>
        <Pressable accessible={false} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      </Moving>
      <Moving
        isHere={isOpen}
        away="beside"
        duration={duration}
        style={[styles.panel, { width, backgroundColor, borderColor: `${textColor}30` }]}
      >
        <View style={styles.top}>
          <Text bold accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Icon iconType="Ionicons" iconName="close" size={25} color={iconColor} accessibilityLabel="Close" onPress={close} />
        </View>
        <CityChoice choice={choice} fontSize={18} listStyle={styles.cities} cityStyle={styles.city} saveStyle={styles.save} />
      </Moving>
    </Window>
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: 'rgba(0,0,0,0.5)' },
  panel: {
    position: 'absolute',
    top: '1%',
    right: 8,
    height: '98%',
    padding: 20,
    borderRadius: 20,
    borderWidth: 1,
    overflow: 'hidden',
    boxShadow: '0 0 32px rgba(0, 0, 0, 0.5)',
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12, marginBottom: 16 },
  title: { flex: 1, fontSize: 20 },
  cities: { gap: 12 },
  city: { minHeight: 48, borderRadius: 5 },
  save: { width: '60%', marginTop: 16 },
});
