import { useEffect, useId, useSyncExternalStore } from 'react';
import { createNews } from '../../base/createSource';
import { useAppNavigation } from '../../routes/navigation';

/** A bar that is hidden for as long as at least one screen asks for it. */
function createBar() {
  const askers = new Set<string>();
  const { tell, subscribe } = createNews();
  const change = (alter: () => void) => {
    const before = askers.size > 0;
    alter();
    if (before !== askers.size > 0) tell();
  };
  return {
    hide: (asker: string) => change(() => askers.add(asker)),
    show: (asker: string) => change(() => askers.delete(asker)),
    isHidden: () => askers.size > 0,
    subscribe,
  };
}

const bottomBar = createBar();
const statusBar = createBar();
/** The theme's colour, where a screen stays clear of the system's edges. */
const rim = createBar();

const useHidden = (bar: typeof bottomBar) => useSyncExternalStore(bar.subscribe, bar.isHidden, bar.isHidden);
export const useBottomBarHidden = () => useHidden(bottomBar);
export const useStatusBarHidden = () => useHidden(statusBar);
/** Whether a film fills the screen. */
export const useFilmShown = () => useHidden(rim);

/** Hides the tab bar from the screen's first focus until it leaves the stack, also under screens above it. */
export function useHideBottomBar() {
  const navigation = useAppNavigation();
  const asker = useId();
  useEffect(() => {
    const hide = () => bottomBar.hide(asker);
    if (navigation.isFocused()) hide();
    const unsubscribe = navigation.addListener('focus', hide);
    return () => {
      unsubscribe();
      bottomBar.show(asker);
    };
  }, [navigation, asker]);
}

function useHideInFocus(bar: typeof bottomBar) {
  const navigation = useAppNavigation();
  const asker = useId();
  useEffect(() => {
    const hide = () => bar.hide(asker);
    const show = () => bar.show(asker);
    if (navigation.isFocused()) hide();
    const unsubscribe = [navigation.addListener('focus', hide), navigation.addListener('blur', show)];
    return () => {
      unsubscribe.forEach((end) => end());
      show();
    };
  }, [navigation, asker, bar]);
}

/** Hides the status bar while the screen has the focus. */
export const useHideStatusBar = () => useHideInFocus(statusBar);

/** For a film that fills the screen: nothing around it but black. */
export function useFilmFrame() {
  useHideBottomBar();
  useHideStatusBar();
  useHideInFocus(rim);
}
