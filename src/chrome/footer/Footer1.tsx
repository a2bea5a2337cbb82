import { StyleSheet, View } from 'react-native';
import { measures } from '../../core/form';
import { useAlias, useColorPalette, useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Logo } from '../header/Logo';
import { customWebLogo } from '../header/LogoConfigUtility';
import { StaticPageLinks, UsefulLinks } from './FooterLinks';
import { SocialIcons } from './SocialIcons';
import { StoreBadge } from './StoreBadge';

/** Columns, and the customer's own words under them. */
export function Footer1() {
  const configuration = useConfiguration();
  const { textColor } = useColorPalette();
  const { logoConfig } = useThemeConfig();
  const alias = useAlias();
  // Comes after the hooks, so that their number stays the same when the configuration arrives
  // later.
  if (!configuration) return null;
  const { appPlayStoreUrl, appStoreUrl, insideWebAppLogo, logoUrl } = configuration;
  // One address is enough for both badges: with a Play Store address alone, the App Store badge is
  // drawn as well.
  const hasApp = Boolean(appPlayStoreUrl || appStoreUrl);
  // A logo from the theme goes first and gets the wide box of 110 by 35; otherwise the box is 55
  // by 50. An empty insideWebAppLogo gives way to logoUrl.
  const custom = customWebLogo(logoConfig);
  return (
    <View role="contentinfo" style={[styles.footer, { backgroundColor: `${textColor}20` }]}>
      <View style={styles.columns}>
        <View style={styles.info}>
          <Logo uri={custom ?? (insideWebAppLogo || logoUrl)} style={custom ? styles.wideLogo : styles.logo} />
          <Text>{alias('slogan')}</Text>
          {hasApp && (
            <View style={styles.row}>
              <SocialIcons size={18} />
            </View>
          )}
        </View>
        <View style={styles.column}>
          <StaticPageLinks />
        </View>
        <UsefulLinks />
        <View style={[styles.column, { gap: hasApp ? 14 : 8 }]}>
          {hasApp ? (
            <>
              <StoreBadge store="play" address={appPlayStoreUrl} style={styles.store} labelled />
              <StoreBadge store="app" address={appStoreUrl} style={styles.store} labelled />
            </>
          ) : (
            <SocialIcons size={18} titled />
          )}
        </View>
      </View>
      <View style={styles.bottom}>
        <Text bold style={styles.description}>
          {alias('footerDesc')}
        </Text>
        <Text>{alias('footerCopyright')}</Text>
      </View>
    </View>
  );
}

/**
 * Worked out once for the module, as the style sheet below is, and not at each render.
 */
const { edge, right } = measures(true);
const styles = StyleSheet.create({
  footer: { width: '100%', marginTop: 24, paddingVertical: 32, paddingLeft: edge, paddingRight: right, gap: 24 },
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 48, rowGap: 24 },
  info: { flexGrow: 2, flexShrink: 1, flexBasis: 220, gap: 12, alignItems: 'flex-start' },
  column: { flexGrow: 1, alignItems: 'flex-start' },
  wideLogo: { width: 110, height: 35 },
  logo: { width: 55, height: 50 },
  row: { flexDirection: 'row', gap: 14 },
  store: { width: 90, height: 40 },
  bottom: { alignItems: 'center', gap: 4, paddingTop: 16, borderTopWidth: 2, borderTopColor: 'rgba(255, 255, 255, 0.1)' },
  description: { textAlign: 'center', lineHeight: 20 },
});
