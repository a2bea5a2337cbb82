/*
 * Draws one touchable icon for each entry of a fixed table of networks, in the table's order. The
 * theme's `urls` decides only where a press leads, not which networks appear. An address that is
 * missing or empty there gives way to the network's front page.
 */
import { openExternal } from '../../base/openExternal';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { capitalize } from '../../core/utilities/letterCase';

/** The networks, with their own front pages for a customer who has none there. */
const NETWORKS = {
  instagram: 'https://www.instagram.com',
  twitter: 'https://twitter.com',
  facebook: 'https://www.facebook.com',
  linkedin: 'https://www.linkedin.com',
  youtube: 'https://www.youtube.com',
};

interface Props {
  size: number;
  titled?: boolean;
}

/** The customer on the social networks. */
export function SocialIcons({ size, titled }: Props) {
  const { urls = {} } = useThemeConfig();
  const { textColor } = useColorPalette();
  // The result is a bare array without a view around it, so the parent's style decides whether the
  // links stand in a row or a column.
  return Object.entries(NETWORKS).map(([name, frontPage]) => (
    <Touchable
      key={name}
      accessibilityRole="link"
      accessibilityLabel={capitalize(name)}
      onPress={() => void openExternal(urls[name] || frontPage)}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 }}
    >
      <Icon iconType="FontAwesome" iconName={name} size={size} color={textColor} />
      {titled && <Text style={{ fontSize: 15 }}>{capitalize(name)}</Text>}
    </Touchable>
  ));
}
