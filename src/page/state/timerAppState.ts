/*
 * Joins the shared state with the slices that the window page adds, and types the thunks that read
 * both. Shared selectors accept this state because it extends theirs.
 */
import type { AppThunk } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import type { ScheduleState } from '@/libs/types/scheduleState';
import type { ActivityState } from './activity';
import type { AppState } from './app';
import type { LastUpdatedState } from './lastUpdated';
import type { NotificationsState } from './notifications';
import type { OnboardingState } from './onboarding';

/** All that the window page knows. */
export type TimerAppState = ReduxState & {
  activityData: ActivityState;
  app: AppState;
  lastUpdated: LastUpdatedState;
  notifications: NotificationsState;
  onboarding: OnboardingState;
  schedule: ScheduleState;
};

/**
 * An async thunk names its promise as `Result`; without one it returns nothing.
 */
export type TimerAppThunk<Result = void> = AppThunk<Result, TimerAppState>;
