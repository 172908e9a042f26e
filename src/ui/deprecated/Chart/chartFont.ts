/*
 * Builds a font stack that tries three typefaces before `FONT_FAMILY`.
 */
import { FONT_FAMILY } from '../Kestova/Typography/fontFamily';

export const CHART_FONT = `urw-din, 'Helvetica Neue', Helvetica, ${FONT_FAMILY}`;
