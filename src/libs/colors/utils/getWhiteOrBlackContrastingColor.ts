/*
 * Picks white or black as the text on a background. White is measured first and wins if compliant,
 * without a look at black; black is returned whatever its level.
 */
import type { ColorTone } from '../types';
import { getIsAPCALevelCompliant } from './apca/getIsApcaLevelCompliant';
import { getContrast } from './getContrast';

/**
 * Callers compare a result with this to learn which of the two was picked.
 */
export const WHITE = '#ffffff';
const BLACK = '#000000';

/** White wherever it is readable. */
export const getWhiteOrBlackContrastingColor = (background: string): ColorTone => {
  const white = { color: WHITE, ...getContrast(background, WHITE) };
  if (getIsAPCALevelCompliant(white.levelLc)) return white;
  return { color: BLACK, ...getContrast(background, BLACK) };
};
