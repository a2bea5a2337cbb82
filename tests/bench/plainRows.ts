const STYLE = `
  html, body { height: 100%; margin: 0; background: #111; color: #fff; font: 16px sans-serif; }
  main { height: 100%; overflow-y: auto; }
  section { margin: 0 16px 28px; }
  div { display: flex; gap: 11px; overflow-x: auto; scrollbar-width: none; }
  img { flex: none; width: 180px; height: 254px; border-radius: 14px; background: #333; }
`;

/** Rows of the same pictures as home's in a few lines of hand-written page: what this machine can scroll at best. */
export const plainRows = (rows: string[][]) =>
  `<!doctype html><style>${STYLE}</style><main>${rows
    .map((pictures, row) => {
      const cards = pictures.map((picture) => `<img src="${picture}" loading="lazy" decoding="async">`).join('');
      return `<section><h2 aria-label="Playlist name">Row ${row + 1}</h2><div>${cards}</div></section>`;
    })
    .join('')}</main>`;
