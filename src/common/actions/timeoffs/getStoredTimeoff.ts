/*
 * Finds the stored record of a time off by its formatted id; a missing, zero or unknown id gives
 * undefined.
 */
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { formatTimeoffId } from '../../lib/formatters';
import type { ReduxState } from '../../state/reduxState';

export const getStoredTimeoff = (
  { timeoffs }: Pick<ReduxState, 'timeoffs'>,
  { timeoff_id }: { timeoff_id?: number | string | undefined },
): StoredTimeoff | undefined =>
  timeoff_id ? timeoffs.timeoffs[formatTimeoffId({ timeoff_id })] : undefined;
