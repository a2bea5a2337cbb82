import { lazy, Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { HeaderProps } from './HeaderProps';
import { Tabs } from './Tabs';

const ProfileIcon = lazy(async () => ({ default: (await import('../menu/ProfileIcon')).ProfileIcon }));

interface Props extends Omit<HeaderProps, 'navigation'> {
  /** Always black, or black when the theme looks like a poster. */
  black?: boolean | 'poster';
  children: ReactNode;
}

/** A bar with the channels under it. */
export function HeaderFrame({ black, children, showChannelTabs, changeChannel, saveHomeChannelId }: Props) {
  const isDesktop = useIsDesktop();
  const { velunorHeader } = useThemeConfig();
  const isBlack = black === 'poster' ? velunorHeader : black;
  return (
    <View style={{ backgroundColor: isBlack ? 'black' : 'transparent' }}>
      <View style={isDesktop && styles.row}>
        <View style={isDesktop && styles.bar}>{children}</View>
        {isDesktop && (
          <Suspense fallback={<View style={styles.profile} />}>
            <ProfileIcon />
          </Suspense>
        )}
      </View>
      {showChannelTabs && <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  bar: { flex: 1 },
  profile: { width: 50 },
});
