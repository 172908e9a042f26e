/*
 * Builds a flat list of working time for one person, dated by the week offsets -2, -1 and 0 of the
 * calendar it is given. A row holds the person, a number that matches a task_meta_id in
 * schedule.ts, the day, and the time as either hours or start and end spans. A task id and a note
 * may follow; where there is a note but no task, null keeps the place of the id.
 */
import type { Calendar } from './calendar';
import type { Row, Span } from './loggedTime';

/**
 * Matches the 4 in the people_ids of schedule.ts: tasks 1002, 1007 and 1015, which rows below
 * name, include it.
 */
export const SAM = 4;
/** Monday's task; those of the next days follow. */
export const TEMPLATES = 1110;
/**
 * Used with AFTERNOON on both Tuesday and Friday of week 0, so a change here moves two days. The
 * pair makes 1:26:45 + 1:52:41 = 3:19:26.
 */
const MORNING: Span = ['09:04:20', '10:31:05'];
const AFTERNOON: Span = ['13:10:00', '15:02:41'];

/** Sam's last three weeks; the earliest is locked. */
export const samsRows = ({
  monday,
  tuesday,
  wednesday,
  thursday,
  friday,
  saturday,
}: Calendar): Row[] => [
  [SAM, 203, monday(-2), 3, 1015],
  [SAM, 101, monday(-2), 4.5, null, 'Two bookshops and a library.'],
  [SAM, 203, tuesday(-2), 3.5, 1015],
  [SAM, 101, tuesday(-2), [['13:05:10', '17:20:45']]],
  [SAM, 203, wednesday(-2), 2.75, 1015],
  [SAM, 101, wednesday(-2), 4],
  [SAM, 203, thursday(-2), [['09:10:30', '12:15:00']], 1015],
  [SAM, 401, thursday(-2), 4],
  [SAM, 203, friday(-2), 3, 1015],
  [SAM, 101, friday(-2), 3.5, null, 'Notes are with Priya.'],

  [SAM, 601, monday(-1), 0.25, 1002],
  [SAM, 103, monday(-1), [['09:50:12', '15:05:50']], 1007],
  [SAM, 203, monday(-1), 1.5],
  [SAM, 103, tuesday(-1), [['09:04:20', '13:51:05']], 1007, 'The shelf scrolls sideways now.'],
  [SAM, 201, tuesday(-1), [['14:55:00', '17:10:20']]],
  [SAM, 103, wednesday(-1), 6, 1007],
  [SAM, 401, wednesday(-1), 1.5],
  [SAM, 103, thursday(-1), [['10:02:40', '15:30:10']], 1007],
  [SAM, 203, thursday(-1), 1.75],
  [SAM, 201, friday(-1), [['09:12:05', '12:40:00']], null, 'Went home at one.'],
  [SAM, 203, saturday(-1), 2, null, 'No orders since noon: a certificate had run out.'],

  [SAM, 601, monday(0), 0.25, 1002],
  [SAM, 102, monday(0), [['09:55:00', '13:40:30']], TEMPLATES],
  [SAM, 201, monday(0), [['14:40:12', '17:25:50']], null, 'Cards work, vouchers don’t yet.'],
  [SAM, 102, tuesday(0), [MORNING, AFTERNOON], TEMPLATES + 1],
  [SAM, 201, tuesday(0), [['10:40:12', '12:25:50']]],
  [SAM, 401, tuesday(0), 1.5],
  [SAM, 102, wednesday(0), [['09:15:00', '13:05:30']], TEMPLATES + 2, 'Waiting for the prices.'],
  [SAM, 203, wednesday(0), 2.5],
  [SAM, 102, thursday(0), 4.25, TEMPLATES + 3],
  [SAM, 401, thursday(0), [['14:00:20', '15:35:00']]],
  [SAM, 201, thursday(0), 1.25],
  [SAM, 102, friday(0), [MORNING, AFTERNOON], TEMPLATES + 4],
  [SAM, 203, friday(0), 2.75],
];
