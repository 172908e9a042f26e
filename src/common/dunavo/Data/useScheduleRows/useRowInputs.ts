import { useSelector } from 'react-redux';
import { createStructuredSelector } from 'reselect';
import { getSearchFilteredActivePeopleMap } from '../../../search/selectors/filteredPeople';
import { getSearchFilteredProjects } from '../../../search/selectors/projects';
import { getUser } from '../../../selectors/currentUser/getUser';
import { getPerson } from '../../../selectors/people/people';
import { getActiveFilters } from '../../../selectors/views/getActiveFilters';
import type { ReduxState } from '../../../state/reduxState';
import { useScheduleContext } from '../../ScheduleContext';
import { useSameRecord } from '../../util/useSameRecord';
import type { PeopleInputs, PersonInsights } from './getPeopleSortedRows';
import { useSortPrefs } from './useSortPrefs';

export type RowParameters = {
  fetcher: Pick<PeopleInputs, 'hasFetchedRange' | 'fetchedRanges' | 'weeksPerFetch'>;
  /** Without it, no project is expanded. */
  expandedProjectIds?: Readonly<Record<number, boolean>>;
  /** Reckons who is free from the cells, not from the insights. */
  skipInsights?: boolean;
  /** Asks for this person's row alone. */
  suvPersonId?: number | null;
};

/** Only the web's store has insights of its time range. */
type InsightsPart = { timeRange?: { insights?: { byPerson?: PersonInsights } } };

const selectGridRecords = createStructuredSelector({
  user: getUser,
  filters: getActiveFilters,
  visiblePeople: getSearchFilteredActivePeopleMap,
  visibleProjects: getSearchFilteredProjects,
});
const selectInsights = ({ timeRange }: InsightsPart) => timeRange?.insights?.byPerson;
const selectNothing = () => undefined;

/**
 * What the rows are made of, the same record until some of it changes. One person's row takes only
 * that person: nothing is searched or sorted for it.
 */
export const useRowInputs = (parameters: RowParameters) => {
  const { fetcher, expandedProjectIds, skipInsights = false, suvPersonId } = parameters;
  const { viewType, logTimeView, numDays, dates, cellsWrapper } = useScheduleContext();
  const personId = viewType === 'people' ? suvPersonId : null;

  const person = useSelector((state: ReduxState) => getPerson(state, personId));
  const records = useSelector(personId ? selectNothing : selectGridRecords);
  const prefs = useSortPrefs();
  const isByInsights = !personId && !skipInsights && prefs.sked_sort_by === 'avail';
  const insights = useSelector(isByInsights ? selectInsights : selectNothing);

  return useSameRecord(
    records
      ? {
          ...records,
          viewType,
          logTimeView,
          prefs,
          insights,
          skipInsights,
          expandedProjectIds,
          numDays,
          dates,
          cells: cellsWrapper.cells,
          hasFetchedRange: fetcher.hasFetchedRange,
          fetchedRanges: fetcher.fetchedRanges,
          weeksPerFetch: fetcher.weeksPerFetch,
        }
      : { viewType: 'person' as const, person, logTimeView },
  );
};

export type RowInputs = ReturnType<typeof useRowInputs>;
