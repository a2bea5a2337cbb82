import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import defaultPicture from '../../assets/images/devices_page_image.png';
import { readableOn } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Icon } from '../../component/UI/icon/Icon';
import { SignInFirst } from '../../component/UI/page/SignInFirst';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useAlias, useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { RouteNames } from '../../routes/RouteNames';
import { useNavigator } from '../form/useNavigator';
import { MessageDivider } from '../login/MessageDivider';
import { DeviceCard } from './DeviceCard';
import { deviceCard } from './deviceCardStyle';
import type { useDevices } from './useDevices';

/** The other way to more devices. */
function UpgradeMyPlanCardComponent() {
  const { backgroundColor, buttonColor } = useColorPalette();
  const { navigate } = useNavigator();
  return (
    <Touchable onPress={() => navigate(RouteNames.PACKAGES)} style={[deviceCard(useIsDesktop()), { backgroundColor, marginBottom: 20 }]}>
      <View style={{ flex: 1, gap: 4 }}>
        <Text style={{ color: readableOn(backgroundColor, '#ffd700'), fontWeight: '800', fontSize: 18 }}>Upgrade Your Plan</Text>
        <Text>Find better Video Quality, increase the number of Devices and Different type of Devices Support</Text>
      </View>
      <Icon iconType="AntDesign" iconName="right" size={26} color={buttonColor} />
    </Touchable>
  );
}

interface Props {
  list: ReturnType<typeof useDevices>;
  /** A bigger package is to be had. */
  upgradePlanCardState: boolean;
}

export function DeviceListUiComponent({ list, upgradePlanCardState }: Props) {
  const styles = useStyles();
  const { devices, loading } = list;
  const title = useAlias()('userDevicesTitle') || 'User Devices';
  const isDesktop = useIsDesktop();
  const offersUpgrade = upgradePlanCardState && !loading;
  return (
    <SafeAreaView style={isDesktop ? styles.beside : styles.below}>
      {isDesktop && (
        <View style={styles.half}>
          <DevicesPicture />
        </View>
      )}
      <View style={styles.main}>
        <ScreenHeader title={title} />
        {list.isGuest ? (
          <SignInFirst />
        ) : loading && !devices.length ? (
          <Spinner visible />
        ) : (
          <ScrollView contentContainerStyle={styles.list}>
            {list.reason && <Text style={styles.reason}>{list.reason}</Text>}
            <Devices {...list} />
            {offersUpgrade && (
              <>
                {devices.length > 0 && <MessageDivider message="OR" fontStyle={styles.or} style={styles.divider} />}
                {!devices.length && !isDesktop && <DevicesPicture />}
                <UpgradeMyPlanCardComponent />
              </>
            )}
          </ScrollView>
        )}
      </View>
    </SafeAreaView>
  );
}

function Devices({ devices, userId, ownDeviceId, isPending, load, drop }: Props['list']) {
  const styles = useStyles();
  if (!devices.length) {
    return (
      <View style={styles.nothing}>
        <Text>The devices could not be loaded.</Text>
        <Button type="text" title="Try again" onPress={load} textStyle={styles.again} />
      </View>
    );
  }
  return devices
    .filter(({ status }) => status === 1)
    .map((device) => (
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
  return <Picture uri={userDevicesScreenBg || defaultPicture} style={styles.picture} />;
}

const useStyles = formStyles((isDesktop) => ({
  beside: { flex: 1, flexDirection: 'row' },
  below: { flex: 1 },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  main: { flex: 1 },
  list: { paddingHorizontal: 12, paddingBottom: 20 },
  picture: { width: 350, maxWidth: '80%', aspectRatio: 1, borderRadius: 25, alignSelf: 'center' },
  divider: { marginVertical: 12, ...(isDesktop ? { maxWidth: 500 } : { width: 350, maxWidth: '100%', alignSelf: 'center' }) },
  or: { width: 50 },
  reason: { fontSize: 16, lineHeight: 22, marginBottom: 16 },
  nothing: { alignItems: 'center', gap: 8, paddingVertical: 40 },
  again: { textDecorationLine: 'underline', padding: 8 },
}));
