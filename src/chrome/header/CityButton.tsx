import type { StyleProp, ViewStyle } from 'react-native';
import { useOffers } from '../../choices/useOffers';
import { Icon } from '../../component/UI/icon/Icon';
import { SVGIcon } from '../../component/UI/icon/SVGIcon';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useHeaderPalette } from './headerPalette';

interface Props {
  iconSize?: number;
  /** An SVG picture in place of the glyph. */
  uri?: string;
  style?: StyleProp<ViewStyle>;
}

/** Opens the city panel, for those who are signed in, where the back end has cities to choose from. */
export function CityButton({ iconSize = 20, uri = '', style }: Props) {
  const offered = useOffers('cities');
  const { mobileHeader } = useThemeConfig();
  const { iconColor } = useHeaderPalette();
  if (!offered) return null;
  return (
    <Touchable
      small
      accessibilityLabel="Choose your cities"
      onPress={() => DataContext.get().setOpenCity(true)}
      style={[{ width: 30, alignItems: 'center', justifyContent: 'center' }, style]}
    >
      {uri ? (
        <SVGIcon uri={uri} width={iconSize} height={iconSize} fill={iconColor} />
      ) : (
        <Icon iconType="Entypo" iconName="location" size={Number(mobileHeader) === 0 ? 20 : iconSize} color={iconColor} />
      )}
    </Touchable>
  );
}
