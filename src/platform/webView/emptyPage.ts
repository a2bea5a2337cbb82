/**
 * Where a page without an address of its own is written into. It lies on the page server, since a frame that is given its
 * HTML directly would be held to the app's own policy, under which no script of an article runs.
 */
export const EMPTY_PAGE = '/empty-page';
