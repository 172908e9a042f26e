/*
 * Holds the search tokens whose names are fixed in the code instead of being gathered from the
 * store. Each list keeps the order in which it is written, as nothing here sorts it.
 */
import type { SearchToken } from '@/libs/types/searchTokens';
import { normalize } from '../../lib/normalize';
import type { FilterType } from '../helpers/constants';

/** Stands for the lack of a department, a job title or a project. */
export const NONE = { val: 'None', normalizedVal: 'none' };

/**
 * The property for the separator is absent, not false, on the other tokens. Names are compared
 * exactly as written, so both lists need the same spelling.
 */
const toTokens = (
  type: FilterType,
  names: readonly string[],
  namesWithSeparator: readonly string[] = [],
): readonly SearchToken[] =>
  names.map((val) => ({
    val,
    normalizedVal: normalize(val),
    type,
    ...(namesWithSeparator.includes(val) && { showSeparatorAfter: true }),
  }));

export const personTypes = toTokens('personType', [
  'Contractor',
  'Employee',
  'Full-time',
  'Part-time',
  'Placeholder',
]);

export const projectStatuses = toTokens(
  'projectStatus',
  ['Mine', 'Billable', 'Non-billable', 'Active', 'Archived', 'Draft', 'Tentative', 'Confirmed'],
  ['Mine', 'Non-billable', 'Archived'],
);

/**
 * Here it is 'Non-Billable' with a capital B, unlike among the project statuses, and the separator
 * list has to follow that.
 */
export const taskStatuses = toTokens(
  'taskStatus',
  ['Billable', 'Non-Billable', 'Draft', 'Tentative', 'Confirmed', 'Completed'],
  ['Non-Billable'],
);

export const timeoffStatuses = toTokens('timeoffStatus', ['Confirmed', 'Tentative']);

/** Where time off has to be approved. */
export const timeoffApprovalStatuses = toTokens('timeoffStatus', [
  'Approved',
  'Declined',
  'Tentative',
]);
