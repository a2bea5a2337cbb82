export interface PictureInPicture {
  /** Shrinks the app into a window of these proportions above other apps. Fails where there is no such thing. */
  enter(width: number, height: number): Promise<void>;
}
