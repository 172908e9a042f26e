import { getFilteredEntities } from '@/common/search/selectors/filteredEntities';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getPhasesMapRaw } from '@/common/selectors/phases/phases';
import { getProjectsMap } from '@/common/selectors/projects/projects';
import { getActiveFilters } from '@/common/selectors/views/getActiveFilters';
import { useAppSelectorStrict } from '@/common/store';

/** What every day shows. Each on its own, as most changes of the store leave the heads as they are. */
export const useDayData = () => ({
  user: useAppSelectorStrict(getUser),
  phases: useAppSelectorStrict(getPhasesMapRaw),
  projects: useAppSelectorStrict(getProjectsMap),
  loggedTimeLockPeriodDates: useAppSelectorStrict(getLockPeriodDates),
});

/** With what the sums of hours need besides, which is another with every week that loads. */
export const useTopCellDunavoData = () => ({
  ...useDayData(),
  filters: useAppSelectorStrict(getActiveFilters),
  filteredEntities: useAppSelectorStrict(getFilteredEntities),
});
