import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PictureButton } from '../../component/UI/button/PictureButton';
import { useIsDesktop } from '../../core/form';
import { useEdges } from '../../core/hooks/edges';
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

const ARROW = { iconType: 'Ionicons', iconName: 'arrow-back' } as const;

/** The arrow over the top of a page. Even where it isn't drawn, it answers the phone's own back key. */
export function BackButton({ visible = true, onBackPress, showOnDesktop, style }: Props) {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const payment = usePaymentContext();
  const { top, left } = useEdges();

  const goBack = () => {
    if (payment.visible) {
      payment.closePaymentModal();
      onBackPress?.();
    } else if (onBackPress) onBackPress();
    else NavigationUtility.goBack(navigation);
  };

  const obeyKey = useEffectEvent(goBack);
  // Screens under others stay mounted: only the one that shows may take the key.
  useEffect(() => {
    let end: (() => void) | undefined;
    const stop = () => end?.();
    const start = () => {
      stop();
      end = backKey.listen(() => {
        obeyKey();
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
  const place = { top: top + 12, left: left + 12 };
  return <PictureButton accessibilityLabel="Back" icon={ARROW} onPress={goBack} style={[styles.over, place, style]} />;
}

const styles = StyleSheet.create({ over: { position: 'absolute', zIndex: 100 } });
