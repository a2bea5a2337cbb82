/*
 * Draws the cast entry among an item's buttons, with glyph and highlight following the connection
 * in the shared session. The button's props also go to `useDevices`, which supplies the press.
 */
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { useCastSession } from './castSession';
import { useDevices } from './useDevices';

const GLYPH = { iconType: 'FontAwesome5', iconName: 'chromecast', size: 24 } as const;
const CONNECTED = { iconType: 'MaterialIcons', iconName: 'cast-connected', size: 28 } as const;

/** Leads to the televisions nearby. */
export function ChromecastButton(props: ButtonConfig) {
  // `||` makes an empty alias fall back to the default name too.
  const title = useThemeConfig().alias.chromeCast || 'Chrome Cast';
  const isConnected = useCastSession(({ connection }) => connection === 'connected');
  const open = useDevices(props);
  return <BaseButton {...props} title={title} glyph={isConnected ? CONNECTED : GLYPH} isOn={isConnected} onPress={open} />;
}
