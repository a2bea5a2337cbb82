import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { act, createElement, Fragment, useImperativeHandle, type ComponentType, type ReactNode } from 'react';
import type { FlatListProps, ModalProps, TextInputProps } from 'react-native';
import { createRoot, type TestInstance, type TestNode } from 'test-renderer';
import { onTestFinished, vi } from 'vitest';
import { TOASTER_REF } from '../../src/base/Toast';
import { dataStore } from '../../src/core/context/dataStore';
import { DimensionsProvider } from '../../src/core/providers/DimensionsProvider';
import { PaymentContextProvider, usePaymentContext } from '../../src/core/providers/PaymentContext';
import type { IconSign } from '../../src/platform/iconFonts';

// Each frame is drawn at once.
globalThis.requestAnimationFrame ??= (draw) => Number(setTimeout(draw, 0, 0));
globalThis.cancelAnimationFrame ??= clearTimeout;

const keyboard = vi.hoisted(() => ({ field: '' }));
/** How each thing that lies over the page is closed by the way back. */
const opened = vi.hoisted((): (() => void)[] => []);
/** Where the app itself has scrolled to. */
const scrolls = vi.hoisted((): object[] => []);
/** Who hears that the app goes out of sight. */
const awake = vi.hoisted(() => new Set<() => void>());

/** One of the toolkit's views is a name. Whoever holds it may ask for its place, and scroll it. */
const view = vi.hoisted(() => (name: string) => async () => {
  const { createElement, useImperativeHandle } = await import('react');
  return function View({ ref, ...props }: { ref?: never; 'aria-label'?: string; onScroll?(event: object): void }) {
    useImperativeHandle(ref, () => ({
      animate: () => ({ cancel() {} }),
      contains: Boolean,
      focus: () => void (keyboard.field = props['aria-label'] ?? ''),
      getNativeScrollRef: () => undefined,
      // A test that scrolls says so by `window.scrollY`.
      measureInWindow: (tell: (...place: number[]) => void) => tell(0, -(window.scrollY ?? 0), 0, 0),
      scrollTo(place: object) {
        scrolls.push(place);
        props.onScroll?.({ nativeEvent: { contentOffset: { x: 0, y: 0, ...place } } });
      },
    }));
    return createElement(name, props);
  };
});

// All of the app's own stands on them as it does on a phone.
vi.mock('react-native', async (toolkit) => ({
  ...(await toolkit<object>()),
  FlatList({ data, renderItem, ...rest }: FlatListProps<unknown> & { data: unknown[]; ref: never }) {
    const scroll = (place: object) => void scrolls.push(place);
    useImperativeHandle(rest.ref, () => ({ scrollToOffset: scroll, scrollToIndex: scroll }));
    const items = data.map((item, index) => createElement(Fragment, { key: index }, renderItem!({ item, index, separators: {} as never })));
    const {
      ListHeaderComponent: head,
      ListEmptyComponent: nothing,
      ListFooterComponent: foot,
    } = rest as unknown as Record<string, ReactNode>;
    return createElement('FlatList', null, head, items.length ? items : nothing, foot);
  },
  Button: ({ title, onPress }: { title: string; onPress: () => void }) => createElement('Pressable', { onPress }, title),
  Image: 'Image',
  Keyboard: { addListener: () => ({ remove() {} }), dismiss() {}, metrics: () => undefined },
  Modal: ({ visible = true, children }: ModalProps) => visible && children,
  PanResponder: { create: () => ({ panHandlers: {} }) },
  Pressable: await view('Pressable')(),
  RefreshControl: 'RefreshControl',
  ScrollView: await view('ScrollView')(),
  Text: 'Text',
  TextInput: function Field({ ref, ...props }: TextInputProps & { ref: never }) {
    useImperativeHandle(ref, () => ({ focus: () => void (keyboard.field = props.accessibilityLabel ?? '') }));
    return createElement('TextInput', props);
  },
  View: await view('View')(),
  useWindowDimensions: () => ({ width: window.innerWidth, height: window.innerHeight }),
}));
vi.mock('../../src/platform/target', async (real) => ({ ...(await real<object>()), windowWidth: () => window.innerWidth }));
// What opens beside the pointer lies beside what opens it.
vi.mock('../../src/platform/portal', () => ({ Portal: ({ children }: { children: ReactNode }) => children }));
vi.mock('../../src/platform/picture/tintFilter', () => ({ tintFilter: () => '' }));
interface CarouselProps {
  data: unknown[];
  renderItem(item: unknown, index: number): ReactNode;
  onIndexChange?(index: number): void;
  ref: never;
}
// All slides of a row stand beside each other.
vi.mock('../../src/component/UI/carousel/SnapCarousel', () => ({
  SnapCarousel({ data, renderItem, ref, ...row }: CarouselProps) {
    useImperativeHandle(ref, () => ({ snapToItem: row.onIndexChange }));
    return createElement('Carousel', row, ...data.map(renderItem));
  },
}));
vi.mock('../../src/platform/tile', () => import('../../src/platform/tile/index.tsx' as '../../src/platform/tile'));
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));
vi.mock('react-native-safe-area-context', () => ({
  SafeAreaProvider: 'SafeAreaProvider',
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
vi.mock('expo-linear-gradient', () => ({ LinearGradient: 'LinearGradient' }));
vi.mock('../../src/platform/pageHistory', () => ({
  pageHistory: {
    back: () => false,
    cover(onBack: () => void) {
      opened.push(onBack);
      return () => void opened.splice(opened.indexOf(onBack), 1);
    },
    framesGone() {},
    guard() {},
    leave() {},
  },
}));
vi.mock('../../src/platform/background', () => ({
  background: {
    watch(listener: () => void) {
      awake.add(listener);
      return () => awake.delete(listener);
    },
  },
}));
vi.mock('../../src/platform/drawing', () => ({ Drawing: () => null, readDrawing: async () => null }));
vi.mock('../../src/platform/pageLayer', () => ({ pageLayer: { cover: () => () => undefined } }));
vi.mock('../../src/platform/socket', () => ({ openSocket: async () => ({ on() {}, off() {}, emit() {}, close() {} }) }));
vi.mock('../../src/platform/announce', () => ({ announce: { screen() {}, message() {} } }));
vi.mock('../../src/platform/iconFonts', async (real) => ({
  ...(await real<object>()),
  iconFonts: {
    here: (_family: string, { name, iconName }: IconSign) => ({ fontFamily: `icon ${iconName || name}`, character: '' }),
    ready: async () => undefined,
  },
}));

/** Such as what stays drawn under something else. */
const isHidden = ({ props }: TestInstance) =>
  [props.style].flat(9).some((style) => Object(style).display === 'none' || Object(style).visibility === 'hidden');
const isSeen = (node: TestInstance | null): boolean => !node || (!isHidden(node) && isSeen(node.parent));

const wordsIn = (node: TestNode): string => (typeof node === 'string' ? node : isHidden(node) ? '' : node.children.map(wordsIn).join(''));

const iconOf = ({ props }: TestInstance): string | undefined =>
  [props.style].flat(9).flatMap((style) => /^icon (.*)/.exec(Object(style).fontFamily)?.[1] ?? [])[0];

/** Some words are a text within a text. */
const inText = ({ parent }: TestInstance): boolean => Boolean(parent && (parent.type === 'Text' || inText(parent)));

/** Opens a whole screen of the app without a browser, to be read, typed into and pressed by the names that a viewer knows. */
export function openScreen(screen: ComponentType, params: object = {}, width = 1280) {
  Object.assign(window, { innerWidth: width, scrollY: 0 });
  // Nothing has the keyboard unless a test says so.
  if (typeof document === 'undefined') vi.stubGlobal('document', { activeElement: null });
  keyboard.field = '';
  scrolls.length = 0;
  const [went, told]: [unknown[][], string[]] = [[], []];
  TOASTER_REF.current = { current: { show: (text) => void told.push(text), hide() {} } };
  let route = { key: 'screen', name: 'screen', params };
  let isHere = true;
  let tab: string | undefined;
  const listeners = new Set<readonly [event: string, listener: () => void]>();
  const navigation = {
    isFocused: () => isHere,
    canGoBack: () => true,
    isReady: () => true,
    getCurrentRoute: () => route,
    getState: () => ({ routes: [{ name: 'home' }] }),
    addListener(...added: [event: string, listener: () => void]) {
      listeners.add(added);
      return () => listeners.delete(added);
    },
    setOptions: ({ title }: { title?: string }) => void (tab = title),
    setParams(changed: object) {
      route = { ...route, params: { ...route.params, ...changed } };
      draw();
    },
    ...Object.fromEntries(
      ['navigate', 'push', 'replace', 'reset', 'goBack', 'dispatch'].map((way) => [
        way,
        (...given: unknown[]) => void went.push([way, ...given]),
      ]),
    ),
  };
  dataStore.navigationRef.current = navigation as never;
  let payments: ReturnType<typeof usePaymentContext>;
  const Till = () => ((payments = usePaymentContext()), null);
  let fault: unknown;
  const root = createRoot({ onUncaughtError: (error) => void (fault = error) });
  const now = (run: () => void) => {
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
    act(run);
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  };
  const draw = () =>
    root.render(
      createElement(
        NavigationContext,
        { value: navigation as never },
        createElement(
          NavigationRouteContext,
          { value: route },
          createElement(DimensionsProvider, null, createElement(PaymentContextProvider, null, createElement(screen), createElement(Till))),
        ),
      ),
    );
  now(draw);
  const page = () => {
    if (fault) throw fault;
    return root.container;
  };
  const words = () => wordsIn(page());
  /** The innermost part of this name that can do it. */
  const find = (event: string, name: string) => {
    const parts = page().queryAll(
      (part) =>
        part.props[event] !== undefined &&
        isSeen(part) &&
        [part.props.accessibilityLabel, part.props['aria-label'], part.props.placeholder, wordsIn(part)].includes(name),
    );
    if (!parts.length) throw new Error(`Nothing that has ${event} is called "${name}" in "${words()}".`);
    return parts.at(-1)!.props;
  };
  const turn = (event: 'focus' | 'blur') =>
    now(() => {
      isHere = event === 'focus';
      for (const [wanted, listener] of listeners) if (wanted === event || wanted === 'state') listener();
    });
  const leave = () => {
    isHere = false;
    now(() => root.unmount());
  };
  onTestFinished(leave);
  return {
    words,
    /** Each text for itself, from top to bottom. */
    lines: () =>
      page()
        .queryAll((part) => part.type === 'Text' && isSeen(part))
        .flatMap((text) => (inText(text) ? [] : wordsIn(text).trim() || [])),
    /** What can be pressed, by name. */
    buttons: () =>
      page()
        .queryAll((part) => Boolean(part.props.onPress) && isSeen(part) && !part.props.disabled)
        .map((part) => part.props.accessibilityLabel ?? wordsIn(part)),
    /** What its icons are called, from top to bottom. */
    icons: () =>
      page()
        .queryAll((part) => Boolean(iconOf(part)) && isSeen(part))
        .map(iconOf),
    /** In what colours it draws the icons of this name. */
    colours: (icon: string) =>
      page()
        .queryAll((part) => iconOf(part) === icon && isSeen(part))
        .map(({ props }) => Object.assign({}, ...props.style.flat(9)).color),
    /** What the toolkit's views of one kind were told, from top to bottom. */
    views: (kind: string) =>
      page()
        .queryAll((part) => part.type === kind && isSeen(part))
        .map(({ props }) => props),
    /** What the browser's tab is called. */
    tab: () => tab,
    /** What its address says by now, and another link that leads to the same screen. */
    params: () => route.params,
    follow: (link: object) => now(() => navigation.setParams(link)),
    /** What else is known of what can be pressed: whether it is chosen, for one. */
    part: (name: string, prop = 'onPress') => find(prop, name),
    /** Where it led, and what was said over it. */
    went,
    told,
    type(field: string, text: string) {
      const { onChangeText } = find('onChangeText', field);
      now(() => onChangeText(text));
    },
    /** Twice is before the first press has changed anything. */
    press(name: string, times = 1) {
      const { disabled, onPress } = find('onPress', name);
      if (!disabled) now(() => void Array.from({ length: times }, () => onPress({ nativeEvent: {}, preventDefault() {} })));
    },
    /** Whatever else happens to a part, such as a key. */
    happen(name: string, event: string, given: object) {
      const part = find(event, name);
      now(() => void part[event](given));
    },
    /** What the return key does in a form. */
    submit: () =>
      now(
        () =>
          void page()
            .queryAll(({ type }) => type === 'form')[0]!
            .props.onSubmit(new Event('submit')),
      ),
    field: (name: string) => find('onChangeText', name) as TextInputProps & { value: string },
    scrolls,
    keyboardAt: () => keyboard.field,
    /** What somebody is asked to pay for; and the end of that, paid or not. */
    bill: () => payments.params,
    endPaying: () => now(() => payments.closePaymentModal()),
    /** The browser's way back, while something lies over the page. */
    back: () => now(() => opened.at(-1)!()),
    /** Another screen lies over it, or no longer. */
    cover: () => turn('blur'),
    uncover: () => turn('focus'),
    /** The app goes out of sight, and may never come back. */
    sleep: () => awake.forEach((listener) => listener()),
    leave,
  };
}
