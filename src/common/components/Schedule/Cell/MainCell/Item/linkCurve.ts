export type Point = { x: number; y: number };

/** In px; below it the line makes a loop. */
const MIN_HALF_GAP = 33;
const LOOP_AFTER_START = 53;
const LOOP_BEFORE_END = 73;

const halve = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** The two control points of the line: it leaves to the right, and comes in from the left. */
export const bezier = (from: Point, to: Point): [Point, Point] => {
  const middle = (from.x + to.x) * 0.5;
  const isTight = from.y !== to.y && middle - from.x < MIN_HALF_GAP;
  return [
    { x: isTight ? Math.max(middle, from.x + LOOP_AFTER_START) : middle, y: from.y },
    { x: isTight ? Math.min(middle, to.x - LOOP_BEFORE_END) : middle, y: to.y },
  ];
};

export const getPath = (from: Point, to: Point): string => {
  const [first, second] = bezier(from, to);
  return `M ${from.x},${from.y} C ${first.x} ${first.y} ${second.x} ${second.y} ${to.x},${to.y}`;
};

/** The head, whose tip goes 1 px into the bar. */
export const getArrowPath = ({ x, y }: Point): string =>
  `M ${x - 8},${y - 4} L ${x - 8},${y + 4} L ${x + 1},${y} Z`;

/** Halfway along the line. */
export const bezierMidpoint = (from: Point, to: Point, first: Point, second: Point): Point => {
  const middle = halve(first, second);
  return halve(halve(halve(from, first), middle), halve(middle, halve(second, to)));
};
