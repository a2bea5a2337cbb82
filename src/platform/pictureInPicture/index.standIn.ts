/*
 * Pins the page's root element into a corner in the wanted proportions and lays a see-through
 * button over the whole page, which undoes both when pressed.
 */
import type { PictureInPicture } from './contract';

const WINDOW = 'position:fixed;right:12px;bottom:12px;width:min(60vw,320px);border-radius:12px;overflow:hidden;z-index:1;';

/** Shrinks the app into the corner of the page; a press brings it back. */
export const pictureInPicture: PictureInPicture = {
  async enter(width, height) {
    const app = document.getElementById('root')!;
    // Kept whole, because the next assignment replaces every inline style.
    const before = app.style.cssText;
    app.style.cssText = `${WINDOW}aspect-ratio:${width}/${height};height:auto`;
    // Its z-index of 2 lies above the window's 1, so a press on the small app lands here too.
    const way = document.createElement('button');
    way.setAttribute('aria-label', 'Back to the whole screen');
    way.style.cssText = 'position:fixed;inset:0;z-index:2;border:0;background:none;cursor:pointer';
    way.onclick = () => {
      app.style.cssText = before;
      way.remove();
    };
    document.body.append(way);
  },
};
