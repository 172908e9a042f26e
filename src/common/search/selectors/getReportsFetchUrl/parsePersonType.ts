/*
 * Turns person type names into up to two conditions, one on the kind of person and one on
 * full-time or part-time work. The names of a filter come first, and the team modes of the report
 * stand in when no kind is named.
 */
import { PersonType } from '@/libs/types/person';
import { getConditionOperator, type StatusFilter } from './parseStatuses';
import { toArray } from './toArray';
import type { ConditionsByName } from './types';

const PERSON_TYPE_TO_ID = new Map<string, number>([
  ['Employee', PersonType.EMPLOYEE],
  ['Contractor', PersonType.CONTRACTOR],
  ['Placeholder', PersonType.PLACEHOLDER],
]);

const EMPLOYEE_TYPE_TO_ID = new Map([
  ['Full-time', 1],
  ['Part-time', 0],
]);

/**
 * Unknown names are skipped and duplicates removed, so the counts below are of distinct ids.
 */
const getIds = (names: readonly string[], table: ReadonlyMap<string, number>) => [
  ...new Set(names.flatMap((name) => table.get(name) ?? [])),
];

/** The setting values are the team modes of a report. */
export const parsePersonType = (
  filter: StatusFilter,
  settingValues: readonly number[] = [],
): ConditionsByName => {
  const names = toArray(filter?.val ?? []);
  const operator = getConditionOperator(filter?.operator);
  const conditions: ConditionsByName = {};

  const named = getIds(names, PERSON_TYPE_TO_ID);
  // Modes count from 0 and type ids from 1: modes [0, 2] become types [1, 3].
  const types = named.length > 0 ? named : settingValues.map((mode) => mode + 1);
  // Having no types, or all three, leaves the kind of person open.
  if (types.length === 1 || types.length === 2) {
    conditions.people_type_id = { field: 'people_type_id', operator, value: types };
  }
  const [employeeType, ...others] = getIds(names, EMPLOYEE_TYPE_TO_ID);
  // Naming both leaves the choice open, so no condition is made. The check is against undefined
  // because part-time is 0.
  if (employeeType !== undefined && others.length === 0) {
    conditions.people_employee_type = {
      field: 'people_employee_type',
      operator,
      value: employeeType,
    };
  }
  return conditions;
};
