import type { EngineProps } from '../../../types/engine';

type View = Pick<EngineProps, 'hourHeight' | 'singleUserView' | 'suvSingleDay'>;

/** The least height of an item, in hours, at which it can still be read. */
export const getMinHeightHours = ({ hourHeight, singleUserView, suvSingleDay }: View): number => {
  if (singleUserView || suvSingleDay) return 0.5;
  if (hourHeight === 56 || hourHeight === 64) return 0.25;
  return hourHeight === 16 || hourHeight === 32 ? 1 : 2;
};
