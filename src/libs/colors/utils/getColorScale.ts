import { subtractOperation } from '@/libs/utils/numbers';
import { hexToHsl } from '../conversion/hexToHsl';
import { hslToHex } from '../conversion/hslToHex';

const findClosest = (colors: readonly string[], lightness: number): number => {
  const distances = colors.map((color) => Math.abs((hexToHsl(color)?.[2] ?? 0) - lightness));
  return distances.indexOf(Math.min(...distances));
};

/**
 * The colour's hue in at least two shades between two lightnesses, the lightest first. The colour
 * itself stands in place of the shade that comes closest to it.
 */
export const getColorScale = (
  color: string,
  total = 10,
  min = 0,
  max = 1,
): string[] | undefined => {
  const hsl = hexToHsl(color);
  if (!hsl) return undefined;
  const [hue, saturation, lightness] = hsl;
  const step = subtractOperation(max, min) / (total - 1);
  const scale = Array.from({ length: total }, (_, index) =>
    hslToHex(hue, saturation, (total - 1 - index) * step + min),
  );
  return scale.includes(color) ? scale : scale.with(findClosest(scale, lightness), color);
};
