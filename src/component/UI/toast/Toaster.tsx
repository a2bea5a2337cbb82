import { useCallback, useImperativeHandle, useLayoutEffect, useState, type RefObject } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { TOASTER_REF, type ToasterHandle, type ToastType } from '../../../base/Toast';
import { DataContext } from '../../../core/context/DataContext';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Icon } from '../icon/Icon';
import { toastTop } from './toastTop';

const SHOWN_FOR = 3000;
const COLOURS: Record<string, string> = { success: '#75bb10', error: '#ef4c18' };
const OTHER_COLOUR = '#0077ed';

/** A browser's window may be far lower than its screen: a toast placed by the screen would lie outside. */
const visibleHeight = () =>
  PlatformUtility.isWeb() ? Dimensions.get('window').height : Dimensions.get('screen').height;

interface Toast {
  text: string;
  type: ToastType;
  position: string | undefined;
}

/** Draws the messages of `Toast` over every screen. The root mounts one. */
export function Toaster({ ref }: { ref: RefObject<ToasterHandle | null> }) {
  const [toast, setToast] = useState<Toast>();
  const { textColor } = useColorPalette();

  const hide = useCallback(() => setToast(undefined), []);
  const show = useCallback(
    (text: string, type: ToastType) => {
      setToast({ text, type, position: DataContext.get().themeConfig?.message?.position });
      setTimeout(hide, SHOWN_FOR);
    },
    [hide],
  );
  useImperativeHandle(ref, () => ({ show, hide }), [show, hide]);
  useLayoutEffect(() => {
    TOASTER_REF.current = ref;
  });

  if (!toast?.text) return null;
  return (
    <View style={[styles.layer, { top: toastTop(toast.position, visibleHeight()) }]}>
      <View style={styles.frame}>
        <View
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          style={[styles.message, { backgroundColor: COLOURS[toast.type] ?? OTHER_COLOUR }]}
        >
          <Text bold style={styles.text}>
            {toast.text}
          </Text>
          <Icon
            iconType={9}
            iconName="close"
            size={24}
            color={textColor || '#ffffff'}
            accessibilityLabel="Close"
            onPress={hide}
            style={styles.close}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, zIndex: 100, alignItems: 'center', pointerEvents: 'box-none' },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  message: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    marginHorizontal: 15,
    borderRadius: 8,
  },
  // Light text is faint on the green.
  text: { flex: 1, fontSize: 16, textShadowColor: '#00000073', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
  close: { marginLeft: 8 },
});
