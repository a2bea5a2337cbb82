/*
 * Draws one row that can be pressed, with a title at one end and an icon at the other. It keeps no
 * state: the caller passes isBusy, which at once disables the press, quietens the text and puts a
 * waiting notice in place of the title.
 */
import { StyleSheet } from 'react-native';
import { Icon, type IconProps } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  title: string;
  icon: Pick<IconProps, 'iconType' | 'iconName'>;
  /**
   * Left out, it counts as not busy, so the row can be pressed.
   */
  isBusy?: boolean;
  onPress: () => void;
}

/** What can be done about the account beside filling in its fields. */
export function ActionRow({ title, icon, isBusy, onPress }: Props) {
  const { buttonColor } = useColorPalette();
  const iconColor = useIconColour();
  return (
    <Touchable row disabled={isBusy} onPress={onPress} style={[styles.row, { borderColor: buttonColor }]}>
      <Text quiet={isBusy} style={styles.title}>
        {isBusy ? 'Please wait...' : title}
      </Text>
      <Icon {...icon} size={20} color={iconColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 8,
    borderTopWidth: 1,
  },
  title: { fontSize: 16 },
});
