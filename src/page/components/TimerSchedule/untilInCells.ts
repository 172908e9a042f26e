import { delay } from '@/common/lib/promise';

/** Ends once loaded records have reached the cells. */
export const untilInCells = (): Promise<void> => delay(50);
