/*
 * Draws a desktop footer as one wrapping band: social networks, shop badges with a description,
 * the customer's pages and useful links. Shop addresses and the app's name come from the
 * configuration, and the words from the theme's aliases. Nothing is drawn until there is a
 * configuration.
 */
import { StyleSheet, View } from 'react-native';
import { measures } from '../../core/form';
import { useAlias, useColorPalette, useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { StaticPageLinks, UsefulLinks } from './FooterLinks';
import { SocialIcons } from './SocialIcons';
import { StoreBadge } from './StoreBadge';

const BROWSERS = 'Google Chrome 80+, Microsoft Edge 81+, Mozilla Firefox 75+, Safari 5.1.5+';

/**
 * Taken once when the module loads, so a page left open over New Year keeps the old year until it
 * is loaded again.
 */
const YEAR = new Date().getFullYear();

/**
 * An address of blanks counts as none: ' ' is trimmed to '' and gives false, so it brings neither
 * a badge nor the heading.
 */
const isGiven = (address?: string) => Boolean(address?.trim());

/** A band with everything side by side. */
export function Footer0() {
  const configuration = useConfiguration();
  const { textColor } = useColorPalette();
  const alias = useAlias();
  // Stands below the hooks, which React needs in the same order at every render.
  if (!configuration) return null;
  const { appPlayStoreUrl, appStoreUrl, appName = '' } = configuration;
  // Goes into the default sentence only; a footerDesc of the customer's replaces this line too.
  const owner = `© ${YEAR} ${appName}. All rights reserved.`;
  return (
    <View role="contentinfo" style={[styles.band, { backgroundColor: `${textColor}20` }]}>
      <View style={styles.social}>
        <SocialIcons size={24} />
      </View>
      <View style={styles.app}>
        {(isGiven(appPlayStoreUrl) || isGiven(appStoreUrl)) && <Text bold>Available On</Text>}
        <View style={styles.badges}>
          {isGiven(appPlayStoreUrl) && <StoreBadge store="play" address={appPlayStoreUrl} style={styles.badge} />}
          {isGiven(appStoreUrl) && <StoreBadge store="app" address={appStoreUrl} style={styles.badge} />}
        </View>
        <Text quiet style={styles.description}>
          {alias('footerDesc') || `This site is best viewed in ${BROWSERS}. ${owner}`}
        </Text>
      </View>
      <View style={styles.pages}>
        <StaticPageLinks />
      </View>
      <UsefulLinks />
    </View>
  );
}

const { edge, right } = measures(true);
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    // All on one top line; what has no room beside the others stands below them.
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    columnGap: 32,
    rowGap: 24,
    width: '100%',
    marginTop: 24,
    paddingVertical: 32,
    paddingLeft: edge,
    paddingRight: right,
  },
  social: { flexGrow: 1, flexBasis: 120, flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  app: { flexGrow: 3, flexShrink: 1, flexBasis: 200, gap: 12 },
  badges: { flexDirection: 'row', gap: 12 },
  badge: { width: 100, height: 30, borderRadius: 15 },
  description: { maxWidth: 480, fontSize: 13, lineHeight: 20 },
  pages: { flexGrow: 1, alignItems: 'flex-start' },
});
