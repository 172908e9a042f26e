import type { MouseEvent } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { RowLockedDay } from '@/common/dunavo/types/rowMeta';
import { Rights } from '@/common/lib/acl/rights';
import type { RightsUser } from '@/common/lib/acl/types';
import { getPeopleMap } from '@/common/selectors/people/people';
import { useAppSelectorStrict } from '@/common/store';
import type { DateText } from '@/libs/types/dateText';
import { getDayMarkerBox } from './getDayMarkerBox';
import { lockedDayItem } from './lockedDayItem.css';

type LockedDayItemProps = {
  item: Pick<RowLockedDay, 'x'>;
  dayWidth: number;
  suvSingleDay?: DateText | '' | null;
  /** An item that begins on the day is being made longer or shorter. */
  isEntityResizing?: boolean;
  row: ScheduleRow;
  reduxData: { user: RightsUser };
};

const NO_PROJECT_KNOWN = [
  'isLoggedTimeProjectOwner',
  'onLoggedTimeProjectTeam',
  'loggedTimeProjectIsCommon',
];

/** Greys a day whose logged time is locked, and keeps presses from the cell of who may not log. */
export const LockedDayItem = ({
  item: { x },
  dayWidth,
  suvSingleDay,
  isEntityResizing = false,
  row,
  reduxData: { user },
}: LockedDayItemProps) => {
  const person = useAppSelectorStrict((state) =>
    row.type === 'person' ? getPeopleMap(state)[row.peopleId] : undefined,
  );

  const stopUnlessLoggable = (event: MouseEvent) => {
    const entity = { isInLockPeriod: true };
    const ignore = NO_PROJECT_KNOWN;
    if (!Rights.canCreateLoggedTime(user, { person, entity, ignore })) event.stopPropagation();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a part of the schedule's ground
    <div
      className={lockedDayItem}
      data-is-entity-resizing={isEntityResizing}
      style={getDayMarkerBox({ x }, dayWidth, suvSingleDay)}
      onMouseDown={stopUnlessLoggable}
    />
  );
};
