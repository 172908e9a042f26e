import { beforeAll, expect, test } from 'vitest';
import { personRow } from '@/common/components/Schedule/testing/entityItems';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { datesCreator } from '@/libs/dates/datesCreator';
import { Empty } from '../../routes/Timeline/Empty';
import {
  cardActions,
  cardRecords,
  makeEntryCard,
  makeReferenceCard,
} from '../TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import { getContent } from './getContent';

beforeAll(initializeTestConfig);

const dates = datesCreator({ mondayStart: true, leftHiddenDays: 0, rightHiddenDays: 0 });
const MONDAY = dates.toNum('2024-03-11');
const [WEEK] = dates.toDescriptor('2024-03-11');

const getDay = (items: object[], day = MONDAY) =>
  getContent(
    {
      ...{ dates, suvPersonId: 7, dayWidth: 320, hourHeight: 64, row: personRow },
      ...{ logTimeView: true, logMyTimeView: true, isTimer: true, reduxData: cardRecords },
      cells: { [`logged_time-7:${WEEK}`]: { items } },
      actions: cardActions,
    } as never,
    day,
  );

test('entries are summed; tasks are offered where their project is there', () => {
  const { items, tasks, scheduledHours, loggedHours } = getDay([
    makeEntryCard('1', { hours: 1.25 }),
    makeEntryCard('2', { hours: 0.5, project_id: 99 }),
    makeReferenceCard('11'),
    makeReferenceCard('12', { project_id: 99 }),
    { ...makeEntryCard('3'), type: 'holiday', h: undefined },
  ]);
  expect(tasks.map(({ entityId }) => entityId)).toEqual(['1', '2', '3', 'ref-11']);
  expect(items).toHaveLength(4);
  expect(scheduledHours).toBe(4.5);
  expect(loggedHours).toBe(105 * 60_000);
});

test.each([
  ['without items', MONDAY + 1],
  ['of a week that isn’t loaded', MONDAY + 7],
])('a day %s says so', (_, day) => {
  const { items, tasks, scheduledHours } = getDay([makeEntryCard('1')], day);
  expect(items.map(({ type }) => type)).toEqual([Empty]);
  expect([tasks, scheduledHours]).toEqual([[], 0]);
});
