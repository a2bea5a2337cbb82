export { RadialGradient } from './RadialGradient';
export { SVGDrawing } from './SVGDrawing';
