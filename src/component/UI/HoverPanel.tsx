import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type PointerEvent, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Portal } from '../../platform/portal';

interface Props {
  label: string;
  open: boolean;
  onOpen: () => void;
  onClose: () => void;
  trigger: ReactNode;
  children: ReactNode;
  /** Where the panel lies in the window. */
  place?: StyleProp<ViewStyle>;
}

/** Time to move the pointer from the trigger into the panel. */
const GRACE = 500;

const isFinger = ({ nativeEvent }: PointerEvent) => nativeEvent.pointerType === 'touch';

/**
 * A desktop's panel that is open while the mouse is over it or over what opens it. Escape closes it too. A finger opens it by
 * a press, and closes it by one beside it.
 */
export function HoverPanel({ label, open: isWanted, onOpen, onClose, trigger, children, place }: Props) {
  const { backgroundColor, textColor } = useColorPalette();
  // It lies outside its screen, which isn't drawn again once another one shows: it would stay over that.
  const isSeen = useIsSeen();
  const open = isWanted && isSeen;
  const leave = useEffectEvent(onClose);
  useEffect(() => (isSeen ? () => leave() : undefined), [isSeen]);

  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = () => clearTimeout(closing.current);
  useEffect(() => stay, []);
  const opener = useRef<View>(null);
  const panel = useRef<View>(null);

  // Who opens it with the keyboard goes on inside, and comes back to where they were.
  useEffect(() => {
    const focused = document.activeElement as HTMLElement | null;
    const opened = open && (opener.current as unknown as HTMLElement | null)?.contains(focused);
    if (!opened || !focused?.matches(':focus-visible')) return;
    panel.current?.focus();
    return () => focused.focus();
  }, [open]);

  useEffect(() => {
    if (!open) return;
    const onKey = ({ key }: { key: string }) => key === 'Escape' && onClose();
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, [open, onClose]);

  const [byFinger, setByFinger] = useState(false);
  const overTrigger: ViewProps = {
    onPointerEnter(event) {
      stay();
      setByFinger(isFinger(event));
      if (!isFinger(event)) onOpen();
    },
    onPointerLeave(event) {
      if (!isFinger(event)) closing.current = setTimeout(onClose, GRACE);
    },
  };

  return (
    <View ref={opener} {...overTrigger}>
      {trigger}
      {open && (
        <Portal into="portal">
          {byFinger && <Pressable tabIndex={-1} accessible={false} onPress={onClose} style={styles.beside} />}
          <View
            onPointerEnter={stay}
            onPointerLeave={(event) => isFinger(event) || onClose()}
            ref={panel}
            tabIndex={-1}
            role="dialog"
            aria-label={label}
            style={[styles.place, place]}
          >
            <View style={[styles.panel, { backgroundColor, borderColor: `${textColor}30` }]}>{children}</View>
          </View>
        </Portal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The browser knows one more position than a phone.
  beside: { position: 'fixed' as 'absolute', inset: 0, zIndex: 1000 },
  place: { position: 'fixed' as 'absolute', top: 50, right: 15, zIndex: 1000 },
  panel: {
    minWidth: 300,
    margin: 10,
    borderRadius: 10,
    borderWidth: 1,
    overflow: 'hidden',
    boxShadow: '0 12px 40px rgba(0, 0, 0, 0.5)',
  },
});
