/*
 * Draws a titled box whose head is one large button and whose content is shown below it while it
 * is open. It keeps no state: the parent passes isOpen and changes it in onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useSignals } from '../useSignals';

interface Props {
  title: string;
  /** A glyph of the Ionicons. */
  icon?: string;
  /** What has just happened to it, beside its title. */
  news?: string;
  /**
   * Also announced to screen readers as the expanded state of the head, and it turns the arrow.
   */
  isOpen: boolean;
  onPress: () => void;
  /**
   * Taken out of the tree when the box closes, so state held inside is lost. What has to outlast
   * closing belongs in the parent, as the typed address in BillingDetails does.
   */
  children?: ReactNode;
}

/** A box with a title that opens and closes what it holds. */
export function Fold({ title, icon, news, isOpen, onPress, children }: Props) {
  const { textColor } = useColorPalette();
  // The colour for the news. Its text element stays in place without news, since a live region is
  // announced when its content changes.
  const { good } = useSignals();
  return (
    <View style={[styles.box, { borderColor: addAlpha(textColor, 0.2), backgroundColor: addAlpha(textColor, 0.05) }]}>
      <Touchable row aria-expanded={isOpen} onPress={onPress} style={styles.head}>
        {icon && <Icon iconType="Ionicons" iconName={icon} size={22} />}
        <View style={styles.words}>
          <Text bold numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text accessibilityLiveRegion="polite" style={{ color: good }}>
            {news}
          </Text>
        </View>
        <Icon iconType="Feather" iconName={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={textColor} />
      </Touchable>
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  title: { fontSize: 16 },
});
