/*
 * Puts a title over a step of the sign-in and, where an account is given, a shortened form of it
 * with a pencil to change it. The pencil needs both account and onChange.
 */
import { View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { emailOrMobileChecker } from './formState';

interface Props {
  title: string;
  /** Whom the step is for, and the way to change that. */
  account?: string;
  /**
   * Joined to the account without a space, so a caller that wants one ends the text with it.
   */
  before?: string;
  onChange?: () => void;
}

export function StepHeading({ title, account, before = '', onChange }: Props) {
  const { textColor } = useColorPalette();
  return (
    <View style={{ gap: 8 }}>
      <Text bold isScreenTitle style={{ fontSize: 25 }}>
        {title}
      </Text>
      {account && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
          <Text style={{ fontSize: 16 }}>{before + emailOrMobileChecker(account)}</Text>
          {onChange && (
            <Icon iconType="FontAwesome" iconName="pencil" size={20} color={textColor} accessibilityLabel="Change" onPress={onChange} />
          )}
        </View>
      )}
    </View>
  );
}
