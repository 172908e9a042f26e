/*
 * Serves time off and its types. readTimeoff checks a request and completes the row but doesn't
 * store it, so that both the record routes here and the schedule changes can use it. Removing a
 * type also removes the time off that has it.
 */
import type { RawTimeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { getRow, isWithin } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { recordRoutes, V3 } from './recordRoutes';

export const readTimeoff = (
  request: Partial<RawTimeoff>,
  call: SignedInCall,
  before?: RawTimeoff,
): RawTimeoff => {
  // Without an end date the time off lasts one day. The type id is taken out of the rest because
  // it is set below from the row that was found.
  const { start_date, end_date = start_date, timeoff_type_id, ...rest } = { ...before, ...request };
  if (!start_date || !end_date) throw invalid('start_date', 'Time off needs its dates');
  if (!rest.people_ids?.length) throw invalid('people_ids', 'Time off needs people');
  const type = getRow(call.company.timeoffTypes, 'timeoff_type_id', timeoff_type_id);
  // New time off counts as approved unless the request gives another status. The type's name is
  // copied onto the row, and a full day has no hours even if some were sent.
  return {
    created_by: call.account.account_id,
    status: TimeoffStatuses.APPROVED,
    ...rest,
    start_date,
    end_date,
    timeoff_type_id: type.timeoff_type_id,
    timeoff_type_name: type.timeoff_type_name,
    hours: rest.full_day ? null : rest.hours,
    timeoff_id: before?.timeoff_id ?? call.newId(),
  };
};

export const timeoffRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${V3}/timeoffs/all`,
    answer: ({ company, query }) => {
      const isShown = isWithin(query);
      const person = query.get('people_id');
      // The person in the query is text, so it is made a number before the ids are searched.
      // Without one, everybody's time off is listed.
      return company.timeoffs.filter(
        (timeoff) =>
          isShown(timeoff, timeoff.repeat_end) &&
          (!person || timeoff.people_ids?.includes(Number(person))),
      );
    },
  },
  ...recordRoutes({
    path: 'timeoffs',
    id: 'timeoff_id',
    entity: 'timeoff',
    rows: ({ timeoffs }) => timeoffs,
    save: readTimeoff,
  }),
  ...recordRoutes({
    path: 'timeoff-types',
    id: 'timeoff_type_id',
    entity: 'timeoff_type',
    rows: ({ timeoffTypes }) => timeoffTypes,
    save: (request, call, before) => ({
      timeoff_type_name: '',
      color: '34c754',
      active: true,
      ...before,
      ...request,
      timeoff_type_id: before?.timeoff_type_id ?? call.newId(),
    }),
    removed: (type, { company }) => {
      // Puts a new, shorter array in the company; no change is pushed here for the rows that go.
      company.timeoffs = company.timeoffs.filter(
        ({ timeoff_type_id }) => timeoff_type_id !== type.timeoff_type_id,
      );
    },
  }),
];
