/*
 * Builds a new calculator on each call, which `wrap` returns unchanged.
 */
import CellColorsCalculator from './cellColors.worker';
import { wrap } from './workerProxy';

export const spawnCellStylesWorker = () => wrap(new CellColorsCalculator());
