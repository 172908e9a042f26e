/*
 * Mounts a schedule over a real store, so that tests can dispatch store actions and see what the
 * cells make of them. The store's data reaches the cells through the load effect, which runs in
 * the same component that reads the context. Both hooks are called beneath the providers, since
 * `useScheduleContext` throws without one.
 */
import type { ReactNode } from 'react';
import { Provider, useSelector } from 'react-redux';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { PrintContextProvider } from '../../contexts/PrintContext';
import { getUser } from '../../selectors/currentUser/getUser';
import type { ScheduleReduxState } from '../../selectors/dunavo';
import { getPeopleMap } from '../../selectors/people/people';
import { createReduxStore } from '../../store/createReduxStore';
import { sharedReducers } from '../../store/sharedReducers';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { useCellDataLoadEffect } from '../Data/useCellsDataLoadEffect/useCellDataLoadEffect';
import { useScheduleContext } from '../ScheduleContext';
import { ScheduleContextProvider } from '../ScheduleContextProvider';
import schedule from '../state/schedule';

/** A company's store with the schedule's slice. */
export const createScheduleStore = (...company: Parameters<typeof createCompanyStore>) =>
  createReduxStore<ScheduleReduxState>(
    { ...sharedReducers, schedule } as Parameters<typeof createReduxStore<ScheduleReduxState>>[0],
    createCompanyStore(...company).getState(),
  );

/**
 * Derived from the factory, so that helpers which take a store follow its state type.
 */
export type ScheduleStore = ReturnType<typeof createScheduleStore>;

/**
 * A component of its own, because `useSelector` works only below the store's `Provider`. It also
 * renders again when the user or the people in the store change, which passes them on to the rows.
 */
const Schedule = ({ children }: { children?: ReactNode }) => (
  <ScheduleContextProvider
    user={useSelector(getUser)}
    allPeople={useSelector(getPeopleMap)}
    location={{ pathname: '/' }}
    isLogTimeView
    singleDayView
  >
    {children}
  </ScheduleContextProvider>
);

/** The timer's schedule, kept up to date with the store; `current` is its context. */
export const renderSchedule = (store: ScheduleStore) =>
  renderHookForTest(
    () => {
      useCellDataLoadEffect();
      return useScheduleContext();
    },
    undefined,
    ({ children }) => (
      <Provider store={store}>
        <PrintContextProvider>
          <Schedule>{children}</Schedule>
        </PrintContextProvider>
      </Provider>
    ),
  );
