/*
 * Measures a text colour on a background and grades the figure; swapping the two arguments changes
 * the result.
 */
import type { ColorContrast } from '../types';
import { getAPCAContrast, getAPCAContrastLevel } from './apca/getApcaContrast';

export const getContrast = (background: string, text: string): ColorContrast => {
  const contrastLc = getAPCAContrast(background, text);
  return { contrastLc, levelLc: getAPCAContrastLevel(contrastLc) };
};
