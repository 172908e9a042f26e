import { config } from '@/libs/config/config';
import type { EngineProps } from '../../../types/engine';
import { getMinHeightHours } from './getMinHeightHours';

/** In the desktop timer all entries are equally high. */
export const getLogTimeItemHeight = (hours: number, props: EngineProps): number =>
  config.fixedHourHeight || Math.max(hours, getMinHeightHours(props));
