export const distance = (x1: number, y1: number, x2: number, y2: number): number =>
  Math.hypot(x2 - x1, y2 - y1);

/** The value's place in the range, from 0 at its start to 1 at its end. */
export const norm = (value: number, min: number, max: number): number =>
  (value - min) / (max - min);

export const lerp = (fraction: number, min: number, max: number): number =>
  (max - min) * fraction + min;

/** Takes the bounds in either order. */
export const clamp = (value: number, a: number, b: number): number =>
  Math.min(Math.max(value, Math.min(a, b)), Math.max(a, b));

/** Carries a value over from one range to the same place in another. */
export const map = (
  value: number,
  sourceMin: number,
  sourceMax: number,
  targetMin: number,
  targetMax: number,
  clamped = false,
): number => {
  if (sourceMin === sourceMax) return targetMax;
  const source = clamped ? clamp(value, sourceMin, sourceMax) : value;
  return lerp(norm(source, sourceMin, sourceMax), targetMin, targetMax);
};
