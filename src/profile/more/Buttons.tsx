/*
 * Draws the menu as one list of rows with the app's version below it. The session, theme,
 * configuration and available offers go into moreEntries, which decides what the rows are; here
 * they are sorted into groups and each press is sent on its way. Signing out is left to the parent
 * through openLogoutDialog, since it has to be confirmed first.
 */
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useOffers } from '../../choices/useOffers';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { COLUMN } from '../../core/form';
import { useColorPalette, useConfiguration, useIconColour, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { appVersion } from '../../platform/appVersion';
import { open, useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { resetLastTempUrls } from '../../services/store/resetLastTempUrls';
import { moreEntries, type MoreEntry } from './moreEntries';

interface Props {
  openLogoutDialog: () => void;
  /** Signed in by the page that the app lies in. */
  inIframe: boolean;
}

export function Buttons({ openLogoutDialog, inIframe }: Props) {
  // These names are passed on to moreEntries by spreading, so renaming one here changes what it
  // receives.
  const session = useDataContext(({ isUserAuthorized, restrictionEnabled, user }) => ({
    isUserAuthorized,
    restrictionEnabled,
    userId: user?._id,
  }));
  const offered = { cityAvailable: useOffers('cities'), languageAvailable: useOffers('languages') };
  const theme = useThemeConfig();
  const configuration = useConfiguration() ?? {};
  const { textColor } = useColorPalette();
  const navigation = useAppNavigation();

  // An entry opens either one of three words, which need special handling, or a target for the
  // navigation. The words must be tested first, as the last branch hands everything else to open.
  const press = ({ opens }: MoreEntry) => {
    if (opens === 'logout') openLogoutDialog();
    else if (opens === 'cities') DataContext.get().setOpenCity(true);
    // Whoever asks for the sign-in here wants no page of an earlier visit after it.
    else if (opens === 'login') void resetLastTempUrls().then(() => navigation.navigate(RouteNames.LOGIN));
    else open(navigation, opens);
  };

  const entries = moreEntries({ theme, configuration, ...session, ...offered, inIframe, isPhone: !PlatformUtility.isWeb() });
  // Empty groups are dropped before the index is used for the dividing line. Without any
  // customer's pages the door becomes group 1 and still gets its line, while the first group shown
  // never has one above it.
  const groups = GROUPS.map((isOfGroup) => entries.filter(isOfGroup)).filter(({ length }) => length > 0);
  // The icon serves as the key of a row, so no two entries may share one. The 26 added to the text
  // colour is a hexadecimal alpha, 38 of 255 or about 15 per cent, which works only after a
  // six-digit hex colour.
  return (
    <View style={styles.list}>
      <View accessibilityRole="list" accessibilityLabel="More Section">
        {groups.flatMap((group, index) =>
          group.map((entry, place) => (
            <View key={entry.icon} role="listitem" style={index > 0 && place === 0 && [styles.next, { borderColor: `${textColor}26` }]}>
              <Row {...entry} onPress={() => press(entry)} />
            </View>
          )),
        )}
      </View>
      <Version />
    </View>
  );
}

/**
 * The check for an object comes first because opens may also be a plain word, which has no route
 * name.
 */
const isPage = ({ opens }: MoreEntry) => typeof opens === 'object' && opens.name === RouteNames.PAGES;
/**
 * The first group is defined as whatever neither of these two tests takes, so each entry lands in
 * exactly one group and a new kind of entry can't get lost.
 */
const isDoor = ({ opens }: MoreEntry) => opens === 'login' || opens === 'logout';
/** The viewer's own things, the customer's pages, and the way in or out. */
const GROUPS = [(entry: MoreEntry) => !isPage(entry) && !isDoor(entry), isPage, isDoor];

/**
 * The title may wrap to a second line, and the label carries it whole for screen readers even
 * where it is cut off.
 */
function Row({ icon, title, onPress }: MoreEntry & { onPress: () => void }) {
  const iconColor = useIconColour();
  return (
    <Touchable row accessibilityLabel={title} onPress={onPress} style={styles.row}>
      <Icon name={icon} size={22} color={iconColor} style={styles.icon} />
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * The web shows no version. The colour hook is called before that return, to keep the hooks in a
 * fixed order.
 */
function Version() {
  const iconColor = useIconColour();
  if (PlatformUtility.isWeb()) return null;
  // Build 57 would read 2.0.57. On iOS the visible text is appVersion.version instead.
  const build = `2.0.${appVersion.build}`;
  return (
    <View accessible accessibilityLabel="App Version" accessibilityValue={{ text: build }} style={styles.version}>
      <Text style={{ color: iconColor, fontSize: 16, textAlign: 'center' }}>{PlatformUtility.isIOS() ? appVersion.version : build}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: COLUMN, alignSelf: 'center', paddingHorizontal: 4, paddingVertical: 16 },
  next: { marginTop: 8, paddingTop: 8, borderTopWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52, paddingHorizontal: 6, borderRadius: 10 },
  // Some families draw half as wide again as high.
  icon: { width: 34 },
  title: { flex: 1, fontSize: 17 },
  version: { marginVertical: 16 },
});
