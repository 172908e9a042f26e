import { hexToHsl } from '../conversion/hexToHsl';
import { hslToHex } from '../conversion/hslToHex';
import type { ColorTone } from '../types';
import { floorToHundredths } from './floorToHundredths';
import { getContrast } from './getContrast';

const DARKEST_PERCENT = 8;
const LIGHTEST_PERCENT = 100;

/** The colour in steps of one percent of lightness, from its own to the darkest or the lightest. */
export const getColorTones = (color: string, direction: 'darker' | 'lighter'): ColorTone[] => {
  const [hue, saturation, lightness] = hexToHsl(color) ?? [0, 0, 0];
  const change = direction === 'darker' ? -1 : 1;
  const tones: ColorTone[] = [];
  let percent = floorToHundredths(lightness) * 100;
  while (direction === 'darker' ? percent >= DARKEST_PERCENT : percent <= LIGHTEST_PERCENT) {
    const tone = hslToHex(hue, saturation, percent / 100);
    tones.push({ color: tone, ...getContrast(color, tone) });
    percent += change;
  }
  return tones;
};
