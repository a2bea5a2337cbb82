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
import { type ReactNode, Suspense, use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hiddenScreen } from '../platform/hiddenScreen';
import { ScreenBoundary } from './ScreenBoundary';

/** How long a screen that lost the focus goes on drawing, so that it can stop its film and settle. */
const SETTLING = 300;

const never = new Promise<never>(() => undefined);

function Still({ frozen, children }: { frozen: boolean; children: ReactNode }) {
  if (frozen) use(never);
  return children;
}

/**
 * Draws nothing anew while it is not `active`: what changes meanwhile is drawn once, when it is active
 * again. State and effects stay, so a hidden screen still hears of focus and news. A screen that has never
 * been active isn't mounted at all.
 */
function Frozen({ active, children }: { active: boolean; children: ReactNode }) {
  const [resting, setResting] = useState(!active);
  useEffect(() => {
    const timer = setTimeout(() => setResting(!active), active ? 0 : SETTLING);
    return () => clearTimeout(timer);
  }, [active]);

  return (
    <Suspense fallback={null}>
      <Still frozen={resting && !active}>{children}</Still>
    </Suspense>
  );
}

/** The box of one screen. Whoever works with a keyboard finds it where they left it. */
function Layer({ shown, style, children }: { shown: boolean; style: StyleProp<ViewStyle>; children: ReactNode }) {
  const box = useRef<View>(null);
  const giveBack = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    if (shown) giveBack.current?.();
    else giveBack.current = hiddenScreen.holdFocus(box.current);
  }, [shown]);
  return (
    <View ref={box} {...(!shown && hiddenScreen.props)} style={[StyleSheet.absoluteFill, !shown && hiddenScreen.style, style]}>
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

/** All screens of the stack stay mounted; only the focused one shows, and only it costs anything. */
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
                <Frozen active={shown}>
                  <View style={[styles.fill, optionsOf(index)?.contentStyle]}>
                    <ScreenBoundary>{descriptors[key]!.render()}</ScreenBoundary>
                  </View>
                </Frozen>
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
