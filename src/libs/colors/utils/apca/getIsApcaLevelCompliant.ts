import type { ApcaLevel } from '../../types';

/** Whether text of ordinary size is readable at this level. */
export const getIsAPCALevelCompliant = (level: ApcaLevel | null | undefined): boolean =>
  level === 'aa' || level === 'aaa' || level === 'aaa-plus';
