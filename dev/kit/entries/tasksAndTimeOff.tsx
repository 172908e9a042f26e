import type { ReactNode } from 'react';
import EntityItem from '@/common/components/Schedule/Cell/MainCell/Item/EntityItem';
import getTooltipContent, {
  getLinkIneligibleTooltip,
} from '@/common/components/Schedule/Cell/MainCell/Item/getTooltipContent';
import {
  itemActions,
  itemRecords,
  makeTaskItem,
  makeTimeoffItem,
  personRow,
} from '@/common/components/Schedule/testing/entityItems';
import { WEDNESDAY } from '@/common/dunavo/testing/records';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { RepeatState } from '@/libs/types/repeatState';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

/** The ends of an item are too far from the day's edges here for a month: they are the timer's. */
const inMonth = { isStart: false, isEnd: false };

type InGridProps = {
  item: CellItemOf<'task'> | CellItemOf<'timeoff'>;
  dayWidth?: number;
  hourHeight?: number;
  isFiltered?: boolean;
};

const inGrid = (
  label: string,
  { item, dayWidth = 245, hourHeight = 56, isFiltered }: InGridProps,
): ReactNode => (
  <ScheduleFrame
    key={label}
    width={dayWidth * item.w}
    height={Math.max((item.h ?? 2) * hourHeight, 24) + 4}
  >
    <EntityItem
      {...{ item, dayWidth, hourHeight }}
      row={personRow}
      actions={itemActions}
      reduxData={isFiltered ? { ...itemRecords, filters: [{}] } : itemRecords}
      isProjectPlanView
    />
  </ScheduleFrame>
);

const inTimer = (label: string, item: CellItemOf<'timeoff'>, height = 132): ReactNode => (
  <ScheduleFrame key={label} height={height} isTimer>
    <EntityItem
      item={item}
      row={personRow}
      reduxData={itemRecords}
      dayWidth={320}
      hourHeight={64}
      suvSingleDay={WEDNESDAY}
      actions={{ ...itemActions, isItemEditable: () => false, isItemTooltipEnabled: () => false }}
    />
  </ScheduleFrame>
);

const { Draft, Tentative, Complete } = TaskStatusEnum;

const busy = {
  repeat_state: RepeatState.Weekly,
  root_task_id: '12',
  notes: 'Start with the shop.\nThe blog can wait until all covers are there.',
  start_time: '09:00',
};

const tooltipOf = (item: InGridProps['item'], key: string) => (
  <div key={key} style={{ padding: 10, background: 'white', boxShadow: '0 1px 8px #0003' }}>
    {getTooltipContent(item, null, itemRecords, null)}
  </div>
);

export default {
  title: 'Tasks and time off',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'A box cuts off what it has no room for.',
  states: {
    tasks: [
      inGrid('plain', { item: makeTaskItem({}) }),
      inGrid('with marks', { item: makeTaskItem(busy) }),
      inGrid('archived', { item: makeTaskItem({ project_id: 2 }) }),
    ],
    'tentative, draft, complete': [Tentative, Draft, Complete].map((status) =>
      inGrid(`${status}`, { item: makeTaskItem({ status }) }),
    ),
    'selected, filtered out': [
      inGrid('selected', { item: makeTaskItem({}, { key: 'selected' }) }),
      inGrid('filtered out', { item: makeTaskItem({}), isFiltered: true }),
    ],
    'from one week to the next': [
      inGrid('start', { item: makeTaskItem({}, { w: 2, isEnd: false }), dayWidth: 90 }),
      inGrid('middle', {
        item: makeTaskItem({}, { w: 2, isStart: false, isEnd: false }),
        dayWidth: 90,
      }),
      inGrid('end', { item: makeTaskItem({}, { w: 2, isStart: false }), dayWidth: 90 }),
    ],
    'too low for rows, a month’s day': [
      inGrid('low', { item: makeTaskItem({}), hourHeight: 16 }),
      inGrid('low with marks', { item: makeTaskItem(busy), hourHeight: 16 }),
      inGrid('month', { item: makeTaskItem(busy, inMonth), dayWidth: 27 }),
      inGrid('low month', { item: makeTaskItem({}, inMonth), dayWidth: 27, hourHeight: 16 }),
      inGrid('month off', { item: makeTimeoffItem({ full_day: 1, hours: null }), dayWidth: 27 }),
    ],
    'time off': [
      inGrid('whole day', { item: makeTimeoffItem({ full_day: 1, hours: null }) }),
      inGrid('hours', { item: makeTimeoffItem({ start_time: '13:30' }, { y: 0 }) }),
      inGrid('requested', {
        item: makeTimeoffItem({ status: TimeoffStatuses.TENTATIVE, status_request: {} }),
      }),
      inGrid('filtered out', { item: makeTimeoffItem({}), isFiltered: true }),
    ],
    'time off in the timer': [
      inTimer('hours', makeTimeoffItem({ hours: 1 }, { y: 0.5, h: 1 })),
      inTimer('whole day', makeTimeoffItem({ full_day: 1, hours: null })),
      inTimer(
        'requested',
        makeTimeoffItem({ status: TimeoffStatuses.TENTATIVE, status_request: {} }),
      ),
    ],
    tooltips: [
      tooltipOf(makeTaskItem(busy), 'task'),
      tooltipOf(makeTimeoffItem({ timeoff_notes: 'Back on Thursday' }), 'timeoff'),
      <div
        key="link"
        style={{ padding: 10, background: 'white', boxShadow: '0 1px 8px #0003', fontSize: 14 }}
      >
        {getLinkIneligibleTooltip('IS_IN_PAST')}
      </div>,
    ],
  },
} satisfies Entry;
