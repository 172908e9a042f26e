/*
 * Offers the synchronous calculation as a promise, so that a throw becomes a rejection.
 */
import type { CellColorsData } from '../types';
import { generateColors } from './cellColors';

export default class CellColorsCalculator {
  async generateColors(color: string): Promise<CellColorsData> {
    return generateColors(color);
  }
}
