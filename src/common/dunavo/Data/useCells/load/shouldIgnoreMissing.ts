import type { DataType } from '../../../types/entities';
import type { LoadOptions } from '../../../types/load';

/** Whether a load keeps the records of the type that it doesn't name. */
export const shouldIgnoreMissing = (
  { ignoreMissing }: Pick<LoadOptions, 'ignoreMissing'>,
  dataType: DataType,
): boolean =>
  typeof ignoreMissing === 'object' ? ignoreMissing[dataType] === true : Boolean(ignoreMissing);
