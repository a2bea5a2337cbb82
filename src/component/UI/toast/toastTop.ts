const TOPS = new Map(Object.entries({ top: 0.02, middle: 0.4, bottom: 0.7 }));

/** The toast's distance from the top edge of a screen of that height, for the theme's placement word. */
export const toastTop = (position: string | undefined, height: number): number => height * (TOPS.get(position?.toLowerCase() ?? '') ?? 0);
