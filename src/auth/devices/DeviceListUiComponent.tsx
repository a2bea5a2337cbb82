/*
 * Lays out the device page from what `useDevices` returned to the parent: a guest is asked to sign
 * in, a first load shows placeholders, and otherwise the devices follow, with the offer of a
 * bigger package where there is one. The component holds no devices itself; cards hand a
 * signed-out id to the list's `drop`, and a failed load is tried again through its `load`. On a
 * wide desktop a picture stands at the side.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import defaultPicture from '../../assets/images/devices_page_image.png';
import { accentOn, readableOn } from '../../base/colours';
import { Column } from '../../component/UI/Column';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { Notice } from '../../component/UI/page/Notice';
import { SignInFirst } from '../../component/UI/page/SignInFirst';
import { ListShapes } from '../../component/UI/shape/ListShapes';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { RouteNames } from '../../routes/RouteNames';
import { useNavigator } from '../form/useNavigator';
import { MessageDivider } from '../login/MessageDivider';
import { DeviceCard } from './DeviceCard';
import { useDeviceCard } from './useDeviceCard';
import type { useDevices } from './useDevices';

/** The other way to more devices. */
function UpgradeMyPlanCardComponent() {
  // `forDevices` tells the packages page what the viewer came for.
  const { backgroundColor, buttonColor } = useColorPalette();
  const { navigate } = useNavigator();
  return (
    <Touchable onPress={() => navigate(RouteNames.PACKAGES, { forDevices: true })} style={useDeviceCard()}>
      <View style={{ flex: 1, gap: 4 }}>
        <Text bold style={{ color: readableOn(backgroundColor, '#ffd700'), fontSize: 18 }}>
          Upgrade Your Plan
        </Text>
        <Text>Find better Video Quality, increase the number of Devices and Different type of Devices Support</Text>
      </View>
      <Icon iconType="AntDesign" iconName="right" size={26} color={accentOn(backgroundColor, buttonColor)} />
    </Touchable>
  );
}

interface Props {
  /**
   * The hook runs in the parent, and its whole result is handed down, so a change to what it
   * returns is felt here and in `Devices`.
   */
  list: ReturnType<typeof useDevices>;
  /** A bigger package is to be had. */
  upgradePlanCardState: boolean;
}

/** From here on the picture stands beside the list. */
const ROOM_FOR_BOTH = 900;

export function DeviceListUiComponent({ list, upgradePlanCardState }: Props) {
  const styles = useStyles();
  const { devices, loading } = list;
  // `||` rather than `??`: an alias set to an empty text also falls back, and the header is never
  // blank.
  const title = useAlias()('userDevicesTitle') || 'User Devices';
  const { width } = useWindowDimensions();
  // `useIsDesktop()` has to stay first. It is a hook, and behind another condition it would be
  // skipped in some renders, which React does not allow.
  const hasSide = useIsDesktop() && width >= ROOM_FOR_BOTH && !list.isGuest;
  // Held back during any load, so the offer doesn't appear above devices that are still to come. A
  // reload with devices on show keeps them and hides just the offer.
  const offersUpgrade = upgradePlanCardState && !loading;
  return (
    <View style={hasSide ? styles.beside : styles.alone}>
      {hasSide && (
        <View style={styles.side}>
          <DevicesPicture />
        </View>
      )}
      <View style={hasSide ? styles.main : styles.alone}>
        <Column>
          <ScreenHeader title={title} />
          {list.isGuest ? (
            <SignInFirst />
          ) : loading && !devices.length ? (
            <ListShapes height={80} />
          ) : (
            <ScrollView contentContainerStyle={styles.list}>
              {list.reason && <Text style={styles.reason}>{list.reason}</Text>}
              <Devices {...list} />
              {offersUpgrade && (
                <>
                  {devices.length > 0 && <MessageDivider message="OR" fontStyle={styles.or} />}
                  {!devices.length && !hasSide && <DevicesPicture />}
                  <UpgradeMyPlanCardComponent />
                </>
              )}
            </ScrollView>
          )}
        </Column>
      </View>
    </View>
  );
}

function Devices({ devices, userId, ownDeviceId, isPending, hasFailed, load, drop }: Props['list']) {
  // An empty list has two meanings: a failed load gets a way to try again, a true lack of devices
  // an explanation. If devices are there, a failure is not mentioned here, and they stay on show.
  if (!devices.length) {
    return (
      <View>
        {hasFailed ? (
          <Notice text="The devices could not be loaded." retry={load} />
        ) : (
          <Notice text="No devices here" detail="Wherever you sign in, the device is listed here, and can be signed out." />
        )}
      </View>
    );
  }
  // The id as key keeps each card's busy state with its own device when another one is dropped
  // from the list.
  return devices.map((device) => (
    <DeviceCard
      key={device._id}
      device={device}
      userId={userId}
      isOwn={device._id === ownDeviceId}
      isPending={isPending}
      onSignedOut={drop}
    />
  ));
}

function DevicesPicture() {
  const styles = useStyles();
  const { userDevicesScreenBg } = useThemeConfig();
  // The theme's picture goes first; an empty setting counts as none and gives way to the bundled
  // one.
  return <Picture uri={userDevicesScreenBg || defaultPicture} style={styles.picture} />;
}

/**
 * At a width of 900 the side takes 350 and its margin 24, which leaves the list 526 at most, less
 * the padding; 600 is reached on wider windows. In the side the picture is held to 80% of 350, so
 * 280, and centred.
 */
const useStyles = formStyles((isDesktop) => ({
  alone: { flex: 1 },
  // Both stand together in the middle; the picture begins where the list does.
  beside: { flex: 1, flexDirection: 'row', justifyContent: 'center', paddingHorizontal: measures(isDesktop).right },
  side: { width: 350, marginTop: 68, marginRight: 24 },
  main: { flex: 1, maxWidth: 600 },
  list: {
    flexGrow: 1,
    gap: 14,
    paddingTop: 4,
    paddingBottom: 24,
    paddingLeft: measures(isDesktop).edge,
    paddingRight: measures(isDesktop).right,
  },
  picture: { width: 350, maxWidth: '80%', aspectRatio: 1, borderRadius: 25, alignSelf: 'center' },
  or: { width: 50 },
  reason: { fontSize: 16, lineHeight: 22 },
}));
