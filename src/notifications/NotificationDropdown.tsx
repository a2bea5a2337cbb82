/*
 * Shows a bell, or what the caller draws instead, that opens a panel of notifications. Whether the
 * panel is open is kept in the shared data context and not here, so a followed link can close it
 * too. The panel asks to be opened or closed through two functions that write this flag, and the
 * component reads it back.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { HoverPanel } from '../component/UI/HoverPanel';
import { Icon } from '../component/UI/icon/Icon';
import { loadedPart } from '../component/UI/loadedScreen';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useIconColour, useIconText, useScreenEnabled, useThemeConfig, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import type { IconFamily } from '../platform/iconFonts';

const Notifications = loadedPart(() => import('./Notifications'));

/** The bell's icon family, by the theme's web header. */
const BELLS: Record<number, { family: IconFamily; size?: number }> = { 0: { family: 'AntDesign' }, 5: { family: 'Ionicons', size: 28 } };

/**
 * Closes the other popover first, so that the two do not lie open together. The setters are
 * fetched at the call, outside any render.
 */
function openPopUp() {
  const { setShowPopover, setNotification } = DataContext.get();
  setShowPopover(false);
  setNotification(true);
}
const close = () => DataContext.get().setNotification(false);

export interface NotificationDropdownProps {
  /** Draws what opens the panel, in place of the bell. */
  customNotification?: (openPopUp: () => void) => ReactNode;
  /** Where the panel lies. */
  customPortalStyles?: StyleProp<ViewStyle>;
}

/** A desktop's bell, with the notifications under it. */
export function NotificationDropdown({ customNotification, customPortalStyles }: NotificationDropdownProps) {
  const [signedIn] = useUserAuthenticated();
  const switchedOn = useScreenEnabled('notifications');
  const open = useDataContext(({ notification }) => notification);
  const iconColor = useIconColour();
  const { webHeader } = useThemeConfig();
  const label = useIconText('notifications');
  // Stands after all the hooks, because React needs the same ones in each render.
  if (!signedIn || !switchedOn) return null;

  // A theme without a web header looks up -1, which has no entry, and gets the FontAwesome bell.
  // Header 0 is kept by the ?? and finds AntDesign.
  const { family, size } = BELLS[webHeader ?? -1] ?? { family: 'FontAwesome' };
  const bell = <Icon iconType={family} name="notifications" size={size} color={iconColor} accessibilityLabel={label} onPress={openPopUp} />;
  return (
    <HoverPanel
      label={label}
      open={open}
      onOpen={openPopUp}
      onClose={close}
      trigger={customNotification ? customNotification(openPopUp) : bell}
      place={customPortalStyles}
    >
      <Notifications />
    </HoverPanel>
  );
}
