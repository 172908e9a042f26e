import type { ComponentProps } from 'react';
import { ProjectRowStickyDates } from '@/common/components/Schedule/Cell/MainCell/ProjectRowDates/ProjectRowStickyDates';
import { loadItemColors, personRow } from '@/common/components/Schedule/testing/entityItems';
import { makeProjectRow, SampleWeeks } from '@/common/components/Schedule/testing/SampleWeeks';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeOneOff,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';
import { useWebApp } from '../schedule/useWebApp';

await switchFlagsOff();
loadItemColors();

const store = createCompanyStore('Olivia');
const createEngine = (person = {}) =>
  createTestEngine({
    mondayStart: true,
    hourHeight: 16,
    people: { [PERSON_ID]: makePerson(person) },
  });

const Weeks = (props: ComponentProps<typeof SampleWeeks>) => {
  useWebApp();
  return <SampleWeeks {...props} />;
};

const oneDay = (id: string, date: string, hours: number) =>
  makeTask(id, { start_date: date, end_date: date, hours, name: 'Page templates' });

const busy = createEngine();
busy.load('oneOff', [makeOneOff(1, '2024-05-11')]);
busy.load('timeoff', [makeTimeoff(1, { start_date: THURSDAY, end_date: THURSDAY })]);
busy.load('task', [
  makeTask('a', { end_date: WEDNESDAY, hours: 5 }),
  oneDay('b', TUESDAY, 5),
  oneDay('c', FRIDAY, 8),
  oneDay('d', '2024-05-11', 4),
]);

const newcomer = createEngine({ start_date: WEDNESDAY });
newcomer.load('task', [makeTask('e', { start_date: WEDNESDAY, hours: 6 })]);

const projectRow = { store, engine: createEngine(), height: 88 };

const view = {
  firstVisibleDate: MONDAY,
  firstVisibleDateWithMargin: TUESDAY,
  lastVisibleDateWithMargin: '2024-05-16',
  lastVisibleDate: '2024-05-17',
};
const drawStickyDates = (startDate: string, endDate: string, hourHeight = 16) => (
  <div key={startDate + endDate} style={{ width: 630, overflow: 'hidden' }}>
    <div style={{ width: 2000, height: 56, background: 'rgba(210, 210, 210, 0.3)' }}>
      <ProjectRowStickyDates {...{ ...view, startDate, endDate, hourHeight }} scrollToDate={noop} />
    </div>
  </div>
);

export default {
  title: 'Weeks of a row',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'texts of narrow tasks are cut',
  states: {
    'a full week, an extra day': <Weeks row={personRow} engine={busy} store={store} />,
    'a first day on Wednesday': <Weeks row={personRow} engine={newcomer} store={store} />,
    'still loading': (
      <Weeks
        row={personRow}
        engine={busy}
        store={store}
        cell={{ isColumnFetched: false }}
        height={80}
      />
    ),
    'for a printer': (
      <Weeks row={personRow} engine={busy} store={store} view={{ printMode: true }} />
    ),
    'a project’s days': <Weeks {...projectRow} row={makeProjectRow(TUESDAY, FRIDAY)} />,
    'of one day': <Weeks {...projectRow} row={makeProjectRow(TUESDAY, TUESDAY)} />,
    'in months, close and apart': [THURSDAY, '2024-05-14'].map((end) => (
      <Weeks
        key={end}
        {...projectRow}
        row={makeProjectRow(MONDAY, end)}
        weeks={2}
        cell={{ dayWidth: 27, hourHeight: 8 }}
      />
    )),
    'dates out of sight': [
      drawStickyDates('2024-04-01', '2024-06-10'),
      drawStickyDates('2024-04-01', '2024-05-03'),
      drawStickyDates('2024-06-03', '2025-01-10', 8),
    ],
  },
} satisfies Entry;
