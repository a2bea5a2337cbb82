/*
 * Tells the viewer why a purchase is blocked, in a box centred on a nearly black cover. It keeps
 * no state and decides nothing: the code that renders it chooses when it appears, and onClose,
 * called from the cross in the header, is the one way out it offers.
 */
import { View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { formStyles } from '../core/form';
import { Text } from '../core/text/Text';

/** Tells whoever holds a bigger package why this one can't be bought. */
export function StopPurchaseModal({ onClose }: { onClose: () => void }) {
  const styles = useStyles();
  return (
    <View style={styles.cover}>
      <View accessibilityRole="alert" style={styles.box}>
        <View style={styles.header}>
          <Text bold accessibilityRole="header" style={styles.title}>
            Notice
          </Text>
          <Touchable small accessibilityLabel="Close" onPress={onClose}>
            <Icon iconType="Entypo" iconName="cross" size={34} color="#ffffff" />
          </Touchable>
        </View>
        <Text style={styles.text}>
          You currently have a higher-tier package. Downgrading to a lower package is not allowed until your current package expires. Please
          wait until your existing package ends, or feel free to upgrade to a higher package for additional features and benefits.
        </Text>
      </View>
    </View>
  );
}

/**
 * The cover fills its parent through flex and does not float over it, so the parent has to give it
 * the whole room. The box takes the width between the paddings up to its limit: a phone 390 wide
 * leaves 390 - 32 = 358, just under 360. The heights are minimums, so larger text can stretch the
 * box.
 */
const useStyles = formStyles((isDesktop) => ({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  box: {
    width: '100%',
    maxWidth: !isDesktop ? 360 : 600,
    minHeight: !isDesktop ? 260 : 220,
    gap: 12,
    padding: 20,
    borderRadius: 10,
    backgroundColor: 'rgba(80, 80, 80, 1)',
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 20, color: '#ffffff' },
  text: { fontSize: 17, lineHeight: 25, color: '#ffffff' },
}));
