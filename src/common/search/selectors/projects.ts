import type { EnrichedProject } from '@/libs/types/project';
import type { ReduxState } from '../../store/reduxState';

export declare const getSearchFilteredProjectsIds: (state: ReduxState) => ReadonlySet<number>;
export declare const getSearchFilteredProjects: (state: ReduxState) => EnrichedProject[];
