/*
 * Draws the insides of schedule items without the schedule around them. task, entry and timeoff
 * build items from defaults and the fields that a state adds; Box sizes a frame by the item's
 * hours and fills it with what getBoxInner returns. That call runs within drawInGrid, which
 * overrides a setting of the shared config for just as long. Items point into RECORDS by id, so an
 * id used in a state has to be there.
 */
import type {
  BoxItem,
  BoxRecords,
  BoxView,
} from '@/common/components/Schedule/Cell/MainCell/Item/box/BoxItem';
import { getBoxInner } from '@/common/components/Schedule/Cell/MainCell/Item/box/getBoxInner';
import { entityItemBox } from '@/common/components/Schedule/Cell/MainCell/Item/entityItem.css';
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { config } from '@/libs/config/config';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { Entry } from '../Entry';

/**
 * Project 2 is the inactive one, for the archived task. Phase 5 belongs to the task with an empty
 * name.
 */
const RECORDS: BoxRecords = {
  projects: {
    1: { project_name: 'Website relaunch', client_name: 'Harbour Museum', active: true },
    2: { project_name: 'Audio guide', client_name: 'No Client', active: false },
  },
  phases: { 5: { phase_id: 5, phase_name: 'Templates', active: true } },
  timeoffTypes: { 1: { timeoff_type_name: 'Vacation', active: true } },
  user: { timeoff_approvals: true, prefs: {} },
};

const COLOR = '#1f3d63';
const BACKGROUND = '#cfe0f5';
/**
 * The same two colours are given as plain styles and as custom properties, so both ways of reading
 * them agree.
 */
const COLORS = {
  color: COLOR,
  backgroundColor: BACKGROUND,
  '--fg-color': COLOR,
  '--bg-color': BACKGROUND,
};

/** Draws as the grid does, where items are as high as their hours. */
const drawInGrid = <Drawn,>(draw: () => Drawn): Drawn => {
  // configurable is what allows the property to be deleted again. The override is gone as soon as
  // draw returns, so draw has to read the setting right away: a component that reads it when React
  // renders it later would miss it.
  Object.defineProperty(config, 'fixedHourHeight', { value: undefined, configurable: true });
  try {
    return draw();
  } finally {
    // In finally, so an error in draw doesn't leave the override behind for whatever else uses the
    // config.
    Reflect.deleteProperty(config, 'fixedHourHeight');
  }
};

type BoxProps = Partial<BoxView> & { item: BoxItem; dayWidth?: number };

/**
 * hourHeight is taken out for the frame's height and passed on to getBoxInner, so the box and its
 * contents reckon with the same scale.
 */
const Box = ({ item, dayWidth = DAY_WIDTH.DAY, hourHeight = 16, ...view }: BoxProps) => {
  // A full day off has no hours and is drawn as 6, which makes it 6 * 16 - 3 = 93 px high.
  const hours = item.entity.hours ?? 6;
  return (
    <div style={{ position: 'relative', width: dayWidth - 7, height: hours * hourHeight - 3 }}>
      <div className={entityItemBox} data-rounded data-is-start data-is-end style={COLORS}>
        {drawInGrid(() =>
          getBoxInner(dayWidth, 1, item, RECORDS, null, COLORS, { hourHeight, ...view }),
        )}
      </div>
    </div>
  );
};

/**
 * The fields come last, so a state can also blank a default, as name: '' does for the task named
 * after its phase.
 */
const task = (hours: number, fields: Partial<BoxItem['entity']> = {}): BoxItem => ({
  type: 'task',
  entity: { name: 'Design review', project_id: 1, start_time: '09:00', hours, ...fields },
});

/**
 * Unlike in task, the fields here go on the item itself and not on its entity, since flags such as
 * hasActiveTimer belong there. The type has to follow the spread, or it would stay 'task'.
 */
const entry = (hours: number, fields: Partial<BoxItem> = {}): BoxItem => ({
  ...task(hours, { start_time: null, notes: 'With the museum' }),
  type: 'loggedTime',
  ...fields,
});

const timeoff = (fields: Partial<BoxItem['entity']>): BoxItem => ({
  type: 'timeoff',
  y: 0,
  entity: { timeoff_id: 1, timeoff_type_id: 1, ...fields },
});

/**
 * Spread over tasks of 2, 3 and 6 hours, to show what still fits as the box gets lower.
 */
const BUSY = {
  repeat_state: 1,
  root_task_id: '1',
  notes: 'Bring the map',
  status: TaskStatusEnum.Complete,
} as const;

const REQUEST = { status: TimeoffStatuses.TENTATIVE, status_request: {} };

/**
 * Height decides much of what is seen here. An entry of 1 hour at 64 px an hour is 61 px high,
 * while one of 1.5 hours at the default 16 is 21 px, which leaves a single line.
 */
export default {
  title: 'Boxes of schedule items',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'a box cuts off what it has no room for',
  states: {
    'tasks of 2 to 6 hours': [2, 3, 4, 5, 6].map((hours) => <Box key={hours} item={task(hours)} />),
    'with all icons': [2, 3, 6].map((hours) => <Box key={hours} item={task(hours, BUSY)} />),
    'archived, synced, named after its phase': [
      <Box key="archived" item={task(5.5, { project_id: 2 })} />,
      <Box
        key="synced"
        item={task(5.5, { integration_status: 1, ext_calendar_event_name: 'Daily' })}
      />,
      <Box key="phase" item={task(5.5, { name: '', phase_id: 5 })} />,
    ],
    'a week’s days': [2, 4, 6].map((hours) => (
      <Box key={hours} dayWidth={DAY_WIDTH.WEEK} item={task(hours, BUSY)} />
    )),
    'a month’s days': [
      ...[2, 3, 4, 6, 7.5].map((hours) => (
        <Box key={hours} dayWidth={DAY_WIDTH.MONTH} item={task(hours, { notes: 'Map' })} />
      )),
      <Box key="timeoff" dayWidth={DAY_WIDTH.MONTH} item={timeoff({ full_day: 1 })} />,
    ],
    'logged time: an entry, locked, running, only offered': [
      entry(1),
      entry(1, { isInLockPeriod: true }),
      entry(1, { hasActiveTimer: true }),
      entry(1, { isTaskReference: true }),
    ].map((item, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
      <Box key={index} item={item} hourHeight={64} />
    )),
    'the same in one line': [
      entry(1.5),
      entry(1.5, { hasActiveTimer: true }),
      entry(1.5, { isTaskReference: true }),
    ].map((item, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above
      <Box key={index} item={item} />
    )),
    'a day off, asked for, a few hours': [
      <Box key="day" item={timeoff({ full_day: 1 })} />,
      <Box key="request" item={timeoff({ full_day: 1, ...REQUEST })} />,
      <Box key="hours" item={timeoff({ hours: 3, start_time: '13:30' })} />,
    ],
  },
} satisfies Entry;
