type Point = [x: number, y: number];

interface Direction {
  start: Point;
  end: Point;
}

/** A theme's gradient names its direction by number. The points are shares of the painted box. */
export const LinearGradientDirection: [Direction, Direction, Direction, Direction] = [
  { start: [0, 0], end: [1, 1] },
  { start: [1, 0], end: [0, 1] },
  { start: [0, 0.5], end: [1, 0.5] },
  { start: [0.5, 0], end: [0.5, 1] },
];
