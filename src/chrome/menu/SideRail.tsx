/*
 * Draws a narrow column of icons that widens over the page to show their names. Pointer and focus
 * events drive one open state, and a finger is handled apart, because it can't hover: pointer down
 * notes what the coming press means, and the press then either opens the rail or carries out the
 * entry. The entries come from getRailOptions, and pressSidebarOption does the work behind them,
 * closing the rail on the way.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type PointerEvent, type ViewProps, type ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { RouteLink } from '../../component/UI/RouteLink';
import { useDataContext } from '../../core/context/DataContext';
import { RAIL_WIDTH } from '../../core/form';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { Branding } from '../header/Branding';
import { pressSidebarOption } from './pressSidebarOption';
import { getRailOptions, type SidebarOption } from './sidebarOptions';
import { useSidebarSources } from './useSidebarSources';

/**
 * Also the width of an entry while the rail is closed. The rail cuts off what sticks out, so the
 * names don't wrap anew while the width changes.
 */
const OPEN_WIDTH = 232;

/** Pages whose top bar leaves room for a logo that is wider than the rail. */
const WITH_TOP_BAR: readonly string[] = [RouteNames.HOME, RouteNames.CHANNEL];

/** A film that fills the window has nothing beside it. */
const IMMERSIVE: readonly string[] = [RouteNames.PLAYER, RouteNames.NEWS_LETTER_FULLSCREEN, RouteNames.LIVESTREAM_FULLSCREEN];

/**
 * A pen counts as a pointer that can hover, like the mouse.
 */
const isFinger = ({ nativeEvent }: PointerEvent) => nativeEvent.pointerType === 'touch';

/**
 * A desktop's way through the app: icons at the edge, their names while the pointer or the focus is there. A finger can't point:
 * its first press shows the names, and the next one chooses.
 */
export function SideRail({ current }: { current: string }) {
  const navigation = useAppNavigation();
  // The context hook stands left of the && and so runs on every render, on full-window pages too.
  // Swapping the two sides would make it conditional.
  const shown = useDataContext(({ showSidebar }) => showSidebar) && !IMMERSIVE.includes(current);
  const [open, setOpen] = useState(false);
  // Remembers the last pointer down on the rail. It keeps a blur from closing a rail that a finger
  // has opened, and brings up the surface beside it.
  const [byFinger, setByFinger] = useState(false);
  // A ref and not a state, because the press has to read what pointer down has just written,
  // without waiting for a render.
  const showsNames = useRef(false);
  const list = useRef<ScrollView>(null);
  const { backgroundColor, textColor, primaryColor } = useColorPalette();
  const iconColor = useIconColour();
  const options = getRailOptions(useSidebarSources());
  // Stands below the hooks, so hiding the rail doesn't change their number.
  if (!shown) return null;
  const hasRoom = open || WITH_TOP_BAR.includes(current);

  const close = () => {
    setOpen(false);
    // A search in the page brings a name into the narrow rail, and its icon out of it.
    list.current?.scrollTo({ x: 0, animated: false });
  };
  // Shared by the rail and the logo box, which are siblings. With the handlers on the rail alone,
  // moving the pointer up to the logo would close it.
  const hover: ViewProps = {
    onPointerEnter: (event) => isFinger(event) || setOpen(true),
    onPointerLeave: (event) => isFinger(event) || close(),
    onFocus: () => setOpen(true),
    onBlur: () => byFinger || close(),
  };
  // Has to run at pointer down: the focus that follows a touch may open the rail before the press
  // arrives, and the press could no longer tell that the names were hidden. Finger on a closed
  // rail: true, so the press opens it. Finger on the open rail: false, so the press chooses. A
  // mouse gives false either way.
  const touch = (event: PointerEvent) => {
    setByFinger(isFinger(event));
    showsNames.current = isFinger(event) && !open;
  };
  const press = (option: SidebarOption) => {
    if (!showsNames.current) return void pressSidebarOption(option, navigation, close);
    showsNames.current = false;
    setOpen(true);
  };

  // The outer box keeps the narrow width while the rail grows over the page, so nothing beside it
  // moves. After a finger has opened the rail, an unseen surface over the window takes the next
  // press elsewhere and closes it, since no pointer will leave.
  return (
    <View style={styles.place}>
      {open && byFinger && <Pressable tabIndex={-1} accessible={false} onPress={close} style={styles.beside} />}
      <View
        {...hover}
        onPointerDown={touch}
        role="navigation"
        aria-label="Main"
        style={[
          styles.rail,
          { backgroundColor, borderRightColor: `${textColor}1a`, width: open ? OPEN_WIDTH : RAIL_WIDTH },
          open && styles.raised,
        ]}
      >
        <ScrollView ref={list} showsVerticalScrollIndicator={false} style={styles.list}>
          {options.map((option) => {
            // The way out shares its target with the sign-in page, so the name alone could mark it
            // as current. For the same reason the link gets no target when it ends the session,
            // and the press does the work.
            const isCurrent = option.target.name === current && !option.endsSession;
            return (
              <RouteLink
                key={option.icon}
                target={option.endsSession ? undefined : option.target}
                current={isCurrent}
                onPress={() => press(option)}
                style={({ hovered, focused }) => [styles.entry, (hovered || focused) && { backgroundColor: `${iconColor}20` }]}
              >
                <View style={[styles.mark, isCurrent && { backgroundColor: primaryColor }]} />
                <View style={styles.icon}>
                  <Icon name={option.icon} size={22} color={isCurrent ? textColor : iconColor} />
                </View>
                <Text bold={isCurrent} numberOfLines={2} style={[styles.name, { opacity: open ? 1 : 0 }]}>
                  {option.title}
                </Text>
              </RouteLink>
            );
          })}
        </ScrollView>
      </View>
      <View {...hover} style={styles.logo}>
        <Branding logo small={!hasRoom} short={!open} />
      </View>
    </View>
  );
}

/**
 * The two-digit endings added to colours above are an alpha, so the palette has to supply them as
 * #rrggbb: 1a is about 10 percent, 20 about 12.5.
 */
const styles = StyleSheet.create({
  place: { width: RAIL_WIDTH, zIndex: 90 },
  // The browser knows one more position than a phone.
  beside: { position: 'fixed' as 'absolute', inset: 0 },
  rail: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    borderRightWidth: 1,
    // Only a browser draws this rail.
    ...({ transitionProperty: 'width', transitionDuration: '160ms' } as ViewStyle),
  },
  raised: { boxShadow: '8px 0 32px rgba(0, 0, 0, 0.45)' },
  logo: { position: 'absolute', top: 0, left: 8, height: 64, justifyContent: 'center' },
  list: { marginTop: 72 },
  entry: { flexDirection: 'row', alignItems: 'center', width: OPEN_WIDTH, height: 48 },
  mark: { position: 'absolute', left: 0, width: 3, height: 24, borderTopRightRadius: 3, borderBottomRightRadius: 3 },
  icon: { width: RAIL_WIDTH, alignItems: 'center' },
  name: {
    flex: 1,
    fontSize: 15,
    lineHeight: 20,
    paddingRight: 12,
    ...({ transitionProperty: 'opacity', transitionDuration: '160ms' } as object),
  },
});
