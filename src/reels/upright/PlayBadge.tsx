import { useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { inBrowser } from '../../platform/target';

/** Lies over a film that stands still. */
export function PlayBadge({ isShown }: { isShown: boolean }) {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: isShown ? 300 : 500,
      useNativeDriver: !inBrowser,
    }).start();
  }, [isShown, opacity]);
  return (
    <Animated.View style={[styles.badge, { opacity }]}>
      <Icon iconType="Ionicons" iconName="play" size={36} color="#ffffff" />
    </Animated.View>
  );
}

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
