import type { HostPage } from './contract';

export const hostPage: HostPage = {
  announcesUser: () => false,
  listen: () => undefined,
  answer: () => undefined,
  takeSignIn: () => undefined,
  leaveFor: () => undefined,
};
