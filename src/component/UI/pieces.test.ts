/*
 * Checks the small pieces of the interface by opening them on a test screen, pressing what they
 * offer and reading back words, buttons and views. A piece that needs nothing but props goes
 * through show; where state has to change from outside, the test calls openScreen itself and lets
 * a setter out of the render. Handlers called by hand run inside act wherever the next reading
 * depends on a new render. Timers, spies and theme are set anew before each test, so a test asks
 * for fake time or its own settings itself and need not put them back.
 */
import { act, createElement, Fragment, useRef, useState, type ReactNode } from 'react';
import type { ScrollView } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { frame } from '../../../tests/unit/frame';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { wear } from '../../../tests/unit/wear';
import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { backKey } from '../../platform/backKey';
import * as drawing from '../../platform/drawing';
import { network } from '../../platform/network';
import { Badge } from './badge/Badge';
import { PaginationDots } from './carousel/PaginationDots';
import { ActionHeader } from './header/ActionHeader';
import { ScreenHeader } from './header/ScreenHeader';
import { ImageComponent } from './image/ImageComponent';
import { Input } from './input/Input';
import { AgeVerificationModal } from './modal/AgeVerificationModal';
import { ConfirmModal } from './modal/ConfirmModal';
import { useClosedByBack } from './modal/useClosedByBack';
import { Window } from './modal/Window';
import { HostedPage } from './page/HostedPage';
import { KeyboardRoom } from './page/KeyboardRoom';
import { ListFoot } from './page/ListFoot';
import { RouteLink } from './RouteLink';
import { SheetHandle } from './sheet/SheetHandle';
import { SVGDrawing } from './svg/SVGDrawing';
import { TabStrip } from './TabStrip';
import { Toaster } from './toast/Toaster';
import { useStrip } from './useStrip';
import { whenBack } from './whenBack';

const show = <Props extends object>(component: (props: Props) => ReactNode, props: Props, width?: number) =>
  openScreen(() => createElement(component, props), {}, width);

/**
 * Narrow enough for the header to show its way back; opened without a width, the same header has
 * no button.
 */
const PHONE = 390;

beforeEach(() => {
  // The test of whenBack leaves its fake timers on, and the next one would inherit a clock that
  // stands still.
  vi.useRealTimers();
  // Has to come before the console is silenced, since it would undo those spies too.
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
});

it('a header leads back, and offers what its screen asks for', () => {
  const [onGoBack, iconOnPress] = [vi.fn(), vi.fn()];
  const wide = show(ScreenHeader, { title: 'Plans' });
  expect([wide.buttons(), wide.views('Text').map((text) => text.accessibilityRole)]).toEqual([[], ['header']]);
  const own = show(ScreenHeader, { title: 'Plans', onGoBack }, PHONE);
  own.press('Go back');
  const plain = show(ScreenHeader, { title: 'Plans', showDeleteIcon: true, iconOnPress, thirdPartyProfileUpdate: true }, PHONE);
  expect(plain.buttons()).toEqual(['Go back', 'Delete']);
  plain.press('Go back');
  plain.press('Delete');
  // A handler of the screen's own takes the place of navigation: own went nowhere, while plain,
  // which has none, went back one step.
  expect([onGoBack.mock.calls.length, iconOnPress.mock.calls.length, own.went, plain.went]).toEqual([1, 1, [], [['goBack']]]);
  // The profile button needs both the setting and the prop: with either one missing or off, the
  // three headers below show it only once.
  const sso = { thirdPartyProfileUpdate: true, thirdPartyProfileURL: 'https://lumen.example/me' };
  wear({ sso } as never);
  expect(show(ScreenHeader, { title: 'Me' }).buttons()).toEqual([]);
  expect(show(ScreenHeader, { title: 'Me', thirdPartyProfileUpdate: true }).buttons()).toEqual(['Edit profile']);
  wear({ sso: { ...sso, thirdPartyProfileUpdate: false } } as never);
  expect(show(ScreenHeader, { title: 'Me', thirdPartyProfileUpdate: true }).buttons()).toEqual([]);
  expect(show(ScreenHeader, { title: 'Me', visible: false }).words()).toBe('');
});

it('what is selected is deleted once, and the bar goes with it', () => {
  const [closeHandler, deleteHandler] = [vi.fn(), vi.fn()];
  expect(show(ActionHeader, { visible: false, closeHandler, deleteHandler }).buttons()).toEqual([]);
  const bar = show(ActionHeader, { visible: true, closeHandler, deleteHandler });
  bar.press('close');
  expect([closeHandler.mock.calls.length, deleteHandler.mock.calls.length]).toEqual([1, 0]);
  // Deleting also closes: the count of closeHandler goes from 1 to 2 with this one press.
  bar.press('delete');
  expect([closeHandler.mock.calls.length, deleteHandler.mock.calls.length]).toEqual([2, 1]);
});

it('a picture that does not come has a stand-in, and the next one is tried again', () => {
  const onError = vi.fn();
  // Let out of the render, so that the address changes under a picture already mounted. Opening a
  // new one would start with fresh state and not show that the failure is forgotten.
  let setUri = (_uri: string) => {};
  const { views } = openScreen(() => {
    const [uri, set] = useState('/a.png');
    setUri = set;
    return createElement(ImageComponent, { source: { uri }, onError });
  });
  const shown = () => views('img')[0]!.src as string;
  const fail = () => act(() => views('img')[0]!.onError({ currentTarget: { style: {} } }));
  expect(shown()).toContain('/a.png');
  fail();
  expect(shown()).toBe(AppConstants.defaultHorizontalThumbnail);
  // Now the thumbnail itself fails. It stays where it is, and onError is told a second time.
  fail();
  expect([shown(), onError.mock.calls.length]).toEqual([AppConstants.defaultHorizontalThumbnail, 2]);
  act(() => setUri('/b.png'));
  expect(shown()).toContain('/b.png');
  expect(show(ImageComponent, { source: {}, upright: true }).views('img')[0]!.src).toBe(AppConstants.defaultVerticalThumbnail);
});

it('a link stays in the app, unless the browser is asked to open it elsewhere', () => {
  const onPress = vi.fn();
  const { part } = show(RouteLink, { target: { name: 'packages' }, onPress, children: 'Plans' } as never);
  // Gives back how often the browser's own action was prevented and how often onPress ran. The
  // splice empties the record, so that every press counts from nought.
  const press = (keys: object) => {
    const preventDefault = vi.fn();
    part('Plans').onPress({ nativeEvent: keys, preventDefault });
    return [preventDefault.mock.calls.length, onPress.mock.calls.splice(0).length];
  };
  // A plain press is taken from the browser and handled by the app; with a key held, both are left
  // alone and the browser follows the href.
  expect(press({})).toEqual([1, 1]);
  for (const key of ['metaKey', 'ctrlKey', 'shiftKey']) expect(press({ [key]: true }), key).toEqual([0, 0]);
  expect([part('Plans').href, part('Plans').role]).toEqual(['/packages', 'link']);
});

it('tabs that run out of their room are turned by arrows and by the wheel', () => {
  const strip = { current: null as ScrollView | null };
  const { buttons, press, views } = show(TabStrip, { strip, label: 'Channels', children: null });
  const told = (event: string, ...given: unknown[]) => act(() => views('ScrollView')[0]![event](...given));
  // No arrows before both widths are known. With 100 of room and 250 of content, 150 are out of
  // sight.
  expect(buttons()).toEqual([]);
  told('onLayout', { nativeEvent: { layout: { width: 100 } } });
  told('onContentSizeChange', 250);
  expect(buttons()).toEqual(['Next']);
  // Both arrows afterwards mean that one step ends somewhere between 0 and 150; two more reach the
  // end, where Next goes.
  press('Next');
  expect(buttons()).toEqual(['Previous', 'Next']);
  press('Next');
  press('Next');
  expect(buttons()).toEqual(['Previous']);
  const roll = (deltaY: number, timeStamp: number, deltaX = 0) =>
    act(() =>
      views('View')
        .find(({ onWheel }) => onWheel)!
        .onWheel({ deltaX, deltaY, timeStamp }),
    );
  // Further back than there is to go: the strip stops at its start, and only Next is left.
  roll(-500, 0);
  expect(buttons()).toEqual(['Next']);
  // A wheel that moves more sideways (80) than down (50) does not turn the strip; else Previous
  // would have appeared.
  roll(50, 1000, 80);
  expect(buttons()).toEqual(['Next']);
  roll(500, 2000);
  expect(buttons()).toEqual(['Previous']);
});

// Each row holds the end of the test's name, the state of the list, the words then seen and the
// number of spinners. A list that goes on but is not being read still has a foot, with its spinner
// hidden. While a failed page is read again the spinner takes the place of the notice.
it.each([
  ['is whole', { hasMore: false }, '', 0],
  ['goes on', { hasMore: true }, '', 0],
  ['is being read', { hasMore: true, isReading: true }, '', 1],
  ['could not be read further', { hasMore: true, moreFailed: true }, 'The rest could not be loadedTry again', 0],
  ['is tried again', { hasMore: true, moreFailed: true, isReading: true }, '', 1],
])('the foot of a list that %s', (_what, state, words, spinners) => {
  const more = vi.fn();
  // The row's state is spread last, so that it overrides the quiet defaults.
  const foot = show(ListFoot, { isReading: false, moreFailed: false, more, ...state });
  const isLoading = foot.views('View').filter(({ accessibilityLabel }) => accessibilityLabel === 'Loading').length;
  expect([foot.words(), isLoading]).toEqual([words, spinners]);
  if (words) foot.press('Try again');
  expect(more).toHaveBeenCalledTimes(words ? 1 : 0);
});

it('a page from elsewhere is covered until it is there, and can be tried again', () => {
  const [onBack, onFail, onLoad] = [vi.fn(), vi.fn(), vi.fn()];
  const { buttons, press, words } = show(HostedPage, {
    address: 'https://elsewhere.example/',
    title: 'Quiz',
    onBack,
    onFail,
    onLoad,
  } as never);
  expect(buttons()).toEqual(['Back']);
  // The test plays the web view's part here: it calls the handlers that HostedPage has handed to
  // its frame.
  act(() => frame.page!.onFail!());
  expect(words()).toContain('This could not be loaded.');
  press('Back');
  // Raises visit from 0 to 1. The failure was noted under the old visit, so it no longer counts
  // and the cover shows its spinner again.
  press('Try again');
  expect(words()).not.toContain('This could not be loaded.');
  // Once loaded, the whole cover goes and the back arrow with it, hence no buttons in the next
  // line.
  act(() => frame.page!.onLoad!());
  expect([buttons(), onBack.mock.calls.length, onFail.mock.calls.length, onLoad.mock.calls.length]).toEqual([[], 1, 1, 1]);
  // With neither address nor html there is no frame at all, only the notice.
  expect(show(HostedPage, { title: 'Quiz', onBack } as never).words()).toContain('No Content Available');
});

it('slides are chosen by their dots, and stopped', async () => {
  const [onSelect, onPress] = [vi.fn(), vi.fn()];
  const { buttons, part, press } = show(PaginationDots, { count: 2, index: 1, onSelect, pause: { isPaused: false, onPress } });
  expect([part('Slide 1 of 2'), part('Slide 2 of 2')].map(({ accessibilityState }) => accessibilityState.selected)).toEqual([false, true]);
  press('Slide 1 of 2');
  press('Stop the slides');
  // The dots are named from 1 but report from 0. Two dots and the pause button make three buttons;
  // without pause there are two.
  expect([onSelect.mock.calls, onPress.mock.calls.length]).toEqual([[[0]], 1]);
  expect(buttons()).toHaveLength(3);
  expect(show(PaginationDots, { count: 2, index: 0, onSelect }).buttons()).toHaveLength(2);
  expect(show(PaginationDots, { count: 1, index: 0, onSelect, pause: { isPaused: true, onPress } }).buttons()).toContain(
    'Let the slides move',
  );
});

it('the way back closes what has opened on a screen, and waits under another one', () => {
  // Stands for the phone's back key: it holds whichever listener is registered now, and answers
  // false when there is none.
  let press = () => false as boolean;
  // Letting go of the listener resets press, so that a listener already given up can't be reached
  // by a later press.
  const end = vi.fn(() => (press = () => false));
  vi.spyOn(backKey, 'listen').mockImplementation((listener) => ((press = listener), end));
  const onBack = vi.fn();
  const { back, cover, uncover } = openScreen(() => (useClosedByBack(onBack), null));
  // The screen's own way back counts once, and the key press below makes it two. An answer of true
  // says that the press was used up.
  back();
  expect([press(), onBack.mock.calls.length]).toEqual([true, 2]);
  // Under another screen the key is not answered and the count stays at 2; uncovered, it is heard
  // again.
  cover();
  expect([press(), onBack.mock.calls.length]).toEqual([false, 2]);
  uncover();
  expect([press(), onBack.mock.calls.length]).toEqual([true, 3]);
});

it('a question is asked in the words of the theme, and answered once', () => {
  // Only the title and the yes have an alias here. The no has none and keeps its default word.
  wear({ alias: { leaveMsg: 'Really go?', logoutYes: 'Sure' } } as never);
  const [onClose, onConfirm] = [vi.fn(), vi.fn()];
  const first = show(ConfirmModal, { titleAlias: 'leaveMsg', title: 'Leave?', message: 'All is lost.', onClose, onConfirm });
  expect(first.words()).toBe('Really go?All is lost.NoSure');
  first.press('No');
  first.press('Sure');
  first.back();
  // All three ways out close: No, Sure and the way back. Only Sure confirms as well.
  expect([onClose.mock.calls.length, onConfirm.mock.calls.length]).toEqual([3, 1]);
  // The answers are given as yes, then no, but drawn the other way round. They also win over the
  // alias Sure, which is still worn.
  const other = show(ConfirmModal, { title: 'Leave?', message: 'All is lost.', answers: ['Leave', 'Stay'], onClose, onConfirm });
  expect(other.words()).toBe('Leave?All is lost.StayLeave');
});

it.each([
  ['with a box to tick', {}, ['I am 18 or older', 'Cancel'], ['I am 18 or older', 'Cancel', 'Ok']],
  ['without one', { showCheckBox: false }, ['Cancel', 'Ok'], undefined],
])('whoever is asked for their age %s', (_how, props, first, then) => {
  for (const isPhone of [false, true]) {
    vi.spyOn(PlatformUtility, 'isIOS').mockReturnValue(isPhone);
    const [handleAgree, handleDisagree] = [vi.fn(), vi.fn()];
    const { buttons, part, press } = show(AgeVerificationModal, { visible: true, handleAgree, handleDisagree, ...props });
    expect(buttons()).toEqual(first);
    // Only the row with a box has a second list: there Ok appears after the tick, while without a
    // box it is offered from the start.
    if (then) {
      press('I am 18 or older');
      expect([buttons(), part('I am 18 or older').accessibilityState.checked]).toEqual([then, true]);
    }
    press('Ok');
    press('Cancel');
    // Cancel can still be pressed after Ok because the modal doesn't hide itself: visible stays
    // true until its owner changes it.
    expect([handleAgree.mock.calls.length, handleDisagree.mock.calls.length]).toEqual([1, 1]);
  }
  expect(show(AgeVerificationModal, { visible: false, handleAgree() {}, handleDisagree() {} }).words()).toBe('');
});

it('a field takes the keyboard once it has its place, and the return key submits where there is no button beside it', async () => {
  const onSubmitEditing = vi.fn();
  // Has to precede the layout, or the wait for the keyboard would run on the real clock.
  stopTime();
  const { field, keyboardAt } = show(Input, { placeholder: 'Name', autoFocusOnlayout: true, onChangeText() {}, onSubmitEditing });
  field('Name').onLayout!({} as never);
  // After 200 ms the field must still be without the keyboard, after 400 it must have it; the
  // delay may be changed between these two.
  await later(200);
  expect(keyboardAt()).not.toBe('Name');
  await later(200);
  expect(keyboardAt()).toBe('Name');
  const strike = (key: string) => field('Name').onKeyPress!({ nativeEvent: { key } } as never);
  strike('Enter');
  expect(onSubmitEditing).not.toHaveBeenCalled();
  vi.spyOn(PlatformUtility, 'isMobileWeb').mockReturnValue(true);
  // Any other key must not submit: of the three strikes, only Enter in a phone's browser counts.
  strike('a');
  strike('Enter');
  expect(onSubmitEditing).toHaveBeenCalledOnce();
});

it('a badge is a picture, or words where the theme wants them', () => {
  const shown = (props: Parameters<typeof Badge>[0]) => {
    const badge = show(Badge, props);
    return [badge.words(), badge.views('img').map(({ src }) => src)];
  };
  // With both given, the picture wins and the words are left out; an empty address brings the
  // words back.
  expect(shown({ visible: true, text: 'Series', uri: '/series.png' })).toEqual(['', ['/series.png']]);
  expect(shown({ visible: true, text: 'Series', uri: '' })).toEqual(['Series', []]);
  expect(shown({ visible: true, uri: '' })).toEqual(['', []]);
  // A badge shows nothing unless visible is passed, whatever else it is given.
  expect(shown({ text: 'Series', uri: '/series.png' })).toEqual(['', []]);
});

it('a message stands over whatever has opened last', () => {
  let open = (_isOpen: boolean) => {};
  const { press, words } = openScreen(() => {
    const [isOpen, setIsOpen] = useState(false);
    const toaster = useRef(null);
    open = setIsOpen;
    const window = createElement(Window, { visible: isOpen, label: 'Plans', onRequestClose() {} }, 'Plans, ');
    return createElement(Fragment, null, 'Home, ', createElement(Toaster, { ref: toaster }), ', ', window);
  });
  act(() => Toast.showWarning('No answer came.'));
  expect(words()).toBe('Home, No answer came., ');
  act(() => open(true));
  // The message has moved: the place between Home's commas is empty, and the words now follow
  // those of the window.
  expect(words()).toBe('Home, , Plans, No answer came.');
  // Closing the window doesn't lose the message; the toaster underneath shows it again until it is
  // closed.
  act(() => open(false));
  expect(words()).toBe('Home, No answer came., ');
  press('Close');
  expect(words()).toBe('Home, , ');
  act(() => Toast.showInfo('Saved.'));
  act(() => Toast.close());
  expect(words()).toBe('Home, , ');
});

it('a sheet is put away by a pull, once', () => {
  const onPull = vi.fn();
  const [handle] = show(SheetHandle, { onPull }).views('View');
  const at = (pageY: number) => ({ nativeEvent: { pageY } });
  // One touch from grant through its moves, giving back how often onPull was called during it.
  const pull = (from: number, ...to: number[]) => {
    handle!.onResponderGrant(at(from));
    to.forEach((place) => handle!.onResponderMove(at(place)));
    return onPull.mock.calls.splice(0).length;
  };
  // A pull of 20 does nothing. One of 45 counts once, however far it goes on, and 41 in a new
  // touch counts again, so each grant starts afresh.
  expect([pull(300, 320, 310), pull(300, 345, 400, 500), pull(100, 141)]).toEqual([0, 1, 1]);
  // Without onPull the handle doesn't claim the touch.
  expect([handle!.onStartShouldSetResponder(), show(SheetHandle, {}).views('View')[0]!.onStartShouldSetResponder()]).toEqual([true, false]);
});

it('the tab that is chosen comes into sight, and stays where a finger moves it', () => {
  const scrollTo = vi.fn();
  let choose = (_key?: string) => {};
  let keepPlace!: ReturnType<typeof useStrip>['keepPlace'];
  openScreen(() => {
    const [chosen, set] = useState<string | undefined>('films');
    choose = set;
    const strip = useStrip(chosen);
    keepPlace = strip.keepPlace;
    // Set during the render, so that the ref is filled before a layout is reported; no real scroll
    // view is mounted here.
    strip.strip.current = { scrollTo } as never;
    return null;
  });
  const lay = (key: string, x: number) => keepPlace(key)({ nativeEvent: { layout: { x } } } as never);
  const places = () => scrollTo.mock.calls.splice(0).map(([{ x }]) => x);
  lay('home', 20);
  // The chosen tab at 400 scrolls to 300, which leaves 100 before it. Home is not chosen, and the
  // second layout at 410 must not pull the strip back.
  lay('films', 400);
  lay('films', 410);
  expect(places()).toEqual([300]);
  // Home lies at 20, and 20 less 100 would be below nought, so the strip goes to 0. News has no
  // known place and undefined names no tab: neither scrolls.
  act(() => choose('home'));
  act(() => choose('news'));
  act(() => choose(undefined));
  expect(places()).toEqual([0]);
});

it("an icon of the customer's is drawn in the theme's colour, and shown as it is where it can't be read", async () => {
  // Three outcomes: a failed read, a file that gives no drawing, and a drawing.
  const read = vi.spyOn(drawing, 'readDrawing').mockImplementation(async (uri) => {
    if (uri === '/gone.svg') throw new Error('no answer');
    return uri === '/closed.svg' ? null : '<svg/>';
  });
  const pictures = async (uri: string) => {
    const { views } = show(SVGDrawing, { uri, width: 20, height: 20, fill: '#ffffff' });
    expect(views('img')).toEqual([]);
    // A real pause inside act, so that the read has settled and its result is rendered before the
    // pictures are counted.
    await act(async () => new Promise((resolve) => setTimeout(resolve, 10)));
    return views('img').map(({ src }) => src);
  };
  expect([await pictures('/open.svg'), await pictures('/closed.svg'), await pictures('/gone.svg')]).toEqual([
    [],
    ['/closed.svg'],
    ['/gone.svg'],
  ]);
  // Each call mounts a new component. The drawing of /open.svg is kept from the first time and not
  // read again, unlike the one that failed.
  await pictures('/open.svg');
  await pictures('/gone.svg');
  // What has failed is asked for again.
  expect(read.mock.calls.flat()).toEqual(['/open.svg', '/closed.svg', '/gone.svg', '/gone.svg']);
});

it('another try waits for its time and for the connection, and for nobody who has left', () => {
  vi.useFakeTimers();
  let connect = (_isConnected: boolean) => {};
  const unwatch = vi.fn();
  vi.spyOn(network, 'watch').mockImplementation((listener) => ((connect = listener), unwatch));
  const again = vi.fn();
  const end = whenBack(1000, again);
  // Short of the 1000, so the network must not even be watched; 1100 is past it, and then only a
  // connection that is there sets off the new try.
  vi.advanceTimersByTime(900);
  expect(network.watch).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  connect(false);
  expect(again).not.toHaveBeenCalled();
  connect(true);
  // Ending after the try has run must not stop the watching a second time.
  end();
  expect([again.mock.calls.length, unwatch.mock.calls.length]).toEqual([1, 1]);
  // Ended at once, its timer must never fire: the one call to watch is still that of the first
  // wait.
  whenBack(1000, again)();
  vi.advanceTimersByTime(2000);
  expect(network.watch).toHaveBeenCalledOnce();
});

it('what is typed into stays above the keyboard', async () => {
  const { Keyboard } = await import('react-native');
  let hear = (_event: object) => {};
  // Has to come before the view is mounted, which subscribes then. The view gives the same
  // function for every event name, so keeping the last one is enough.
  vi.spyOn(Keyboard, 'addListener').mockImplementation((_name, listener) => ((hear = listener as never), { remove() {} }) as never);
  const { views } = show(KeyboardRoom, {});
  // The style may be nested and hold false or undefined, so it is flattened and merged before the
  // padding is read.
  const room = () => Object.assign({}, ...[views('View')[0]!.style].flat().filter(Boolean)).paddingBottom;
  // It ends at the window's lower edge.
  window.scrollY = -800;
  const keyboardAt = (screenY: number) => (act(() => hear({ endCoordinates: { screenY } })), room());
  // The view ends at 800: a keyboard from 500 covers 300, from 450 it covers 350, and from 800
  // nothing, which leaves no padding rather than one of 0.
  expect([room(), keyboardAt(500), keyboardAt(450), keyboardAt(800)]).toEqual([undefined, 300, 350, undefined]);
  // Put back by hand, since restoring the mocks doesn't reach a value assigned to window.
  window.scrollY = 0;
});
