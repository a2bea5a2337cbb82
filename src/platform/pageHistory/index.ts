import { BackHandler } from 'react-native';
import type { PageHistory } from './contract';

/** A phone's app begins afresh at every start, and its back key speaks to whatever lies on top. */
export const pageHistory: PageHistory = {
  guard: () => undefined,
  back: () => false,
  leave: () => BackHandler.exitApp(),
  cover: () => () => undefined,
  framesGone: () => undefined,
};
