/*
 * Shows what the schedule draws besides its tasks: selected days, the places where a dragged task
 * would land, and statuses with their tooltips. Sample items carry their own column and width, and
 * a frame five days wide stands in place of the grid. One list of statuses feeds both the bars and
 * the tooltips, so a change to it shows up in two states.
 */
import type { ReactNode } from 'react';
import { PlaceholderItem } from '@/common/components/Schedule/Cell/MainCell/Item/PlaceholderItem';
import StatusItem, {
  getTooltipContent,
} from '@/common/components/Schedule/Cell/MainCell/Item/StatusItem';
import {
  itemActions,
  itemRecords,
  makeStatusItem,
  makeTaskItem,
} from '@/common/components/Schedule/testing/entityItems';
import { MONDAY, WEDNESDAY } from '@/common/dunavo/testing/records';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';
import { useWebApp } from '../schedule/useWebApp';

const DAY_WIDTH = 90;

/**
 * Five days of 90 pixels make a frame 450 wide. The hook runs here, within a component, because
 * hooks can't be called while the states are being built.
 */
const Week = ({ children }: { children: ReactNode }) => {
  useWebApp();
  return (
    <ScheduleFrame width={5 * DAY_WIDTH} height={100}>
      {children}
    </ScheduleFrame>
  );
};

/**
 * Columns count from 0, so x 1 and w 3 take up the second to the fourth day.
 */
const selection: CellItemOf<'selection'> = {
  ...{ type: 'selection', cellKey: 'person-7:0', key: 'selection', entityId: -1, x: 1, w: 3 },
  entity: { start_date: MONDAY, end_date: WEDNESDAY },
};

const placing = {
  dayWidth: DAY_WIDTH,
  hourHeight: 16,
  actions: { ...itemActions, linkDelete: noop },
};

/**
 * The column also serves as the React key in both states that use the list, so no two statuses may
 * share one. They cover the sample's defaults, a name and colour of its own, and no colour at all.
 */
const statuses = [
  makeStatusItem({}, { x: 0 }),
  makeStatusItem({ status_name: 'At the fair', color: 'd24023' }, { x: 2 }),
  makeStatusItem({ color: undefined }, { x: 4 }),
];

/**
 * The dragged tasks are keyed by y and need different ones. The third begins at column 2 and is 3
 * wide, so it reaches the end of the week at 5, where isEnd false marks it as going on.
 */
export default {
  title: 'Statuses and selections',
  group: 'Schedule',
  isAlwaysLight: true,
  states: {
    'selected days': (
      <Week>
        <PlaceholderItem {...placing} item={selection} fullDay />
      </Week>
    ),
    'where a dragged task would land: here, from the week before, into the next': (
      <Week>
        {[
          makeTaskItem({}, { w: 2 }),
          makeTaskItem({}, { w: 2, y: 2, isStart: false }),
          makeTaskItem({}, { x: 2, w: 3, y: 4, isEnd: false }),
        ].map((item) => (
          <PlaceholderItem key={item.y} {...placing} item={item} fullDay={false} />
        ))}
      </Week>
    ),
    statuses: (
      <Week>
        {statuses.map((item) => (
          <StatusItem
            key={item.x}
            {...{ item, dayWidth: DAY_WIDTH }}
            actions={itemActions}
            user={itemRecords.user}
          />
        ))}
      </Week>
    ),
    'tooltips of statuses': statuses.map((item) => (
      <div key={item.x} style={{ padding: 10, background: 'white', boxShadow: '0 1px 8px #0003' }}>
        {getTooltipContent(item)}
      </div>
    )),
  },
} satisfies Entry;
