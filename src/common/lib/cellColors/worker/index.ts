import { wrap } from '../../../workerProxy';
import CellColorsCalculator from './cellColors.worker';

export const spawnCellStylesWorker = () => wrap(new CellColorsCalculator());
