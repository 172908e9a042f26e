/*
 * Builds the records and the name dictionaries that formatting tests work with. A counter kept by
 * the module numbers the records, so their order of making is also their order in time.
 */
import type { ActivityDictionaries, ActivityItem } from '../types';

export const dicts: ActivityDictionaries = {
  dictAccountIdToName: { 1: 'Ann' },
  dictClientIdToClientName: { 1: 'Acme' },
  dictProjectIdToProjectName: { 1: 'Site' },
  dictPhaseIdToPhaseName: { 1: 'Build' },
  dictPeopleIdToName: Object.fromEntries(
    ['Ann', 'Bo', 'Cy', 'Di', 'Ed', 'Flo', 'Gus', 'Hal'].map((name, index) => [index + 1, name]),
  ),
  dictTimeoffTypeIdToTimeoffTypeName: { 1: 'Leave' },
  dictDepartmentIdToDepartmentName: { 1: 'Design', 2: 'No Department' },
  dictStatusTypeIdToStatusTypeName: { 1: 'Remote', 2: 'On site' },
};

/**
 * Never reset here, so tests should compare ids and times with each other rather than rely on
 * fixed numbers.
 */
let count = 0;

/** A cleaned record with an id of its own; the later it is made, the newer it is. */
export const makeItem = (fields: Partial<ActivityItem>): ActivityItem => {
  // Raised before use, so the first record gets id "1" and timestamp 1. The caller's fields are
  // spread last and win over these.
  count++;
  return {
    _id: `${count}`,
    activity_id: `${count}`,
    color: null,
    item_type: 'project',
    item_id: 1,
    activity_type: 'update',
    actioned_by: { account_id: 1, name: 'Ann' },
    actioned_timestamp: count,
    before_data: null,
    after_data: null,
    ...fields,
  };
};
