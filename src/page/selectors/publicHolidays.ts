/*
 * Turns the loaded regions into sorted options and picks the region to start with.
 */
import { createSelector } from 'reselect';
import type { ReduxState } from '@/common/state/reduxState';
import { stringCompare } from '@/libs/utils/stringCompare';

const getRegions = ({ publicHolidays }: Pick<ReduxState, 'publicHolidays'>) =>
  publicHolidays.regions;

/**
 * `map` has already made a new array, so sorting in place leaves the store's list alone.
 */
export const getPublicHolidaysOptions = createSelector([getRegions], (regions) =>
  regions
    .map(({ region_id, name }) => ({ value: region_id, label: name }))
    .sort((a, b) => stringCompare(a.label.toLowerCase(), b.label.toLowerCase())),
);

/**
 * Undefined when there are no regions.
 */
export const getDefaultRegion = createSelector(
  [getRegions],
  (regions) => regions.find(({ is_default }) => is_default) ?? regions[0],
);
