import type { ComponentType } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { BoxItem, BoxRecords, BoxUser } from './BoxItem';
import { getBoxInner } from './getBoxInner';
import { getIconElements } from './getIconElements';

beforeEach(() => {
  vi.spyOn(config, 'fixedHourHeight', 'get').mockReturnValue(undefined);
});

const USER: BoxUser = { timeoff_approvals: true, prefs: {} };

const RECORDS: BoxRecords = {
  projects: { 1: { project_name: 'Website', client_name: 'Acme', active: true } },
  phases: { 5: { phase_id: 5, phase_name: 'Phase', active: true } },
  timeoffTypes: { 1: { timeoff_type_name: 'Vacation', active: true } },
  user: USER,
};

const NOTED = { name: 'Design review', project_id: 1, notes: 'Bring the map' };
const LINKED = { ...NOTED, repeat_state: 1, root_task_id: '4' } as const;
const REQUEST = { timeoff_id: 3, status: TimeoffStatuses.TENTATIVE, status_request: {} };

const readIcons = (item: BoxItem, user = USER) =>
  getIconElements(item, 'black', null, user)
    .map(({ key, type }) => (key === 'request' ? (type as ComponentType).name : key))
    .join(' ');

test.each<[string, BoxItem, string]>([
  ['a linked task that repeats', { type: 'task', entity: LINKED }, 'repeat link notes'],
  ['a complete task', { type: 'task', entity: { status: TaskStatusEnum.Complete } }, 'complete'],
  ['a request', { type: 'timeoff', entity: REQUEST }, 'Bell3'],
  [
    'a declined one',
    { type: 'timeoff', entity: { ...REQUEST, status: TimeoffStatuses.DECLINED } },
    'Bell3Reject',
  ],
  [
    'tentative time off that nobody asked for',
    { type: 'timeoff', entity: { ...REQUEST, status_request: null } },
    '',
  ],
  ['a locked entry', { type: 'loggedTime', isInLockPeriod: true, entity: {} }, 'lock'],
  [
    'a locked entry that is being resized',
    { type: 'loggedTime', isInLockPeriod: true, entity: { isResizingVertically: true } },
    '',
  ],
])('%s is marked: %s', (_, item, icons) => {
  expect(readIcons(item)).toBe(icons);
});

test('requests are marked only where time off needs an approval', () => {
  const user = { ...USER, timeoff_approvals: false };
  expect(readIcons({ type: 'timeoff', entity: REQUEST }, user)).toBe('');
});

/** The texts in the order of the document, with "•" for each icon. */
const read = (dayWidth: number, item: BoxItem, hourHeight = 16) => {
  const styles = { color: 'black', backgroundColor: 'white' };
  const box = getBoxInner(dayWidth, 1, item, RECORDS, null, styles, { hourHeight });
  const { container } = renderInKit(box);
  for (const icon of container.querySelectorAll('svg')) icon.replaceWith('•');
  const walker = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
  const texts: string[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode.textContent ?? '');
  return texts.join(' ').trim().replace(/\s+/g, ' ');
};

const MONTH = 27;
const WEEK = 90;

test.each<[string, BoxItem, string]>([
  ['one row', { type: 'task', entity: { ...NOTED, hours: 3 } }, '3h •'],
  ['six', { type: 'task', entity: { ...LINKED, hours: 5.5 } }, '5.5 • • • W D'],
  [
    'six, nameless',
    { type: 'task', entity: { hours: 5.5, project_id: 1, phase_id: 5 } },
    '5.5 P A W',
  ],
  ['none', { type: 'task', entity: { ...NOTED, hours: 1 } }, '1h'],
  [
    'a day off',
    { type: 'timeoff', entity: { timeoff_id: 3, timeoff_type_id: 1, full_day: 1 } },
    'V',
  ],
])('a day of the month view with room for %s, from its foot up', (_, item, text) => {
  expect(read(MONTH, item)).toBe(text);
});

test.each<[string, BoxItem, string]>([
  ['a task', { type: 'task', entity: { hours: 1.5, name: 'Plan' } }, '1.5h Plan'],
  ['logged time', { type: 'loggedTime', entity: { hours: 1.5, name: 'Plan' } }, '• 01:30 Plan'],
  [
    'a running timer',
    { type: 'loggedTime', hasActiveTimer: true, entity: { hours: 1.5, name: 'Plan' } },
    '• Timer running... Plan',
  ],
  [
    'an offer to log',
    { type: 'loggedTime', isTaskReference: true, entity: { hours: 1.5, name: 'Plan' } },
    'Plan',
  ],
])('%s that is too low for rows stands in one line', (_, item, text) => {
  expect(read(WEEK, item)).toBe(text);
});

test('an offer to log shows its hours without the mark of logged time', () => {
  const item = { type: 'loggedTime', entity: { hours: 4, name: 'Plan' } };
  expect(read(WEEK, item)).toBe('Plan • 04:00');
  expect(read(WEEK, { ...item, isTaskReference: true })).toBe('Plan 04:00');
});
