import { useCallback, useImperativeHandle, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { TOASTER_REF, type ToasterHandle, type ToastType } from '../../../base/Toast';
import { DataContext } from '../../../core/context/DataContext';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Touchable } from '../Touchable';
import { toastTop } from './toastTop';

const SHOWN_FOR = 3000;
const COLOURS = new Map(Object.entries({ success: '#75bb10', error: '#ef4c18' }));
const OTHER_COLOUR = '#0077ed';

/** A browser's window may be far lower than its screen: a toast placed by the screen would lie outside. */
const visibleHeight = () => (PlatformUtility.isWeb() ? Dimensions.get('window').height : Dimensions.get('screen').height);

interface Toast {
  text: string;
  type: ToastType;
  position: string | undefined;
}

/** Draws the messages of `Toast` over every screen. The root mounts one. */
export function Toaster({ ref }: { ref: RefObject<ToasterHandle | null> }) {
  const [toast, setToast] = useState<Toast>();
  const { textColor } = useColorPalette();

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hide = useCallback(() => setToast(undefined), []);
  const show = useCallback(
    (text: string, type: ToastType) => {
      setToast({ text, type, position: DataContext.get().themeConfig?.message?.position });
      // An earlier message must not take this one with it before it could be read.
      clearTimeout(timer.current);
      timer.current = setTimeout(hide, SHOWN_FOR);
    },
    [hide],
  );
  useImperativeHandle(ref, () => ({ show, hide }), [show, hide]);
  useLayoutEffect(() => {
    TOASTER_REF.current = ref;
  });

  if (!toast?.text) return null;
  const ground = COLOURS.get(toast.type) ?? OTHER_COLOUR;
  // The palette's text colour was chosen for another ground than these.
  const color = readableOn(ground, textColor || '#ffffff', SMALL_TEXT_CONTRAST);
  return (
    <View style={[styles.layer, { top: toastTop(toast.position, visibleHeight()) }]}>
      <View style={styles.frame}>
        <View style={[styles.message, { backgroundColor: ground }]}>
          <Text bold accessibilityRole="alert" style={[styles.text, { color }]}>
            {toast.text}
          </Text>
          <Touchable small accessibilityLabel="Close" onPress={hide} style={styles.close}>
            {/* Drawn, since a toast may be the first to need the icon font, and be about a lost connection. */}
            {['45deg', '-45deg'].map((rotate) => (
              <View key={rotate} style={[styles.stroke, { backgroundColor: color, transform: [{ rotate }] }]} />
            ))}
          </Touchable>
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
  text: { flex: 1, fontSize: 16 },
  close: { width: 24, height: 24, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  stroke: { position: 'absolute', width: 18, height: 2 },
});
