import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';

interface Props {
  title: string;
  /** Glyph of the brand font. */
  socialIcon: string;
  iconColor: string;
  /** How wide the button is. */
  size?: number;
  glyphSize?: number;
  busy: boolean;
  onPress: () => void;
}

/** A provider's sign, on the white ground that every brand asks for. */
export const SocialButtonIcon = ({ title, socialIcon, iconColor, size = 44, glyphSize = 24, busy, onPress }: Props) => (
  <Touchable
    accessibilityLabel={title}
    accessibilityState={{ busy, disabled: busy }}
    disabled={busy}
    onPress={onPress}
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#ffffff',
      // A light page shows where the button ends.
      borderWidth: 1,
      borderColor: '#00000024',
      ...(busy && { opacity: 0.5 }),
    }}
  >
    <Icon iconType="FontAwesome5" iconName={socialIcon} size={glyphSize} color={iconColor} />
  </Touchable>
);
