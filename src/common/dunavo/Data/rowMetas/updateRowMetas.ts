import { deepEqual } from 'fast-equals';
import type { EnrichedPerson } from '@/libs/types/person';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { RowId } from '../../types/cell';
import type { RowMeta, RowParams } from '../../types/rowMeta';
import type { WorkHoursPattern } from '../../util/getTimeBasedWorkHours';
import { getPersonId, getPersonRowId } from '../useCells/keys/cellKeys';
import { COMPANY_ROW, type RowMetas } from './RowMetas';
import {
  createGetDailyWorkHours,
  createGetNonWorkDayItems,
  createGetOvertimeItems,
  createLockedDayItems,
} from './rowMetaOperations';

export type RowPerson = Pick<EnrichedPerson, 'start_date' | 'end_date' | 'people_type_id'> &
  WorkHoursPattern;

type People = Readonly<Record<string, RowPerson>>;

const getHours = ({ work_days_hours, work_days_hours_history }: WorkHoursPattern) => ({
  work_days_hours,
  work_days_hours_history,
});

const haveSameHours = (a: WorkHoursPattern, b: WorkHoursPattern): boolean =>
  a === b || deepEqual(getHours(a), getHours(b));

const isUpToDate = (
  meta: RowMeta,
  person: RowPerson,
  params: RowParams,
  hasCompanyHours: (user: WorkHoursPattern) => boolean,
): boolean => {
  const { _serializedParams: former } = meta;
  return (
    former.mondayStart === params.mondayStart &&
    former.leftHiddenDays === params.leftHiddenDays &&
    former.rightHiddenDays === params.rightHiddenDays &&
    hasCompanyHours(former.user) &&
    (former.person === person ||
      (meta.start_date === person.start_date &&
        meta.end_date === person.end_date &&
        meta.people_type_id === person.people_type_id &&
        haveSameHours(meta, person)))
  );
};

export const createRowMeta = (
  personId: number,
  version: number,
  person: RowPerson,
  params: RowParams,
): RowMeta => {
  const { start_date, end_date, people_type_id } = person;
  const fields = {
    personId,
    version,
    ...getHours(person),
    start_date,
    end_date,
    people_type_id,
    _serializedParams: { ...params, person },
  };
  return {
    ...fields,
    getDailyWorkHours: createGetDailyWorkHours(fields),
    getNonWorkDayItems: createGetNonWorkDayItems(fields),
    getOvertimeItems: createGetOvertimeItems(fields),
    getLockedDayItems: createLockedDayItems(fields),
  };
};

/**
 * Brings the metas up to date in place; tells whether that of a row in use has changed. Only what
 * decides a row's calendar makes a new meta, the company's hours among it.
 */
export const updateRowMetas = (rowMetas: RowMetas, people: People, params: RowParams): boolean => {
  const comparisons = new Map<WorkHoursPattern, boolean>();
  const hasCompanyHours = (user: WorkHoursPattern) =>
    getOrCreate(comparisons, user, () => haveSameHours(user, params.user));

  const make = (rowId: RowId, former?: RowMeta) => {
    const id = getPersonId(rowId);
    const person = id === undefined ? undefined : people[id];
    if (id === undefined || !person) return undefined;
    if (former && isUpToDate(former, person, params, hasCompanyHours)) return former;
    return createRowMeta(id, former ? former.version + 1 : 0, person, params);
  };
  rowMetas.set(COMPANY_ROW, {
    _serializedParams: params,
    getDailyWorkHours: createGetDailyWorkHours({ _serializedParams: params }),
  });
  const getRowIds = () => Object.keys(people).map((id) => getPersonRowId(Number(id)));
  return rowMetas.setSource({ getRowIds, make }, make);
};
