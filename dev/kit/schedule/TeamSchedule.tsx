/*
 * Shows a team's schedule over a store that has signed in. TeamSchedule waits for `open`, then
 * hands the store to TeamScreen, which sets up the providers; Screen reads the user and the people
 * from that store for the schedule's context, and Host draws the grid within it. The nesting
 * matters, as hooks further in read what is provided further out. The opened service belongs to
 * TeamSchedule, which ends it when it unmounts or gets another `open`.
 */
import { useEffect, useState } from 'react';
import { Provider, useSelector } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { ScheduleContainer } from '@/common/components/Schedule/styles/frame';
import { ViewportContextProvider } from '@/common/components/Schedule/util/ViewportContext';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { QueryProvider } from '@/common/contexts/QueryProvider';
import { ScheduleContextProvider } from '@/common/dunavo/ScheduleContextProvider';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getPeopleMap } from '@/common/selectors/people/people';
import { ConfirmModalProvider } from '@/page/components/ConfirmModalProvider';
import { ScheduleLayers } from '@/page/components/TimerSchedule/ScheduleLayers';
import { FailureNoticeDialog } from '@/page/failureNotice/FailureNoticeDialog';
import { ScheduleQuestions } from '@/page/modals/ScheduleQuestions';
import type { TimerAppStore } from '@/page/store/createTimerAppStore';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import type { OpenTeam } from './openTeam';
import { TeamGrid } from './TeamGrid';
import { frame, schedule } from './teamSchedule.css';
import { useTeamHost } from './useTeamHost';
import { useWebApp } from './useWebApp';
import { ViewSwitch } from './ViewSwitch';

/**
 * Busy until the host's fetcher has fetched a range, so the frame with its switch is there before
 * the items are. One host object is shared by the switch, the layers and the grid.
 */
const Host = () => {
  const host = useTeamHost();
  return (
    <div className={frame} aria-busy={!host.fetcher.hasFetchedRange}>
      <ViewSwitch host={host} />
      <div className={schedule}>
        <ScheduleContainer id="schedule-container" className={host.viewClasses}>
          <ScheduleLayers host={host}>
            <TeamGrid host={host} />
            <ScheduleQuestions />
          </ScheduleLayers>
        </ScheduleContainer>
        <div id="dunavo-portal" />
      </div>
    </div>
  );
};

/**
 * A component of its own because its selectors need the Provider that TeamScreen renders: called
 * in TeamScreen itself, they would run outside it.
 */
const Screen = ({ pathname }: { pathname: string }) => (
  <ScheduleContextProvider
    user={useSelector(getUser)}
    allPeople={useSelector(getPeopleMap)}
    location={{ pathname }}
    // The workbench's list takes as much of the window as a panel would.
    isSidebarOpen
  >
    <ViewportContextProvider>
      <Host />
    </ViewportContextProvider>
  </ScheduleContextProvider>
);

type ScreenProps = {
  store: TimerAppStore;
  /** "/log-time" shows the user's own logged time. */
  pathname?: string;
};

/** A team's schedule as the web app has it, over a store that has signed in. */
export const TeamScreen = ({ store, pathname = '/' }: ScreenProps) => (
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
    <FailureNoticeDialog />
  </Provider>
);

type TeamScheduleProps = Pick<ScreenProps, 'pathname'> & { open: () => Promise<OpenTeam> };

/** The same on the workbench; `open` signs somebody in. */
export const TeamSchedule = ({ open, pathname }: TeamScheduleProps) => {
  useWebApp();
  const [team, setTeam] = useState<OpenTeam>();
  // Runs again whenever `open` is another function, so a parent should pass the same one each
  // time. One made anew on each render of the parent would end the service and sign in again.
  useEffect(() => {
    const opening = open();
    void opening.then(setTeam);
    // Waits for the same promise as above, so that a service still being opened at unmount is
    // ended as soon as it exists.
    return () => void opening.then(({ service }) => service.end());
  }, [open]);

  // Busy here as well, so waiting for a page without a busy element covers both the signing in and
  // the first fetch in Host.
  return team ? (
    <TeamScreen store={team.store} pathname={pathname} />
  ) : (
    <div className={frame} aria-busy />
  );
};
