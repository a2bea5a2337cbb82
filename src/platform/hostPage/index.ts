/*
 * Stands for having no page around: every question is answered with no or nothing, and every
 * action does nothing.
 */
import type { HostPage } from './contract';

export const hostPage: HostPage = {
  isAround: () => false,
  announcesUser: () => false,
  listen: () => undefined,
  answer: () => undefined,
  takeSignIn: () => undefined,
  takeSignOn: () => undefined,
  leaveFor: () => undefined,
};
