import { hexToHsl } from '@/libs/colors/conversion/hexToHsl';
import { hexToRgb } from '@/libs/colors/conversion/hexToRgb';
import { hslToHex } from '@/libs/colors/conversion/hslToHex';
import { rgbToHex } from '@/libs/colors/conversion/rgbToHex';
import type { ColorStep, ColorTone } from '@/libs/colors/types';
import { getIsAPCALevelCompliant } from '@/libs/colors/utils/apca/getIsApcaLevelCompliant';
import { getContrast } from '@/libs/colors/utils/getContrast';
import { lighten } from '@/libs/colors/utils/lighten';

const FADING = 0.65;

const getLightestReadableTone = (background: string): ColorTone => {
  const [hue, saturation] = hexToHsl(background) ?? [0, 0];
  const getTone = (percent: number): ColorTone => {
    const color = hslToHex(hue, saturation, percent / 100);
    return { color, ...getContrast(background, color) };
  };
  let percent = 100;
  let tone = getTone(percent);
  while (percent > 0 && !getIsAPCALevelCompliant(tone.levelLc)) {
    percent -= 1;
    tone = getTone(percent);
  }
  return tone;
};

export const getCompletedColors = ({ color }: Pick<ColorStep, 'color'>) => {
  const background = rgbToHex(lighten(hexToRgb(color) ?? [0, 0, 0], FADING));
  return {
    backgroundCompleted: { color: background },
    foregroundCompleted: getLightestReadableTone(background),
  };
};
