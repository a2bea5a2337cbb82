/*
 * Shows the chosen filter with its number of orders, and a button that opens a menu of the others.
 * The parent owns the choice and the count; kept here is only whether the menu is open. The menu
 * closes by a choice, Escape, a press outside it, the back action or the button itself. A count of
 * 0 is shown, as in "Rent (0)", while an undefined one leaves the brackets out.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { useClosedByBack } from '../../component/UI/modal/useClosedByBack';
import { Touchable } from '../../component/UI/Touchable';
import { useMeasures } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { inBrowser } from '../../platform/target';
import type { OrderType } from '../../services/records';

interface Filter {
  title: string;
  value: OrderType | '';
}

/**
 * The tuple type promises at least one entry, so FILTERS[0] is a Filter without a check. Titles
 * are also the menu's keys and have to be unique.
 */
export const FILTERS: [Filter, ...Filter[]] = [
  { title: 'All', value: '' },
  { title: 'Subscription', value: 'svod' },
  { title: 'Rent', value: 'ppv-credit' },
  { title: 'Donation', value: 'donation' },
];

interface Props {
  /**
   * Must be one of the objects in FILTERS: the menu marks it by identity, so a copy with the same
   * value would not be highlighted.
   */
  chosen: Filter;
  /** How many orders it leaves, once that is known. */
  count?: number;
  onChoose(filter: Filter): void;
}

/** Says which orders are listed, and how many; its button opens the choice. */
export function OrderFilter({ chosen, count, onChoose }: Props) {
  const { backgroundColor, textColor, iconColor } = useColorPalette();
  const { edge, right } = useMeasures();
  const [isOpen, setOpen] = useState(false);
  const line = { borderColor: addAlpha(textColor, 0.25) };
  const button = useRef<View>(null);
  // Used for Escape and for a choice, where the focused item disappears and the focus would be
  // lost with it. A press outside or the back action only closes the menu.
  const close = () => {
    setOpen(false);
    // The keyboard was in the menu.
    if (inBrowser) button.current?.focus();
  };
  // Key presses bubble up to the row from the button and the menu, so one handler serves both. The
  // cast is there because ViewProps does not list onKeyDown.
  const onEscape = { onKeyDown: ({ key }: { key: string }) => isOpen && key === 'Escape' && close() } as ViewProps;
  return (
    <View {...onEscape} style={[styles.row, { paddingLeft: edge, paddingRight: right }]}>
      <Text style={styles.chosen}>
        {chosen.title}
        {count !== undefined && ` (${count})`}
      </Text>
      <Touchable ref={button} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={[styles.button, line]}>
        <Text style={styles.word}>Filter</Text>
        <Icon iconType="Feather" iconName={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={iconColor} />
      </Touchable>
      {isOpen && (
        <Choices
          chosen={chosen}
          onChoose={(filter) => {
            // The menu closes and the focus returns before the parent hears of the choice and
            // lists other orders.
            close();
            onChoose(filter);
          }}
          onClose={() => setOpen(false)}
          style={[line, { backgroundColor, right }]}
        />
      )}
    </View>
  );
}

interface ChoicesProps extends Pick<Props, 'chosen' | 'onChoose'> {
  onClose: () => void;
  style: StyleProp<ViewStyle>;
}

/**
 * Mounted only while the menu is open, which limits the back handling to that time. The invisible
 * press area comes before the menu, so the menu lies over it and gets its own presses; it is kept
 * out of the tab order and hidden from screen readers.
 */
function Choices({ chosen, onChoose, onClose, style }: ChoicesProps) {
  const { iconColor } = useColorPalette();
  useClosedByBack(onClose);
  return (
    <>
      <Touchable tabIndex={-1} accessible={false} onPress={onClose} style={[styles.outside, inBrowser ? styles.window : styles.far]} />
      <View accessibilityRole="menu" style={[styles.menu, style]}>
        {FILTERS.map((filter) => (
          <Touchable
            row
            key={filter.title}
            accessibilityRole="menuitem"
            onPress={() => onChoose(filter)}
            style={[styles.option, filter === chosen && { backgroundColor: addAlpha(iconColor, 0.13) }]}
          >
            <Text bold={filter === chosen} style={styles.word}>
              {filter.title}
            </Text>
          </Touchable>
        ))}
      </View>
    </>
  );
}

/**
 * The menu starts at 52, which is the button's height of 44 and a gap of 8; a taller button needs
 * a larger value here. The row's zIndex lifts the menu over what follows the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingBottom: 12, zIndex: 2 },
  chosen: { fontSize: 16 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 16, borderRadius: 22, borderWidth: 1 },
  word: { fontSize: 15 },
  // Over everything that a press could miss the menu on.
  outside: { position: 'absolute', opacity: 0 },
  far: { top: -2000, right: -2000, bottom: -4000, left: -2000 },
  // A browser's page would grow by what lies outside it.
  window: { position: 'fixed' as 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  menu: { position: 'absolute', top: 52, width: 180, padding: 6, borderRadius: 12, borderWidth: 1 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 8 },
});
