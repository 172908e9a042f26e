import type { EnrichedPerson } from '@/libs/types/person';
import type { ReduxState } from '../../store/reduxState';

export declare const getSearchFilteredPeopleIds: (state: ReduxState) => ReadonlySet<number>;
export declare const getSearchFilteredPeople: (state: ReduxState) => EnrichedPerson[];
