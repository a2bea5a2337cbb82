import type { HostPage } from './contract';

export const hostPage: HostPage = {
  isAround: () => false,
  announcesUser: () => false,
  listen: () => undefined,
  answer: () => undefined,
  takeSignIn: () => undefined,
  takeSignOnCode: () => undefined,
  leaveFor: () => undefined,
};
