import { useId } from 'react';
import { Drawing } from '../../../platform/drawing';

interface Props {
  colorList: string[];
  /** Centre and radii, as SVG lengths. */
  x: string;
  y: string;
  rx: string;
  ry: string;
  /** Where each colour stands, from the centre outwards. Colours beyond the list are not drawn. */
  stops?: string[];
  height?: string;
  /** Corner radius of the painted box. */
  radius?: number;
}

/** Fills its parent with colours that run from the centre outwards. */
export function RadialGradient({
  colorList,
  x,
  y,
  rx,
  ry,
  stops = ['0%', '29%', '65%', '83%', '100%'],
  height = '100%',
  radius = 0,
}: Props) {
  // Of two drawings with the same id, a browser paints both with the first.
  const id = `grad${useId().replace(/\W/g, '')}`;
  const colours = stops.map((offset, index) => `<stop offset="${offset}" stop-color="${colorList[index]}"/>`);
  const xml = `<svg>
    <defs>
      <radialGradient id="${id}" cx="${x}" cy="${y}" fx="${x}" fy="${y}" r="${rx}" rx="${rx}" ry="${ry}" gradientUnits="userSpaceOnUse">
        ${colours.join('')}
      </radialGradient>
    </defs>
    <rect x="0" y="0" width="100%" height="${height}" rx="${radius}" ry="${radius}" fill="url(#${id})"/>
  </svg>`;
  return <Drawing xml={xml} width="100%" height="100%" />;
}
