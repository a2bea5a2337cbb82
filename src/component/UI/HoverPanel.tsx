import { Suspense, useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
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

/** A desktop's panel that is open while the pointer is over it or over what opens it. Escape closes it too. */
export function HoverPanel({ label, open, onOpen, onClose, trigger, children, place }: Props) {
  const { backgroundColor, textColor } = useColorPalette();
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

  const overTrigger = {
    onMouseEnter: () => {
      stay();
      onOpen();
    },
    onMouseLeave: () => {
      closing.current = setTimeout(onClose, GRACE);
    },
  } as ViewProps;

  return (
    <View ref={opener} {...overTrigger}>
      {trigger}
      {open && (
        <Portal into="portal">
          <View
            {...({ onMouseEnter: stay, onMouseLeave: onClose } as ViewProps)}
            ref={panel}
            tabIndex={-1}
            role="dialog"
            aria-label={label}
            style={[styles.place, place]}
          >
            <View style={[styles.panel, { backgroundColor, borderColor: `${textColor}30` }]}>
              <Suspense fallback={null}>{children}</Suspense>
            </View>
          </View>
        </Portal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The browser knows one more position than a phone.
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
