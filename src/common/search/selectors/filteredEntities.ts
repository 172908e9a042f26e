import type { ReduxState } from '../../store/reduxState';
import type { FilteredEntities } from '../helpers/matchFilteredEntity';

export declare const getFilteredEntities: (state: ReduxState) => FilteredEntities;
