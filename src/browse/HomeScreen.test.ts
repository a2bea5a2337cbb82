/*
 * Draws the home screen with its surroundings mocked and checks what it reads again and whether it
 * offers the upload of films. The mocks put the screen's own callbacks into the shared `app`
 * object: the header its `changeChannel`, the body its `retry`, the scroll view its refresh
 * control. The tests call these as a viewer's touch would, draw again so that new state takes
 * effect, and then look at the names that the loading mocks have left in `app.read`.
 */
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import HomeScreen from './HomeScreen';

interface Pull {
  props: { refreshing: boolean; onRefresh(): void };
}

/**
 * Hoisted, since the mock factories below use it before the rest of the module has run. It is also
 * what `DataContext.get()` returns, so changing `internetConnected` here cuts the network for the
 * screen.
 */
const app = vi.hoisted(() => ({
  internetConnected: true,
  choose: undefined as ((id?: string) => void) | undefined,
  retry: undefined as (() => void) | undefined,
  pull: undefined as Pull | undefined,
  read: [] as string[],
  theme: {},
  takesFilms: false,
}));
const nothing = vi.hoisted(() => () => null);
// Native components become plain strings, so the props of a `RefreshControl` can be read from its
// element without a device.
vi.mock('react-native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  RefreshControl: 'RefreshControl',
  StyleSheet: { create: (styles: object) => styles },
  View: 'View',
}));
vi.mock('../base/PlatformUtility', () => ({ PlatformUtility: { isIOS: () => false, isNative: () => true, isWeb: () => false } }));
vi.mock('../chrome/footer/Footer', () => ({ Footer: nothing }));
vi.mock('../chrome/header/Header', () => ({
  Header({ changeChannel }: { changeChannel(id?: string): void }) {
    app.choose = changeChannel;
    return null;
  },
}));
vi.mock('../chrome/header/useTopChannels', () => ({ HomeChannel: ({ children }: { children: ReactNode }) => children }));
vi.mock('../component/UI/gradient/LinearGradientWidget', () => ({
  LinearGradientWidget: ({ children }: { children: ReactNode }) => children,
}));
// The flag is set when the part is drawn, not when the screen's module creates it, so it tells
// whether the part was really shown.
vi.mock('../component/UI/loadedScreen', () => ({
  loadedPart: () => () => {
    app.takesFilms = true;
    return null;
  },
}));
// Keeps the newest refresh control, through which the test pulls and watches the spinner.
vi.mock('../component/UI/ScrollViewElementWithScrollbar', () => ({
  ScrollViewElementWithScrollbar(props: { children: ReactNode; scrollViewConfig: { refreshControl: Pull } }) {
    app.pull = props.scrollViewConfig.refreshControl;
    return props.children;
  },
}));
vi.mock('../core/context/DataContext', () => ({ DataContext: { get: () => app } }));
vi.mock('../core/data/channels', () => ({ refreshChannels: () => app.read.push('channels') }));
// The last member of the mocked key is the channel's id, so reading "films" again leaves "rows of
// films".
vi.mock('../core/data/useRecord', () => ({
  useRecord: (query?: { key: string[] }) => ({ state: 'ready', again: async () => void app.read.push(`rows of ${query?.key.at(-1)}`) }),
}));
vi.mock('../core/form', () => ({ useIsDesktop: () => false }));
vi.mock('../core/hooks/edges', () => ({ useEdges: () => ({ top: 0 }) }));
vi.mock('../core/hooks/ThemeHooks', () => ({ useHideStatusBar: () => undefined, useThemeConfig: () => app.theme }));
// This and the next mock take out the waiting, so that the content is there in the first drawing.
vi.mock('../core/hooks/useAfter', () => ({ useAfter: () => true }));
vi.mock('../core/hooks/useInPieces', () => ({ useInPieces: (isReady: boolean) => isReady }));
vi.mock('../platform/scrollLink', () => ({ createScrollLink: () => ({}), LinkedScrollView: nothing }));
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => ({}) }));
vi.mock('./ChannelBody', () => ({
  ChannelBody({ retry }: { retry(): void }) {
    app.retry = retry;
    return null;
  },
}));
vi.mock('./home/HideableHeader', () => ({ HideableHeader: nothing }));
vi.mock('./home/RowShapes', () => ({ RowShapes: nothing }));
vi.mock('./home/reloadApp', () => ({ reloadApp: async () => void app.read.push('app') }));
vi.mock('./home/useFirstTab', () => ({ useFirstTab: () => false }));
vi.mock('./home/useHomeEffects', () => ({ useHomeEffects: () => undefined }));
vi.mock('./queries', () => ({ channel: (id: string) => ({ key: ['channel', id] }) }));

it('a pull reads the app and the chosen channel again, and nothing without a network', async () => {
  const { draw, leave } = createDrawing(HomeScreen);
  draw({});
  // Choosing without an id means home itself, whose retry reads the list of channels instead of
  // the rows of one.
  app.choose!();
  draw({});
  app.retry!();
  // `splice(0)` returns the entries and empties the list, so each check sees only what was read
  // since the one before.
  expect(app.read.splice(0)).toEqual(['channels']);
  app.choose!('films');
  draw({});
  app.retry!();
  expect(app.read.splice(0)).toEqual(['rows of films']);

  app.pull!.props.onRefresh();
  draw({});
  // The spinner stops only after the reads have resolved, hence the waiting. `app.pull` is looked
  // up anew each time, because every drawing replaces it.
  await vi.waitFor(() => expect(app.pull!.props.refreshing).toBe(false));
  expect(app.read.splice(0)).toEqual(['app', 'rows of films']);
  app.internetConnected = false;
  app.pull!.props.onRefresh();
  expect(app.read).toEqual([]);
  leave();
});

it.each([false, true])('a phone’s home takes films from its viewers where its customer wants them: %s', (contentUploadButton) => {
  // `app` outlives a single case, so the flag is reset before drawing; one left by an earlier
  // drawing would count for this one.
  Object.assign(app, { theme: { contentUploadButton }, takesFilms: false });
  const { draw, leave } = createDrawing(HomeScreen);
  draw({});
  expect(app.takesFilms).toBe(contentUploadButton);
  leave();
});
