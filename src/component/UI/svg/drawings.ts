import { lazy } from 'react';

/** Everything that needs the SVG library comes in one piece: of two, the library would join the first download. */
const load = () => import('./drawingKinds');

export const RadialGradient = lazy(async () => ({ default: (await load()).RadialGradient }));
export const SVGDrawing = lazy(async () => ({ default: (await load()).SVGDrawing }));
