import type { ReactNode } from 'react';
import { LockedDayItem } from '@/common/components/Schedule/Cell/MainCell/Item/LockedDayItem';
import { NonWorkDayItem } from '@/common/components/Schedule/Cell/MainCell/Item/NonWorkDayItem';
import { OneOffItem } from '@/common/components/Schedule/Cell/MainCell/Item/OneOffItem';
import { OvertimeItem } from '@/common/components/Schedule/Cell/MainCell/Item/OvertimeItem';
import { itemRecords, personRow } from '@/common/components/Schedule/testing/entityItems';
import { WEDNESDAY } from '@/common/dunavo/testing/records';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

const dayWidth = 90;
const HOUR_HEIGHT = 16;

const locked = { row: personRow, reduxData: itemRecords, dayWidth };
const nonWorkDay = { row: personRow, actions: { onNonWorkDayClick: noop }, dayWidth };
const overtime = { dayWidth, hourHeight: HOUR_HEIGHT };

/** A free day beside each kind of marked one. */
const inWeek = (markers: ReactNode) => (
  <ScheduleFrame width={4 * dayWidth} height={6 * HOUR_HEIGHT}>
    {markers}
  </ScheduleFrame>
);

export default {
  title: 'Marked days',
  group: 'Schedule',
  isAlwaysLight: true,
  states: {
    'without work, and worked on all the same': inWeek(
      <>
        <NonWorkDayItem {...nonWorkDay} item={{ x: 0, w: 1 }} />
        <NonWorkDayItem {...nonWorkDay} item={{ x: 2, w: 2 }} />
        <OneOffItem item={{ x: 3, w: 1 }} dayWidth={dayWidth} />
      </>,
    ),
    'locked, and while an item on it is resized': inWeek(
      <>
        <LockedDayItem {...locked} item={{ x: 0 }} />
        <LockedDayItem {...locked} item={{ x: 1 }} isEntityResizing />
        <LockedDayItem {...locked} item={{ x: 2 }} />
      </>,
    ),
    'overtime, and what a resize would reach': inWeek(
      <>
        <OvertimeItem {...overtime} item={{ x: 0, w: 1, y: 4 }} />
        <OvertimeItem {...overtime} item={{ x: 2, w: 1, y: 4 }} isForced />
      </>,
    ),
    'worked on all the same, in the timer': (
      <ScheduleFrame height={120} isTimer>
        <OneOffItem item={{ x: 0, w: 1 }} dayWidth={320} suvSingleDay={WEDNESDAY} />
      </ScheduleFrame>
    ),
  },
} satisfies Entry;
