import type { ComponentType, ReactNode } from 'react';

export interface ReportedUser {
  username: string;
  userId?: string;
  emailOrMobile?: string;
  appId?: string;
}

export interface ErrorReports {
  start(): void;
  /** Nobody is signed in without one. */
  setUser(user?: ReportedUser): void;
  setTag(name: string, value: string): void;
  /** Wraps the root component, so that a crash while drawing is reported. */
  wrap<Props extends object>(root: ComponentType<Props>): ComponentType<Props>;
  /** Records touches, which tell how an error came about. */
  TouchBoundary: ComponentType<{ children: ReactNode }>;
  /** Follows the navigation container once it is ready. */
  watchNavigation(container: unknown): void;
  /** The crash service collects on its own unless told not to. */
  setCrashCollection(on: boolean): Promise<void>;
}
