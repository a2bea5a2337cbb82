/*
 * Draws the consent sentence with a round tick before it and links to two pages inside it. It
 * holds no state of its own: accepted comes from the parent, and each change goes back through
 * onChange.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { RouteNames } from '../../routes/RouteNames';
import { useAccent } from '../form/useAccent';
import { useNavigator } from '../form/useNavigator';

interface Props {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
}

export function TermsLine({ accepted, onChange }: Props) {
  const { textColor } = useColorPalette();
  const accent = useAccent();
  const { navigate } = useNavigator();
  // An empty alias text also falls back to the English words, because || is used and not ??.
  const words = useAlias()('signUpTandCString') || 'By continuing, you are agreeing to our';
  const link = (title: string, open: () => void) => (
    <Text bold accessibilityRole="link" onPress={open} style={{ fontSize: 13, color: accent }}>
      {title}
    </Text>
  );
  return (
    <View style={styles.row}>
      <Touchable
        small
        accessibilityRole="checkbox"
        accessibilityState={{ checked: accepted }}
        aria-checked={accepted}
        accessibilityLabel="Accept the terms and conditions"
        onPress={() => onChange(!accepted)}
      >
        <Icon iconType="MaterialIcons" iconName={accepted ? 'radio-button-on' : 'radio-button-off'} size={20} color={textColor} />
      </Touchable>
      <Text style={styles.sentence}>
        {words}{' '}
        {link('Terms & Conditions', () => {
          // Opening the terms counts as accepting them. It passes true and does not toggle, so
          // reading them a second time does not take the consent back. The privacy link leaves the
          // choice as it is.
          onChange(true);
          navigate(RouteNames.PAGES, { key: 'terms-and-conditions', title: 'Terms and conditions' });
        })}{' '}
        and {link('Privacy Policy', () => navigate(RouteNames.PAGES, { key: 'content-policy', title: 'Content-policy' }))}.
      </Text>
    </View>
  );
}

/**
 * The sentence takes the width beside the tick, so long words wrap there and do not push the row
 * wider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  sentence: { flex: 1, fontSize: 13, lineHeight: 20 },
});
