/*
 * Runs each task at once, and neither tells nor hears anything.
 */
import type { Tabs } from './contract';

export const tabs: Tabs = {
  inTurn: (_name, task) => task(),
  tell: () => undefined,
  hear: () => undefined,
};
