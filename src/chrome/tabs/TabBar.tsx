import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Touchable } from '../../component/UI/Touchable';
import { useTabBarStyles } from '../../core/hooks/ThemeHooks';
import { getUrlTitle } from '../../core/utilities/getUrlTitle';
import { useAppNavigation, type Target } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { openSection } from '../header/openSection';
import { activeTabKey, keyOfTab } from './activeTab';
import type { Tab } from './configureScreens';
import { TabIcon } from './TabIcon';
import { BETWEEN, labelSize, TabLabel } from './TabLabel';

export interface TabBarProps {
  routes: readonly { name: string; params?: object }[];
  tabs: readonly Tab[];
  /** Until then the bar keeps its place, and nothing is on it that could move. */
  settled: boolean;
}

/** More tabs than have room for a thumb beside each other are scrolled to in a browser, and have room for their names then. */
const LEAST = PlatformUtility.isWeb() ? 44 : 0;
const ROOMY = 60;

function targetOf({ name, options }: Tab): Target {
  const title = getUrlTitle(options.displayName);
  if (name === RouteNames.CHANNEL) return { name, params: { channelId: options.channelId, title } };
  return { name, params: options.isSingleIframe || options.isMultiIframe ? { title } : undefined } as Target;
}

/** The bottom bar. A press goes to the tab's route in the one stack; it never empties the stack. */
export function TabBar({ routes, tabs, settled }: TabBarProps) {
  const navigation = useAppNavigation();
  const barStyle = useTabBarStyles();
  const { width } = useWindowDimensions();
  const fit = width / tabs.length >= LEAST;
  const cell = fit ? width / tabs.length : ROOMY;
  const size = labelSize(
    tabs.map(({ options }) => options.displayName),
    cell,
  );
  const found = activeTabKey(routes, tabs);
  const [active, setActive] = useState(found);
  // A stack without any tab's route leaves the mark where it was.
  if (found !== undefined && found !== active) setActive(found);

  const chosen = useRef<View>(null);
  useEffect(() => {
    if (fit || !chosen.current) return;
    const tab = chosen.current as unknown as HTMLElement;
    const bar = tab.parentElement!;
    bar.scrollTo({ left: tab.offsetLeft - (bar.clientWidth - tab.offsetWidth) / 2 });
  }, [active, tabs, settled, fit]);

  return (
    <View role="tablist" aria-label="Sections" style={[styles.bar, barStyle, styles.beside, styles.grows]}>
      {(settled ? tabs : []).map((tab) => {
        const key = keyOfTab(tab);
        const focused = key === active;
        return (
          <Touchable
            key={key}
            ref={focused ? chosen : undefined}
            accessibilityRole="tab"
            accessibilityLabel={tab.options.displayName}
            aria-selected={focused}
            onPress={() => openSection(navigation, targetOf(tab))}
            style={[styles.cell, { flexBasis: fit ? LEAST : ROOMY }]}
          >
            <TabIcon item={{ focused }} screen={tab} />
            <TabLabel title={tab.options.displayName} focused={focused} size={size} room={cell} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    width: '100%',
    height: 49,
    marginBottom: PlatformUtility.isIOS() ? 2 : 0,
  },
  cell: {
    ...(PlatformUtility.isWeb() ? { flexGrow: 1, flexShrink: 0, minWidth: 'auto' } : { flex: 1, minWidth: 0 }),
    paddingHorizontal: BETWEEN / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // An iPhone's bar would lie on the foot of every screen.
  beside: { marginTop: 0 },
  // A browser may enlarge letters alone. The bar grows with them, and what no longer fits beside each other can be scrolled to.
  grows: (PlatformUtility.isWeb() ? { height: 'auto', overflowX: 'auto', scrollbarWidth: 'none' } : {}) as ViewStyle,
});
