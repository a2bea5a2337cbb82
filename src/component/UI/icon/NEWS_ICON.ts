const DRAWING =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">' +
  '<path fill="#fff" d="M4 4h14v14a2 2 0 0 0 2 2H6a2 2 0 0 1-2-2z"/>' +
  '<path fill="#fff" d="M19 8h2v10a1 1 0 0 1-2 0z"/>' +
  '<path fill="#111" d="M6.500 7h9v3.500h-9zM6.500 12.500h9V14h-9zM6.500 15.500h6V17h-6z"/></svg>';

/** A newspaper, for a badge or a remote icon that comes without an address. */
export const NEWS_ICON = `data:image/svg+xml;utf8,${encodeURIComponent(DRAWING)}`;
