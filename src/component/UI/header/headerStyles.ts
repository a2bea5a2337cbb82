import { StyleSheet } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';

/** Also worn by screens that draw a title bar of their own. */
export const headerStyles = StyleSheet.create({
  titleContainer: { flexDirection: 'row', marginLeft: 1, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, justifyContent: 'center', padding: PlatformUtility.isDesktopWeb() ? 10 : 0 },
  titleText: { textTransform: 'capitalize', padding: 4 },
  backArrow: { padding: 10, marginTop: PlatformUtility.isIOS() ? 4 : 1 },
});
