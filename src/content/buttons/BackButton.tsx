import { useEffect, useRef } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { readableOn } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { backKey } from '../../platform/backKey';
import { useAppNavigation } from '../../routes/navigation';

interface Props {
  visible?: boolean;
  /** Leaves the screen in place of the usual step back. */
  onBackPress?: () => void;
  showOnDesktop?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The arrow over the top of a page. Even where it isn't drawn, it answers the phone's own back key. */
export function BackButton({ visible = true, onBackPress, showOnDesktop, style }: Props) {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const payment = usePaymentContext();
  const { textColor, iconColor } = useColorPalette();

  const goBack = () => {
    if (payment.visible) {
      payment.closePaymentModal();
      onBackPress?.();
    } else if (onBackPress) onBackPress();
    else NavigationUtility.goBack(navigation);
  };

  const latest = useRef(goBack);
  useEffect(() => {
    latest.current = goBack;
  });
  // Screens under others stay mounted: only the one that shows may take the key.
  useEffect(() => {
    let end: (() => void) | undefined;
    const stop = () => end?.();
    const start = () => {
      stop();
      end = backKey.listen(() => {
        latest.current();
        return true;
      });
    };
    if (navigation.isFocused()) start();
    const unsubscribe = [navigation.addListener('focus', start), navigation.addListener('blur', stop)];
    return () => {
      unsubscribe.forEach((end) => end());
      stop();
    };
  }, [navigation]);

  if (!visible || (isDesktop && !showOnDesktop)) return null;
  return (
    <Touchable accessibilityLabel="Back" small onPress={goBack} style={[styles.button, { backgroundColor: `${textColor}90` }, style]}>
      <Icon iconType="Ionicons" iconName="arrow-back" size={28} color={readableOn(textColor, iconColor)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 8,
    left: 8,
    zIndex: 100,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
