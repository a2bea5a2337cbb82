/** A browser's video keeps its own size when it is only held by four edges. */
export const overParent = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;
