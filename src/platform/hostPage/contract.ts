export interface PageSignIn {
  username: string;
  /** Proves, once and for a moment, that the page's server has signed this person in itself. */
  ticket: string;
}

export interface SignOnAnswer {
  code: string;
  /** Whoever began the sign-on knows it again by this. */
  state: string;
}

/** The page that the app is part of. Phones have none. */
export interface HostPage {
  /** Whether the app lies in a frame of another page. */
  isAround(): boolean;
  /** Whether the page around the app's frame has announced that it will say who its visitor is. */
  announcesUser(): boolean;
  /** Messages of that page, and of no other: it is known by its origin, the app's own when that is empty. */
  listen(origin: string, onMessage: (message: unknown) => void): void;
  answer(origin: string, message: string): void;
  /** Whom the server that wrote the page has signed in. It can be taken once. */
  takeSignIn(): PageSignIn | undefined;
  /** With what a single sign-on has sent the viewer back here. It can be taken once. */
  takeSignOn(): SignOnAnswer | undefined;
  /** Leaves the app for another page; `inPlace`, so that the way back does not lead to where it left from. */
  leaveFor(address: string, inPlace?: boolean): void;
}
