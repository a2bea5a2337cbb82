import { layer, type Sheet } from './sheet';

export interface Lettering {
  /** One text a line of the title. */
  lines: string[];
  font: string;
  weight?: number;
  italic?: boolean;
  colour: string;
  /** Where the block stands: the middle, or the edge it is aligned to, as parts of the picture. */
  x?: number;
  y?: number;
  align?: 'left' | 'center' | 'right';
  /** Widest line, as a part of the picture's width, and the tallest the block may be. */
  width?: number;
  height?: number;
  /** Every line as wide as the widest. */
  block?: boolean;
  leading?: number;
  /** Space between letters, in parts of the letter size. */
  tracking?: number;
  shadow?: string;
  /** A line in small letters above or below the title. */
  above?: string;
  below?: string;
  smallFont?: string;
  smallColour?: string;
  turn?: number;
}

/** A title with its own places for the wide and the tall picture. */
export type Title = Lettering & { wide?: Partial<Lettering>; tall?: Partial<Lettering> };

/** Badges lie in the upper corners of a poster: titles keep this share of its height free. */
const CORNER = 0.12;

export function letter(p: Sheet, title: Title): void {
  const set: Lettering = { ...title, ...(p.tall ? title.tall : title.wide) };
  const { align = p.tall ? 'center' : 'left', leading = 1, tracking = 0, width = p.tall ? 0.84 : 0.46, height = p.w === p.h ? 0.24 : p.tall ? 0.3 : 0.5 } = set;
  const x = (set.x ?? (align === 'center' ? 0.5 : align === 'left' ? 0.06 : 0.94)) * p.w;
  const wanted = (set.y ?? (p.tall ? 0.83 : 0.7)) * p.h;
  const g = p.g;
  layer(p, { fillStyle: set.colour, textBaseline: 'alphabetic', textAlign: 'left' }, () => {
    const use = (size: number) => {
      g.font = `${set.italic ? 'italic ' : ''}${set.weight ?? 400} ${size}px "${set.font}"`;
      g.letterSpacing = `${size * tracking}px`;
    };
    use(100);
    const boxes = set.lines.map((line) => {
      const box = g.measureText(line);
      return { wide: box.width - 100 * tracking, rise: box.actualBoundingBoxAscent, fall: box.actualBoundingBoxDescent };
    });
    const widest = Math.max(...boxes.map((box) => box.wide));
    const target = width * p.w;
    let sizes = boxes.map((box) => (100 * target) / (set.block ? box.wide : widest));
    const gap = 0.2 * leading;
    const tallest = () => sizes.reduce((sum, size, at) => sum + (boxes[at]!.rise * size) / 100 + (at > 0 ? size * gap : 0), 0);
    const shrink = Math.min(1, (height * p.h) / tallest());
    sizes = sizes.map((size) => size * shrink);
    const total = tallest();
    const y = set.turn || !p.tall ? wanted : Math.max(wanted, CORNER * p.h + total / 2);
    if (set.turn) {
      g.translate(x, y);
      g.rotate(set.turn);
      g.translate(-x, -y);
    }
    if (set.shadow) {
      g.shadowColor = set.shadow;
      g.shadowBlur = p.u * 2;
      g.shadowOffsetY = p.u * 0.25;
    }
    const startOf = (wide: number) => x - (align === 'center' ? wide / 2 : align === 'right' ? wide : 0);
    let line = y - total / 2;
    const small = p.u * (p.tall ? 2.5 : 2.2);
    const note = (text: string, baseline: number) => {
      g.font = `500 ${small}px "${set.smallFont ?? 'Outfit'}"`;
      g.letterSpacing = `${small * 0.16}px`;
      g.fillStyle = set.smallColour ?? set.colour;
      g.fillText(text, startOf(g.measureText(text).width - small * 0.16), baseline);
      g.fillStyle = set.colour;
    };
    if (set.above) note(set.above, line - small * 1.1);
    set.lines.forEach((text, at) => {
      const size = sizes[at]!;
      line += (boxes[at]!.rise * size) / 100 + (at > 0 ? size * gap : 0);
      use(size);
      g.fillText(text, startOf((boxes[at]!.wide * size) / 100), line);
    });
    const last = sizes.length - 1;
    if (set.below) note(set.below, line + (boxes[last]!.fall * sizes[last]!) / 100 + small * 1.9);
  });
}

/** A canvas draws with a fallback font, and says nothing, until the font is there. */
export async function loadFonts({ font, weight = 400, italic, lines, smallFont = 'Outfit' }: Lettering): Promise<void> {
  await Promise.all([
    document.fonts.load(`${italic ? 'italic ' : ''}${weight} 10px "${font}"`, lines.join('')),
    document.fonts.load(`500 10px "${smallFont}"`),
  ]);
}
