/** One picture while it is being drawn. */
export interface Sheet {
  g: CanvasRenderingContext2D;
  w: number;
  h: number;
  /** A hundredth of the picture's mean side: sizes given in it suit a wide and a tall picture alike. */
  u: number;
  tall: boolean;
  /** The same numbers each time for the same name, so that a picture drawn again is the same picture. */
  random: () => number;
}

export function makeSheet(name: string, width: number, height: number): Sheet {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const g = canvas.getContext('2d', { willReadFrequently: false })!;
  g.imageSmoothingQuality = 'high';
  return {
    g,
    w: width,
    h: height,
    u: Math.sqrt(width * height) / 100,
    tall: height >= width,
    random: randomFrom(name),
  };
}

export function randomFrom(name: string): () => number {
  let state = 2166136261;
  for (const letter of name) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  };
}

/** Draws in between, with the canvas state put back afterwards. */
export function layer(p: Sheet, settings: Partial<CanvasRenderingContext2D>, draw: () => void): void {
  p.g.save();
  Object.assign(p.g, settings);
  draw();
  p.g.restore();
}
