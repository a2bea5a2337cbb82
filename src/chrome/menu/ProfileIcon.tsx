/*
 * Puts the notifications and the viewer's picture side by side, and gives the picture a menu on
 * hover when the theme has no switchers. Whether that menu is open is kept in the data context,
 * not in the component: setOpen writes it, and the component reads it back as showPopover. The
 * pointer, a press and the menu's own entries therefore all act on one state.
 */
import { StyleSheet, View } from 'react-native';
import { HoverPanel } from '../../component/UI/HoverPanel';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { useIconColour, useNavigate, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { NotificationDropdown, type NotificationDropdownProps } from '../../notifications/NotificationDropdown';
import { RouteNames } from '../../routes/RouteNames';
import { Sidebar } from './Sidebar';

/**
 * Opening the menu also puts the notifications away, so the two panels don't lie over each other.
 * Closing leaves them as they are.
 */
const setOpen = (open: boolean) => {
  const { setNotification, setShowPopover } = DataContext.get();
  if (open) setNotification(false);
  setShowPopover(open);
};
/**
 * Defined outside the component, so the panel gets the same two functions on every render.
 */
const open = () => setOpen(true);
const close = () => setOpen(false);

/**
 * The viewer's picture at the end of a desktop's header, with the notifications beside it. Where neither the
 * rail nor the switchers lead through the app, its menu does.
 */
export function ProfileIcon(notifications: NotificationDropdownProps) {
  const navigate = useNavigate();
  const { picture, showPopover, signedIn } = useDataContext(({ user, showPopover, isUserAuthorized }) => ({
    picture: user?.img,
    showPopover,
    signedIn: isUserAuthorized,
  }));
  const iconColor = useIconColour();
  // Where there is no menu, a press goes straight to the profile. Where there is one, a signed-in
  // viewer reaches the profile only while the menu is already open: a mouse gets there with one
  // press, a key with two. For a signed-out viewer the press opens the menu.
  const hasMenu = !useThemeConfig().switchers;

  // The mouse has opened the menu before it presses; a key and a finger have not.
  const press = () => (hasMenu && !(signedIn && DataContext.get().showPopover) ? open() : navigate(RouteNames.PROFILE));
  const avatar = (
    <Touchable accessibilityLabel={signedIn ? 'Go to Profile' : 'Menu'} onPress={press}>
      {picture ? (
        <ImageComponent source={{ uri: picture }} style={styles.picture} />
      ) : (
        <Icon iconType="Ionicons" iconName="ios-person-circle" size={50} color={iconColor} />
      )}
    </Touchable>
  );
  return (
    <View style={styles.row}>
      <NotificationDropdown {...notifications} />
      {hasMenu ? (
        <HoverPanel label="Menu" open={showPopover} onOpen={open} onClose={close} trigger={avatar} place={styles.menu}>
          <Sidebar visible withPages closePopover={close} />
        </HoverPanel>
      ) : (
        avatar
      )}
    </View>
  );
}

/**
 * The radius is half of 45, which makes the picture a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 45, height: 45, borderRadius: 22.5 },
  menu: { top: 56 },
});
