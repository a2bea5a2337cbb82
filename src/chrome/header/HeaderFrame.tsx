/*
 * Puts a bar's content in a row, with the profile icon at its end on a desktop and the channel
 * tabs below when asked for. The colour choice is made here once and given to everything inside
 * through `HeaderGround`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadedPart } from '../../component/UI/loadedScreen';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { HeaderGround } from './headerPalette';
import type { HeaderProps } from './HeaderProps';
import { Tabs } from './Tabs';

/**
 * The icon is a named export, so it is wrapped as the default one for `loadedPart`. The empty view
 * is as wide as 50 to hold its place meanwhile.
 */
const ProfileIcon = loadedPart(
  async () => ({ default: (await import('../menu/ProfileIcon')).ProfileIcon }),
  () => <View style={{ width: 50 }} />,
);

interface Props extends Omit<HeaderProps, 'navigation'> {
  /** Always black, or black when the theme looks like a poster. */
  black?: boolean | 'poster';
  /** Two colours that run into each other behind the whole bar. */
  gradient?: [top: string, bottom: string];
  children: ReactNode;
}

/** A bar with the channels under it. */
export function HeaderFrame({ black, gradient, children, showChannelTabs, changeChannel, saveHomeChannelId }: Props) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const { velunorHeader } = useThemeConfig();
  // `'poster'` leaves the choice to the theme's `velunorHeader`; `true` is black under any theme.
  const isBlack = black === 'poster' ? velunorHeader : black;
  // The tabs lie inside the ground too, so they share its value. The gradient comes first in the
  // row to stay behind the content, and does not reach the tabs.
  return (
    <HeaderGround value={isBlack ? '#000000' : undefined}>
      <View style={{ backgroundColor: isBlack ? 'black' : 'transparent' }}>
        <View style={styles.row}>
          {gradient && <LinearGradient colors={gradient} style={StyleSheet.absoluteFill} />}
          <View style={styles.bar}>{children}</View>
          {isDesktop && <ProfileIcon />}
        </View>
        {showChannelTabs && <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />}
      </View>
    </HeaderGround>
  );
}

const useStyles = formStyles((isDesktop) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right },
  bar: { flex: 1 },
}));
