import type { Rgb } from '@/libs/colors/types';
import { lighten } from '@/libs/colors/utils/lighten';

/** The opaque colour that looks like the given one drawn at that opacity on white. */
export const fakeOpacity = (red: number, green: number, blue: number, opacity: number): Rgb =>
  lighten([red, green, blue], 1 - opacity);
