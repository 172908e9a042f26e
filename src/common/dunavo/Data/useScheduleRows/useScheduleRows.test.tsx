/*
 * Runs the hook inside a store and a schedule context, and watches both the lists it returns and
 * its calls to switch animations. Renaming a person or passing another fetcher changes what the
 * rows are made of; the tests then check whether the list is replaced, kept or held back. Time is
 * faked, as animations come back only after a delay.
 */
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { datesCreator } from '@/libs/dates/datesCreator';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { PEOPLE_UPDATED } from '../../../actions/people/actionTypes';
import { createCompanyStore } from '../../../store/testing/createCompanyStore';
import { ScheduleContext, type ScheduleContextValue } from '../../ScheduleContext';
import { useScheduleRows } from './useScheduleRows';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

/**
 * A shared constant, so that rendering again does not by itself bring another list of ranges.
 */
const fetcher = { hasFetchedRange: false, fetchedRanges: [], weeksPerFetch: 1 };
const animations = { enable: vi.fn(), disable: vi.fn() };

type Parameters = {
  suvPersonId?: number;
  draggedRowId?: string | null;
  fetcher?: { hasFetchedRange: boolean; fetchedRanges: readonly number[]; weeksPerFetch: number };
};

const render = (view: Partial<ScheduleContextValue>, parameters: Parameters) => {
  const store = createCompanyStore('Sam');
  const cellsWrapper = { cells: { _allLoaded: false } };
  const value = { logTimeView: true, numDays: 7, dates: datesCreator(), cellsWrapper, ...view };
  // The props come last, so a test's own fetcher takes the place of the default one.
  const hook = renderHookForTest(
    (props: Parameters) => useScheduleRows({ fetcher, animations, ...props }),
    parameters,
    ({ children }) => (
      <Provider store={store}>
        <ScheduleContext value={value as ScheduleContextValue}>{children}</ScheduleContext>
      </Provider>
    ),
  );
  // Dispatches a copy of the record with the new name; `act` lets the effects finish before the
  // test reads the hook's answer.
  const rename = (people_id: number, name: string) =>
    act(() => {
      const person = store.getState().people.people[people_id];
      store.dispatch({ type: PEOPLE_UPDATED, person: { ...person, name } });
    });
  return { hook, rename };
};

test("a person's own row is there at once and changes with that person alone", () => {
  const { hook, rename } = render({ viewType: 'people' }, { suvPersonId: 4 });
  const [rows] = hook.answers;
  expect(rows).toMatchObject([
    { id: 'logged_time-4', key: 'logged_time-4', peopleId: 4, isLogTimeRow: true },
  ]);

  rename(5, 'Somebody else');
  // For a single row the inputs hold that person only, so renaming another adds no answer.
  expect(hook.answers).toEqual([rows]);
  rename(4, 'Samuel');
  expect(hook.current).toMatchObject([{ data: { name: 'Samuel' } }]);
  // An id that no person has gives an empty list, not a row without data.
  hook.rerender({ suvPersonId: 999 });
  expect(hook.current).toEqual([]);
});

test('a dragged row keeps its place until it is dropped, and then nothing flies about', () => {
  const { hook, rename } = render({ viewType: 'people', logTimeView: false }, {});
  const names = () => hook.current.map(({ data }) => 'name' in data && data.name);
  const before = names();
  hook.rerender({ draggedRowId: 'person-4' });
  rename(4, 'Aaron');
  // Long enough for the timer that enables animations to fire, had the drag let one start.
  vi.advanceTimersByTime(1000);
  expect(names()).toEqual(before);
  expect(animations.disable).not.toHaveBeenCalled();
  expect(animations.enable).not.toHaveBeenCalled();

  // The inputs that changed during the drag were never marked as listed, so the drop alone makes
  // the effect catch up.
  hook.rerender({ draggedRowId: null });
  expect(names()[0]).toBe('Aaron');
  // Setting the new rows runs the effect again, but by then the inputs are marked as listed and it
  // returns early: one call, not two.
  expect(animations.disable).toHaveBeenCalledOnce();
  expect(animations.enable).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(animations.enable).toHaveBeenCalledOnce();
});

test('weeks that load leave the list as it is, but one that a drag has re-ordered', () => {
  const { hook, rename } = render({ viewType: 'people', logTimeView: false }, {});
  // Each call passes a new list of ranges, which makes the effect work out the rows again.
  const load = (...fetchedRanges: number[]) =>
    hook.rerender({ fetcher: { hasFetchedRange: true, fetchedRanges, weeksPerFetch: 1 } });
  const [rows] = hook.answers;
  load(700);
  // The rows worked out again equal the shown ones one by one, so the list itself is kept.
  expect(hook.current).toBe(rows);
  // Their tasks change the heights of rows, which would glide.
  expect(animations.disable).toHaveBeenCalledOnce();

  rename(4, 'Samuel');
  const renamed = hook.current;
  expect(renamed).not.toBe(rows);
  // Stands in for a drag: the hook looks for this very property on the shown list.
  Object.assign(renamed, { _customSortUpdatedAt: 1 });
  load(700, 701);
  // The rows are equal, but the stamp forces another list, so that whatever depends on its
  // identity is updated.
  expect(hook.current).not.toBe(renamed);
  // Spreading copies the rows without the stamp.
  expect(hook.current).toEqual([...renamed]);
});
