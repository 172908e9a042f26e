import { useMemo } from 'react';
import { getLoggedTimeHours } from '@/common/dunavo/Data/getLoggedTimeHours';
import type { CellItem } from '@/common/dunavo/types/cell';
import { formatDecimalHoursAsClockTime } from '@/libs/hours/decimalHours';
import { displayHoursFormatIsTime } from '@/libs/hours/hoursDisplayFormat';
import IconLogged from '@/ui/deprecated/Kestova/Icons/Icon/IconLogged';
import { loggedHours } from './topCell.css';
import { useTopCellDunavoData } from './useTopCellDunavoData';

type LoggedHoursProps = {
  /** Of the user's week. */
  items?: readonly CellItem[];
  dayIndex: number;
};

/** What the user has logged on a day. */
export const LoggedHours = ({ items, dayIndex }: LoggedHoursProps) => {
  const data = useTopCellDunavoData();
  const { logged } = getLoggedTimeHours(items, data, dayIndex);
  const { prefs } = data.user;
  const text = useMemo(
    () => (displayHoursFormatIsTime(prefs) ? formatDecimalHoursAsClockTime(logged) : `${logged}h`),
    [prefs, logged],
  );
  return (
    <span className={loggedHours} data-has-loggedtime={logged > 0}>
      {logged > 0 && <IconLogged size={15} />}
      {text}
    </span>
  );
};
