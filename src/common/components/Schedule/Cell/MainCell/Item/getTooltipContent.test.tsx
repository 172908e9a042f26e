/*
 * Tests what an item's tooltip says: its line of texts, its hours, its notes and its icons, and
 * also that a link's own start gets no message. The content is rendered on its own and read back
 * through the class names of its parts, against a shared set of records for projects, phases and
 * time off types.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { WEDNESDAY } from '@/common/dunavo/testing/records';
import { config } from '@/libs/config/config';
import { RepeatState } from '@/libs/types/repeatState';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { renderInKit } from '@/ui/testing/renderInKit';
import { itemRecords, makeTaskItem, makeTimeoffItem } from '../../../testing/entityItems';
import { tooltipLeft, tooltipLeftContent, tooltipRight } from './entityItemTooltip.css';
import getTooltipContent, { getLinkIneligibleTooltip } from './getTooltipContent';

type Item = Parameters<typeof getTooltipContent>[0];
type RowMeta = Parameters<typeof getTooltipContent>[1];

let isTimer = false;
beforeEach(() => {
  isTimer = false;
  // The getter reads `isTimer` on each access, so a test can switch to the timer halfway by
  // setting the variable.
  vi.spyOn(config, 'isNativeTimerApp', 'get').mockImplementation(() => isTimer);
});

const read = (item: Item, rowMeta: RowMeta = null) => {
  const content = getTooltipContent(item, rowMeta, itemRecords, null);
  const { container } = renderInKit(content);
  const find = (classes: string) => container.getElementsByClassName(classes)[0];
  // The first child is the text node alone, which keeps the notes in the paragraph after it out of
  // `text`.
  return {
    text: find(tooltipLeft)?.firstChild?.textContent,
    notes: find(tooltipLeftContent)?.textContent,
    hours: find(tooltipRight)?.textContent,
    icons: find(tooltipRight)?.querySelectorAll('svg').length,
  };
};

const UNNAMED = { name: '' };

// Without a name the phase steps in, and without a phase the texts begin with the project. Project
// 9 isn't among the records, so of that task only the time is left.
it.each<[string, Item]>([
  ['Page templates / Website relaunch / Alder Books', makeTaskItem()],
  [
    '9am - Design / Website relaunch / Alder Books',
    makeTaskItem({ ...UNNAMED, phase_id: 5, start_time: '09:00' }),
  ],
  ['Website relaunch / Alder Books', makeTaskItem(UNNAMED)],
  ['Page templates / Audio guide / (Archived)', makeTaskItem({ project_id: 2 })],
  ['Page templates / Website relaunch / Alder Books (Archived)', makeTaskItem({ phase_id: 6 })],
  ['9am', makeTaskItem({ ...UNNAMED, project_id: 9, start_time: '09:00' })],
  ['1:30pm - Vacation', makeTimeoffItem({ start_time: '13:30' })],
  ['Jury duty (Archived)', makeTimeoffItem({ timeoff_type_id: 2 })],
])('says "%s"', (text, item) => {
  expect(read(item).text).toBe(text);
});

// The start time is held back as well, since it would stand there without a type.
it('shows of a time off without a known type its hours and notes alone', () => {
  const lost = makeTimeoffItem({ timeoff_type_id: 9, start_time: '09:00', timeoff_notes: 'Sea' });
  const { container } = renderInKit(getTooltipContent(lost, null, itemRecords, null));
  expect(container.textContent).toBe('Sea2h');
});

describe('hours', () => {
  // Wednesday has 8 hours and other days 1, so a lookup by the wrong date would show: three full
  // days make 3 * 8 = 24h.
  const rowMeta = { getDailyWorkHours: (day: string) => Array(7).fill(day === WEDNESDAY ? 8 : 1) };
  const fullDays = { full_day: 1 as const, hours: null, length: 3 };

  // Part-day hours are multiplied by the length too, 4 * 2 = 8h. Three times 0.333 is 0.999 and
  // has to read as 1h, and a length of 0 still counts as one day.
  it.each<[string, string, Item]>([
    ['24h', '24:00h', makeTimeoffItem(fullDays, { x: 3 })],
    ['24h', '24:00h', makeTimeoffItem(fullDays, { x: 0 })],
    ['8h', '08:00h', makeTimeoffItem({ hours: 4, length: 2 })],
    ['1h', '01:00h', makeTimeoffItem({ hours: 0.333, length: 3 })],
    // On a day without work.
    ['2h', '02:00h', makeTaskItem({ length: 0 })],
    ['7.5h', '07:30h', makeTaskItem({ hours: 7.5 })],
  ])('add up to %s, in the timer %s', (inGrid, inTimer, item) => {
    expect(read(item, rowMeta).hours).toBe(inGrid);
    isTimer = true;
    expect(read(item, rowMeta).hours).toBe(inTimer);
  });
});

it('shows the start of the notes, and a mark for whatever is special', () => {
  const special = makeTaskItem({
    notes: 'x'.repeat(300),
    integration_status: 1,
    repeat_state: RepeatState.Weekly,
    root_task_id: '12',
    status: TaskStatusEnum.Complete,
  });
  // Of 300 characters 250 remain, and the four icons stand for sync, repetition, link and
  // completion.
  expect(read(special)).toMatchObject({ notes: 'x'.repeat(250), icons: 4 });
  expect(read(makeTaskItem())).toMatchObject({ notes: undefined, icons: 0 });
});

it('has no words for the start of the link', () => {
  expect(getLinkIneligibleTooltip('IS_SELF')).toBeUndefined();
});
