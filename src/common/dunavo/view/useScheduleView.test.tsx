import { act, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { todayManager } from '@/libs/dates/todayManager';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { CurrentUser } from '@/libs/types/currentUser';
import { ViravAzePlatform } from '@/libs/types/environment';
import { PrintContextProvider } from '../../contexts/PrintContext';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { getUser } from '../../selectors/currentUser/getUser';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { getScrollbarSize } from '../util/getScrollbarSize';
import { type ScheduleViewProps, useScheduleView } from './useScheduleView';

const WEDNESDAY = '2024-03-13';
const TIMER = { isLogTimeView: true, singleDayView: true, location: { pathname: '/' } };

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(`${WEDNESDAY}T10:00`) });
  todayManager.updateToday();
  localStorage.clear();
  emptySessionCaches();
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(50);
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(35);
  getScrollbarSize(true);
  setWidth(1200);
});
afterEach(() => vi.useRealTimers());

const setWidth = (width: number) =>
  act(() => {
    window.innerWidth = width;
    window.dispatchEvent(new Event('resize'));
  });

type Settings = Partial<ScheduleViewProps> & { name?: string; cid?: number };

const render = ({ name = 'Sam', cid = 1, ...props }: Settings = {}) => {
  const store = createCompanyStore(name, { user: { cid } });
  const makeProps = (changes: Partial<CurrentUser> = {}) => ({
    user: { ...getUser(store.getState()), ...changes },
    ...props,
  });
  const hook = renderHookForTest(
    (hookProps: ScheduleViewProps) => useScheduleView(hookProps).view,
    makeProps() as ScheduleViewProps,
    ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <PrintContextProvider>{children}</PrintContextProvider>
      </Provider>
    ),
  );
  return {
    hook,
    store,
    changeUser: (changes: object) => hook.rerender(makeProps(changes) as never),
  };
};

const onWeb = () => vi.spyOn(config, 'platform', 'get').mockReturnValue(ViravAzePlatform.Web);

test('the timer shows one day of the user, as wide as the window, and follows the chosen day', () => {
  const { hook, store } = render(TIMER);
  const { dates, setSuvSingleDay } = hook.current;
  const [week] = dates.toDescriptor(WEDNESDAY);
  expect(hook.current).toMatchObject({
    isTimer: true,
    singleUserView: true,
    logTimeView: true,
    viewType: 'people',
    suvSingleDay: WEDNESDAY,
    suvPersonId: store.getState().currentUser.people_id,
    suvWeek: week,
    baseColOffset: week,
    numCols: 1,
    hourHeight: 64,
    dayWidth: 1186,
    hasTimeTracking: true,
  });

  const before = hook.answers.length;
  act(() => setSuvSingleDay('2024-03-18'));
  expect(hook.answers).toHaveLength(before + 1);
  expect(hook.current).toMatchObject({ suvWeek: week + 1, baseColOffset: week + 1 });
  act(() => setSuvSingleDay(null));
  expect(hook.current).toMatchObject({ suvSingleDay: WEDNESDAY, suvWeek: week });
});

test('a single day can be any of the seven, whatever days the weeks leave out', () => {
  const { hook, changeUser } = render(TIMER);
  const view = hook.current;
  changeUser({ hide_non_wk_days: 1 });
  expect(hook.current).toBe(view);
  expect(view).toMatchObject({ numDays: 7, leftHiddenDays: 0, rightHiddenDays: 0 });
  expect(view.dates.serialize()).toMatchObject({ leftHiddenDays: 0, rightHiddenDays: 0 });
});

test('the view stays the same record until something in it changes', () => {
  const { hook, changeUser } = render(TIMER);
  const view = hook.current;
  changeUser({ email: 'new@harbourlane.example' });
  expect(hook.current).toBe(view);
  setWidth(900);
  expect(hook.current).not.toBe(view);
});

test.each([
  { width: 1200, isSidebarOpen: false, layout: { availableWidth: 1186, dayWidth: 225 } },
  { width: 1200, isSidebarOpen: true, layout: { availableWidth: 786, dayWidth: 145 } },
  { width: 600, isSidebarOpen: false, layout: { availableWidth: 586, dayWidth: 140 } },
])("the user's own week in $width pixels", ({ width, isSidebarOpen, layout }) => {
  onWeb();
  setWidth(width);
  const { hook, changeUser } = render({ location: { pathname: '/log-time' }, isSidebarOpen });
  changeUser({ hide_non_wk_days: 1 });
  expect(hook.current).toMatchObject({ numDays: 5, suvSingleDay: null, ...layout });
});

test("the grid follows the user's preferences until the screen changes them", () => {
  onWeb();
  const { hook, changeUser } = render({ name: 'Olivia', location: { pathname: '/' } });
  expect(hook.current).toMatchObject({ numCols: 100, dayWidth: 90, hourHeight: 16 });
  act(() => {
    hook.current.setFetchDataEnabled(true);
    hook.current.setDayWidth(27);
  });
  expect(hook.current).toMatchObject({ dayWidth: 27, fetchDataEnabled: false });

  const prefs = { sked_view: 0, sked_zoom: 1, sked_view_type: 'projects' };
  changeUser({ prefs });
  expect(hook.current).toMatchObject({ dayWidth: 245, hourHeight: 8, viewType: 'people' });
});

test('somebody who sees nobody else gets single days in a narrow window', () => {
  onWeb();
  setWidth(740);
  const { hook } = render({ name: 'Ines' });
  expect(hook.current).toMatchObject({ singleUserView: true, suvSingleDay: WEDNESDAY });
  setWidth(741);
  expect(hook.current.suvSingleDay).toBeNull();
});

test('the shown week and person last for the page, the week near today for longer', () => {
  onWeb();
  const first = render();
  const { currentWeek, suvPersonId } = first.hook.current;
  const reopen = (settings?: Settings) => {
    const { hook } = render(settings);
    const { suvWeek, suvPersonId: personId } = hook.current;
    hook.unmount();
    return [suvWeek - currentWeek, personId];
  };
  act(() => {
    first.hook.current.setSuvWeek(currentWeek + 1);
    first.hook.current.setSuvWeek(currentWeek + 5);
    first.hook.current.setSuvPersonId(3);
  });
  expect(reopen()).toEqual([5, 3]);
  expect(reopen({ cid: 2 })).toEqual([0, suvPersonId]);

  act(() => first.hook.current.setSuvWeek(currentWeek + 1));
  expect(reopen()).toEqual([1, suvPersonId]);
  emptySessionCaches();
  expect(reopen()).toEqual([1, suvPersonId]);
  vi.setSystemTime(new Date('2024-03-20T10:00'));
  expect(reopen()).toEqual([2, suvPersonId]);
  localStorage.setItem('dunavo:suvWeek', '{"week":3}');
  expect(reopen()).toEqual([1, suvPersonId]);
});
