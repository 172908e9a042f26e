import { createSelector } from 'reselect';
import type { FilterToken } from '@/libs/types/searchTokens';
import { getMeFilter } from '../search';
import { getActiveFilters } from './getActiveFilters';

/** The active filters, with the me filter as one of them. */
export const getAllActiveSearchFilters = createSelector(
  [getActiveFilters, getMeFilter],
  (filters, isMeFilterOn): readonly FilterToken[] =>
    isMeFilterOn ? [{ type: 'me', operator: '', val: [] }, ...filters] : filters,
);
