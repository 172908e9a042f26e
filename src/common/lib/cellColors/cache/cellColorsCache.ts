import type { CellColorsData } from '../types';

/** One for the page, by colour text. */
export const cellColorsCache: Pick<Map<string, CellColorsData>, 'get' | 'set'> = new Map();
