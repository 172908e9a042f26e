import { createAction } from '@reduxjs/toolkit';
import type { FoundIds } from './searchResults.selectors';

export const searchResultsUpdateAction = createAction<FoundIds>('SEARCH_RESULTS_UPDATE');

export const searchResolveStartAction = createAction('SEARCH_START');
