export interface DrawingProps {
  /** An SVG document. */
  xml: string;
  width: number | `${number}%`;
  height: number | `${number}%`;
  /** For every shape that has no colour of its own. */
  fill?: string;
}
