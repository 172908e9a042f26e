import type { EngineProps } from '../../../types/engine';
import { getMinHeightHours } from './getMinHeightHours';

/** In steps of a quarter of an hour. */
export const getPersonItemHeight = (hours: number, props: EngineProps): number =>
  Math.round(Math.max(hours, getMinHeightHours(props)) * 4) / 4;
