import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationAction,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hiddenScreen } from '../platform/hiddenScreen';
import { ScreenBoundary } from './ScreenBoundary';

/** A screen that has never been shown isn't mounted yet: a link opens what lies below its page, too. */
function Waiting({ shown, children }: { shown: boolean; children: ReactNode }) {
  const [hasShown, setHasShown] = useState(shown);
  if (shown && !hasShown) setHasShown(true);
  return hasShown && children;
}

/** Until the tabs are back, which the screen above had hidden. */
const SETTLING = 300;

/** The box of one screen, and the page's main part. Whoever works with a keyboard finds it where they left it. */
function Layer({ shown, style, children }: { shown: boolean; style: StyleProp<ViewStyle>; children: ReactNode }) {
  const box = useRef<View>(null);
  const giveBack = useRef<() => void>(undefined);
  const height = useRef<number>(undefined);
  // A higher one would scroll back from its end.
  const [held, hold] = useState<number>();
  useLayoutEffect(() => {
    if (!shown) {
      giveBack.current = hiddenScreen.holdFocus(box.current);
      hold(height.current);
      return undefined;
    }
    giveBack.current?.();
    const timer = setTimeout(hold, SETTLING);
    return () => clearTimeout(timer);
  }, [shown]);
  return (
    <View
      ref={box}
      role="main"
      {...(!shown && hiddenScreen.props)}
      onLayout={({ nativeEvent }) => (height.current = nativeEvent.layout.height)}
      style={[StyleSheet.absoluteFill, !shown && hiddenScreen.style, style, held !== undefined && { height: held }]}
    >
      {children}
    </View>
  );
}

interface ScreenOptions {
  /** Shown by the browser tab. */
  title?: string;
  /** The screen below stays in sight behind a transparent one. */
  presentation?: 'card' | 'transparentModal' | 'containedTransparentModal';
  contentStyle?: StyleProp<ViewStyle>;
}

type StackState = StackNavigationState<ParamListBase>;

/** Going to a route that is in the stack returns to it, with its state, in place of a second copy. */
function ReturningStackRouter(options: StackRouterOptions) {
  const router = StackRouter(options);
  return {
    ...router,
    getStateForAction(state: StackState, action: NavigationAction, config: Parameters<typeof router.getStateForAction>[2]) {
      const returning = action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
      return router.getStateForAction(state, returning as never, config);
    },
  };
}

type Props = DefaultNavigatorOptions<ParamListBase, string | undefined, StackState, ScreenOptions, Record<string, never>, unknown> & {
  /** Drawn before and after the screens. */
  sideRail?: (state: StackState) => ReactNode;
  foot?: (state: StackState) => ReactNode;
  /** Laid over the box of every screen. */
  screenStyles?: StyleProp<ViewStyle>;
};

const isTransparent = (options: ScreenOptions | undefined) => Boolean(options?.presentation?.match(/transparentModal/i));

/**
 * All screens of the stack stay mounted, and only the focused one shows. The others rest by themselves: what they read
 * (`usePicked`, `core/data`) tells them of changes when they are seen again.
 */
function StackNavigator({ sideRail, foot, screenStyles, ...rest }: Props) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder<
    StackState,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    ScreenOptions,
    Record<string, never>
  >(ReturningStackRouter as never, rest as never);
  const optionsOf = (index: number) => descriptors[state.routes[index]?.key ?? '']?.options;

  return (
    <NavigationContent>
      {sideRail?.(state)}
      <View style={styles.fill}>
        <View style={styles.fill}>
          {state.routes.map(({ key }, index) => {
            const shown = index === state.index || isTransparent(optionsOf(index + 1));
            return (
              <Layer key={key} shown={shown} style={screenStyles}>
                <Waiting shown={shown}>
                  <View style={[styles.fill, optionsOf(index)?.contentStyle]}>
                    <ScreenBoundary shown={shown}>{descriptors[key]!.render()}</ScreenBoundary>
                  </View>
                </Waiting>
              </Layer>
            );
          })}
        </View>
        {foot?.(state)}
      </View>
    </NavigationContent>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

export const createStackNavigator = createNavigatorFactory(StackNavigator as never) as unknown as () => {
  Navigator: typeof StackNavigator;
  Screen: (props: { name: string; component: unknown }) => ReactNode;
};
