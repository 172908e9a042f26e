import { hexToRgb } from '../../conversion/hexToRgb';
import type { ApcaLevel } from '../../types';
import { floorToHundredths } from '../floorToHundredths';
import { getLightnessContrast, getScreenLuminance } from './apca';

/** Contrast of a text on a background; 0 when either is no colour. */
export const getAPCAContrast = (background: string, text: string): number => {
  const backgroundRgb = hexToRgb(background);
  const textRgb = hexToRgb(text);
  if (!backgroundRgb || !textRgb) return 0;
  return floorToHundredths(
    getLightnessContrast(getScreenLuminance(textRgb), getScreenLuminance(backgroundRgb)),
  );
};

export const getAPCAContrastLevel = (contrastLc: number): ApcaLevel => {
  const magnitude = Math.abs(contrastLc);
  if (magnitude >= 90) return 'aaa-plus';
  if (magnitude >= 75) return 'aaa';
  if (magnitude >= 60) return 'aa';
  return magnitude >= 45 ? 'aa-large' : 'fail';
};
