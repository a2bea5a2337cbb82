import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Window } from '../../component/UI/modal/Window';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { useChoice } from '../useChoice';
import { CityChoice } from './CityChoice';

/** The desktop's panel of cities: it slides in from the right edge of the window. */
export function CitiesPanel({ choice }: { choice: ReturnType<typeof useChoice> }) {
  const { backgroundColor, iconColor, textColor } = useColorPalette();
  const title = useAlias()('cityHeader', 'Select your preferred location');
  const width = Math.max(320, useWindowDimensions().width * 0.3);
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 400, useNativeDriver: false }).start();
  }, [shown]);

  const close = () =>
    Animated.timing(shown, { toValue: 0, duration: 200, useNativeDriver: false }).start(() => DataContext.get().setOpenCity(false));

  return (
    <Window transparent visible label={title} onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.veil, { opacity: shown }]}>
        <Pressable accessible={false} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View
        style={[
          styles.panel,
          { width, backgroundColor, borderColor: `${textColor}30` },
          { transform: [{ translateX: shown.interpolate({ inputRange: [0, 1], outputRange: [width + 8, 0] }) }] },
        ]}
      >
        <View style={styles.top}>
          <Text bold accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Icon iconType="Ionicons" iconName="close" size={25} color={iconColor} accessibilityLabel="Close" onPress={close} />
        </View>
        <CityChoice choice={choice} fontSize={18} listStyle={styles.cities} cityStyle={styles.city} saveStyle={styles.save} />
      </Animated.View>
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
