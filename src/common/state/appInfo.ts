/*
 * Types the app's kind, its load state and the schedule's display.
 */
import type { LoadState } from '@/libs/types/loadState';

export type ScheduleViewType = 'people' | 'projects';

export type AppInfoState = {
  type: 'timer' | 'web';
  logTimeView: boolean;
  loadState: LoadState;
  viewType: ScheduleViewType;
};
