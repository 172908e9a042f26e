import { createElement, Fragment } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { setUserTimeFormatPref, UNSET_TIME_FORMAT_PREF } from '@/common/lib/time';
import { setDebugTaskNames } from '@/libs/web/debugTaskNames';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { BoxEntity } from './BoxItem';
import { getTextElements } from './getTextElements';

beforeEach(() => {
  setUserTimeFormatPref(UNSET_TIME_FORMAT_PREF);
  return () => setDebugTaskNames(false);
});

const RECORDS = {
  projects: {
    1: { project_name: 'Website', client_name: 'Acme', active: 1 },
    2: { project_name: 'Website', client_name: 'No Client', active: 0 },
    3: { project_name: 'Website', client_name: 'Acme', active: 0 },
  },
  phases: { 5: { phase_id: 5, phase_name: 'Phase 1', active: true } },
  timeoffTypes: { 1: { timeoff_type_name: 'Vacation', active: false } },
};

type View = { rows?: number; clock?: 12 | 24; logTimeView?: boolean; isTimer?: boolean };

/** Its rows with "|" between them, and "⇄" for the mark of an outside calendar. */
const read = (entity: BoxEntity, { rows = 1, clock = 12, logTimeView, isTimer }: View = {}) => {
  const companyPrefs = { time_format_24h: clock === 24 ? 1 : 0 } as const;
  const elements = getTextElements(
    entity,
    rows,
    17,
    RECORDS,
    companyPrefs,
    null,
    logTimeView,
    undefined,
    isTimer,
  );
  const { container } = renderInKit(createElement(Fragment, null, elements));
  for (const mark of container.querySelectorAll('svg')) mark.replaceWith('⇄');
  return Array.from(container.children, (row) => row.textContent?.trim()).join(' | ');
};

const TASK: BoxEntity = { name: 'Design review', project_id: 1, start_time: '09:00' };

test.each<[BoxEntity, View, string]>([
  [TASK, {}, '9am - Design review / Website / Acme'],
  [TASK, { clock: 24 }, '09:00 - Design review / Website / Acme'],
  [TASK, { logTimeView: true }, 'Design review / Website / Acme'],
  [TASK, { isTimer: true }, 'Design review / Website / Acme'],
  [TASK, { rows: 2 }, '9am - Design review | Website / Acme'],
  [TASK, { rows: 4 }, '9am - Design review | Website | Acme'],
  [{ start_time: '09:00' }, { rows: 2 }, '9am'],
  [{ project_id: 1, phase_id: 5 }, {}, 'Phase 1 / Website / Acme'],
  [{ project_id: 1, phase_id: 0 }, {}, 'Website / Acme'],
  [{ name: 'Design review', project_id: 2 }, {}, 'Design review / Website / (Archived)'],
  [{ name: 'Design review', project_id: 3 }, {}, 'Design review / Website / Acme (Archived)'],
  [{ logged_time_id: 'a', name: 'Old', task_name: 'New', project_id: 9 }, {}, 'New'],
])('%j in %j reads "%s"', (entity, view, text) => {
  expect(read(entity, view)).toBe(text);
});

test.each<[BoxEntity, View, string]>([
  [{ ...TASK, integration_status: 1 }, { rows: 2 }, '9am -  ⇄ Design review | Website / Acme'],
  [
    { name: 'Stand-up', ext_calendar_event_name: 'Daily', integration_status: 1 },
    {},
    'Daily ⇄ Stand-up',
  ],
  [{ project_id: 1, integration_status: 1 }, {}, '⇄ Website / Acme'],
  [{ project_id: 1, ext_calendar_event_name: 'Daily' }, {}, 'Daily / Website / Acme'],
])('items of an outside calendar: %j in %j reads "%s"', (entity, view, text) => {
  expect(read(entity, view)).toBe(text);
});

test('time off has one row at any height, and no time in the timer', () => {
  const timeoff: BoxEntity = { timeoff_id: 3, timeoff_type_id: 1, start_time: '13:30' };
  const view: View = { rows: 5, clock: 24, logTimeView: true };
  expect(read(timeoff, view)).toBe('13:30 - Vacation (Archived)');
  expect(read(timeoff, { isTimer: true })).toBe('Vacation (Archived)');
  expect(read({ timeoff_id: 3, timeoff_type_id: 8 })).toBe('');
});

test('names can show the id of their record', () => {
  setDebugTaskNames(true);
  expect(read({ ...TASK, task_id: 12 }, { isTimer: true })).toMatch(/^\[12\] Design review/);
});
