/*
 * Offers the signed-in user, the lock period and the maps of records as hooks, each bound to one
 * selector, so that components needn't know where in the state these lie. What belongs to the
 * common state is read with `useAppSelectorStrict`; the last updated project is a slice of the
 * page's state and needs the page's typed hook.
 */
import { getUser } from '@/common/selectors/currentUser';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getPeopleMap } from '@/common/selectors/people';
import { getPhasesMapRaw } from '@/common/selectors/phases';
import { getProjectsMap } from '@/common/selectors/projects';
import { getStatusTypes } from '@/common/selectors/statuses';
import { getTimeoffTypesMap } from '@/common/selectors/timeoffTypes';
import { useAppSelectorStrict } from '@/common/store';
import { useTimerAppSelectorStrict } from '../storeAccess';

export const useUser = () => useAppSelectorStrict(getUser);
export const usePeopleMap = () => useAppSelectorStrict(getPeopleMap);
export const useLockPeriodDates = () => useAppSelectorStrict(getLockPeriodDates);
export const useProjectsMap = () => useAppSelectorStrict(getProjectsMap);
export const usePhasesMap = () => useAppSelectorStrict(getPhasesMapRaw);
export const useTimeoffTypesMap = () => useAppSelectorStrict(getTimeoffTypesMap);
export const useStatusTypesMap = () => useAppSelectorStrict(getStatusTypes);

/** Null before it is loaded, 0 when this company has none. */
export const useLastUpdatedProject = () =>
  useTimerAppSelectorStrict(({ lastUpdated }) => lastUpdated.projectId);
