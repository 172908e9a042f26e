import { act, screen, waitFor } from '@testing-library/react';
import type { RefObject } from 'react';
import { Provider, useSelector } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { gridCells } from '@/common/components/Schedule/Cell/gridCells';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { QueryProvider } from '@/common/contexts/QueryProvider';
import {
  ScheduleContext,
  type ScheduleContextValue,
  useScheduleContext,
} from '@/common/dunavo/ScheduleContext';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getPeopleMap } from '@/common/selectors/people/people';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { todayManager } from '@/libs/dates/todayManager';
import { asyncNoop } from '@/libs/utils/noop';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { renderInKit } from '@/ui/testing/renderInKit';
import { fakeShell } from '../../contexts/auth/testing/fakeShell';
import { signInToPage } from '../../store/testing/signInToPage';
import { ConfirmModalProvider } from '../ConfirmModalProvider';
import { ScheduleLayers } from './ScheduleLayers';
import { type ScheduleHost, useScheduleHost } from './useScheduleHost';
import { useScheduleWindow } from './useScheduleWindow';

const TODAY = '2024-03-13';
serveCompany({ today: TODAY });
const setSuvHeight = vi.fn();
let context: ScheduleContextValue;

const Grid = ({ host }: { host: ScheduleHost }) => {
  const { elements } = useScheduleWindow(host, gridCells);
  return (
    <div data-testid="scroll" ref={context.scrollWrapperRef as RefObject<HTMLDivElement | null>}>
      {elements.top}
      {elements.main}
    </div>
  );
};

const Host = () => {
  const host = useScheduleHost({ reload: asyncNoop });
  return (
    <ScheduleLayers host={host}>
      <Grid host={host} />
    </ScheduleLayers>
  );
};

const Viewport = () => {
  context = { ...useScheduleContext(), setSuvHeight };
  return (
    <ScheduleContext value={context}>
      <ViewportContextProvider>
        <Host />
      </ViewportContextProvider>
    </ScheduleContext>
  );
};

const Screen = ({ pathname }: { pathname: string }) => (
  <ScheduleContextProvider
    user={useSelector(getUser)}
    allPeople={useSelector(getPeopleMap)}
    location={{ pathname }}
  >
    <Viewport />
  </ScheduleContextProvider>
);

beforeEach(async () => {
  await switchFlagsOff();
  fakeShell();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${TODAY}T12:00`) });
  todayManager.updateToday();
});

const openGrid = async (pathname = '/') => {
  const store = await signInToPage('Olivia');
  renderInKit(
    <Provider store={store}>
      <PrintContextProvider>
        <MemoryRouter>
          <SnackbarProvider>
            <ConfirmModalProvider>
              <QueryProvider>
                <Screen pathname={pathname} />
              </QueryProvider>
            </ConfirmModalProvider>
          </SnackbarProvider>
        </MemoryRouter>
      </PrintContextProvider>
    </Provider>,
  );
  return { store, grid: screen.getByTestId('scroll') };
};

const scrollTo = (grid: HTMLElement, left: number) =>
  act(async () => {
    grid.scrollLeft = left;
    grid.dispatchEvent(new Event('scroll'));
  });

test('another week of the own time is read from its first day', async () => {
  const { grid } = await openGrid('/log-time');
  grid.scrollLeft = 100;
  act(() => context.setSuvWeek(context.suvWeek + 1));
  expect(grid.scrollLeft).toBe(0);
});

test('days of another width bring back today, other rows the first of them', async () => {
  const { grid } = await openGrid();
  await scrollTo(grid, 0);
  act(() => context.setDayWidth(245));
  const [week, day] = context.dates.toDescriptor(TODAY);
  const days = 7 * (week - context.baseColOffset) + day;
  expect(grid.scrollLeft).toBe(days * 245 + 1);

  grid.scrollTop = 300;
  act(() => context.setViewType('projects'));
  expect(grid.scrollTop).toBe(0);
});

test('only the view of one person takes its height from the rows', async () => {
  await openGrid();
  expect(setSuvHeight).toHaveBeenLastCalledWith(window.innerHeight - 53 - 2);
  act(() => context.setSingleUserView(false));
  setSuvHeight.mockClear();
  act(() => context.setHourHeight(16));
  expect(setSuvHeight).not.toHaveBeenCalled();
});

test('weeks are loaded once they are in sight, in another view once it has settled', async () => {
  const { grid, store } = await openGrid();
  const [week] = context.dates.toDescriptor(TODAY);
  const weekWidth = context.numDays * context.dayWidth;
  /** With the weeks beside the one at the left edge. */
  const waitForWeeks = (...weeks: number[]) => {
    const expected = weeks.flatMap((each) => [each - 1, each, each + 1, each + 2]);
    return waitFor(() =>
      expect(store.getState().schedule.fetchedRanges.toSorted()).toEqual(expected),
    );
  };

  expect(store.getState().schedule.fetchRequestedRanges).toEqual([]);
  await waitForWeeks(week);
  await scrollTo(grid, grid.scrollLeft + 10 * weekWidth);
  await waitForWeeks(week, week + 10);

  act(() => context.setLogTimeViewType(true));
  await scrollTo(grid, grid.scrollLeft + 10 * weekWidth);
  expect(context.fetchDataEnabled).toBe(false);
  await waitForWeeks(week, week + 10, week + 20);
});
