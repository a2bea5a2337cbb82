import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { RAIL_WIDTH, useIsDesktop } from '../../core/form';
import { useIsSidebarEnabled } from '../../core/hooks/ThemeHooks';
import { frameWidth } from './UprightPage';

interface Props {
  label: string;
  /** As high as its content unless it is told. */
  height?: number;
  /** Dark unless it is told. */
  colour?: string;
  onClose: () => void;
  children: ReactNode;
}

/** Slides up over an upright film, as wide as that, and leaves the rest of it in sight. */
export function UprightSheet({ label, height, colour = '#1E1E1E', onClose, children }: Props) {
  const isDesktop = useIsDesktop();
  const window = useWindowDimensions();
  // The film stands in the middle of what the rail leaves.
  const rail = useIsSidebarEnabled() ? RAIL_WIDTH : 0;
  const width = isDesktop ? frameWidth({ width: window.width - rail, height: window.height }) : window.width;
  return (
    <ActionSheet
      visible
      label={label}
      closeHandler={onClose}
      actionSheetStyle={[styles.sheet, { width, height, left: rail / 2, backgroundColor: colour }]}
      renderItem={() => children}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
});
