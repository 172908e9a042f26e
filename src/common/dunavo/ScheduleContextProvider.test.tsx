/*
 * Checks what a screen gets from the schedule context when the real provider is rendered over a
 * company store. `render` mounts the hook beneath the store, print and schedule providers, and the
 * tests then compare the context's value before and after a change. Its identity matters as much
 * as its content, since a new object makes the screens that use it render again.
 */
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { todayManager } from '@/libs/dates/todayManager';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { ViravAzePlatform } from '@/libs/types/environment';
import { PrintContextProvider } from '../contexts/PrintContext';
import { getUser } from '../selectors/currentUser/getUser';
import { getPeopleMap } from '../selectors/people/people';
import { createCompanyStore } from '../store/testing/createCompanyStore';
import { useScheduleContext } from './ScheduleContext';
import { ScheduleContextProvider } from './ScheduleContextProvider';
import { makeLoggedTime } from './testing/records';

const WEDNESDAY = '2024-03-13';

beforeEach(() => {
  // The text has no time zone and is read as local time, so the day is Wednesday wherever the
  // tests run.
  vi.useFakeTimers({ now: new Date(`${WEDNESDAY}T10:00`) });
  // Has to follow the faked clock, or the manager would not take its day from it.
  todayManager.updateToday();
});
afterEach(() => vi.useRealTimers());

/**
 * Views the logged time of one user, a single day at a time; the window test passes `{}` to go
 * without this.
 */
const TIMER = { location: { pathname: '/' }, isLogTimeView: true, singleDayView: true };

const render = (view: object = TIMER) => {
  const store = createCompanyStore('Sam');
  const user = getUser(store.getState());
  const allPeople = getPeopleMap(store.getState());
  return renderHookForTest(useScheduleContext, undefined, ({ children }) => (
    <Provider store={store}>
      <PrintContextProvider>
        <ScheduleContextProvider user={user} allPeople={allPeople} {...view}>
          {children}
        </ScheduleContextProvider>
      </PrintContextProvider>
    </Provider>
  ));
};

test("the timer reads the day's entries from the user's cell", () => {
  const hook = render();
  const { suvPersonId, suvWeek, cellsWrapper, rowMetas } = hook.current;
  expect(rowMetas.get(`logged_time-${suvPersonId}`)?.personId).toBe(suvPersonId);

  const people_id = Number(suvPersonId);
  const entry = makeLoggedTime('e1', { people_id, date: WEDNESDAY });
  const before = hook.answers.length;
  act(() =>
    cellsWrapper.dispatch({ type: 'LOAD_DATA', dataType: 'loggedTime', data: { e1: entry } }),
  );
  // The cells change in place, so one load has to give exactly one new context value.
  expect(hook.answers).toHaveLength(before + 1);
  const cell = hook.current.cellsWrapper.cells._getCell(`logged_time-${people_id}:${suvWeek}`);
  // Wednesday is the third visible day, hence index 2.
  expect(cell?.items).toMatchObject([{ type: 'loggedTime', entityId: 'e1', x: 2 }]);
});

test('a window that takes in more weeks has its rows drawn anew, as high as those need', () => {
  vi.spyOn(config, 'platform', 'get').mockReturnValue(ViravAzePlatform.Web);
  const widen = (width: number) =>
    act(() => {
      window.innerWidth = width;
      window.dispatchEvent(new Event('resize'));
    });
  // Comes before the first render, because the provider reads `window.innerWidth` while it
  // renders.
  widen(1200);
  const hook = render({});
  const narrow = hook.current;
  // Ten more pixels bring in no further week, so the very same object has to stay.
  widen(1210);
  expect(hook.current).toBe(narrow);
  widen(2600);
  expect(hook.current).not.toBe(narrow);
});

test('a screen outside a schedule is told so', () => {
  // React also logs an error thrown during rendering, which would clutter the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHookForTest(useScheduleContext, undefined)).toThrow('"ScheduleContext"');
});
