import { ProjectStatus } from '@/libs/types/project';
import { formatToDbString } from '../../lib/budget/helpers/formatToDbString';

type FormAmount = string | number | null | undefined;

/** Amounts are held as the user reads them, "1,234.5"; the service takes "1234.5". */
export const toServiceAmount = <Value extends FormAmount>(amount: Value) =>
  typeof amount === 'string' && amount !== '' ? formatToDbString(amount) : amount;

export const toFlag = (value: unknown): 0 | 1 => (value ? 1 : 0);

/** An absent flag stays out of the request, and the service leaves it as it is. */
export const toKnownFlag = (value: unknown) => (value === undefined ? undefined : toFlag(value));

/** The flag that goes with a status. */
export const toTentative = (status: ProjectStatus | undefined) =>
  toFlag(status === ProjectStatus.Tentative);
