/*
 * Draws a store's picture, with its name beside it on request, and opens the given address on a
 * press. The name is read out as the label even when it is not drawn.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { AppConstants } from '../../base/AppConstants';
import { openExternal } from '../../base/openExternal';
import { Touchable } from '../../component/UI/Touchable';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';

const STORES = {
  play: { name: 'Play Store', picture: AppConstants.playStoreThumbnail },
  app: { name: 'App Store', picture: AppConstants.appStoreThumbnail },
};

interface Props {
  store: keyof typeof STORES;
  /**
   * Without an address, or with an empty one, the badge is still drawn but a press does nothing.
   */
  address: string | undefined;
  style: StyleProp<ViewStyle>;
  labelled?: boolean;
}

/** Leads to the phone app in its store. */
export function StoreBadge({ store, address, style, labelled }: Props) {
  const { name, picture } = STORES[store];
  return (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={name}
      onPress={() => address && void openExternal(address)}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}
    >
      <Picture uri={picture} fit="contain" style={style} />
      {labelled && <Text>{name}</Text>}
    </Touchable>
  );
}
