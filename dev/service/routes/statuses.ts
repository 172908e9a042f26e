/*
 * Serves the statuses of people and the types that they refer to. Statuses go through
 * recordRoutes, which is told here how to list, check and answer them. Types have a plain list and
 * a single POST that both creates and updates.
 */
import type { StatusType } from '@/libs/types/statusType';
import { findRow, getRow, isWithin, putRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { recordRoutes, V3 } from './recordRoutes';

const saveType = (call: SignedInCall): StatusType => {
  const request: Partial<StatusType> = Object(call.body);
  const { statusTypes } = call.company;
  // The id in the body decides between update and create. One that matches no row leads to a new
  // type with a fresh id, not the one sent.
  const before = findRow(statusTypes, 'status_type_id', request.status_type_id);
  const after = putRow(statusTypes, 'status_type_id', {
    status_type_name: '',
    ...before,
    ...request,
    status_type_id: before?.status_type_id ?? call.newId(),
  });
  call.pushChange({ entity: 'status_type_co', id: after.status_type_id, before, after });
  return after;
};

export const statusRoutes: SignedInRoute[] = [
  ...recordRoutes({
    path: 'status',
    id: 'status_id',
    entity: 'status',
    rows: ({ statuses }) => statuses,
    list: (statuses, { query }) => {
      const isShown = isWithin(query);
      return statuses.filter((status) => isShown(status, status.repeat_end));
    },
    save: (request, call, before) => {
      // The checks below look at the merged record, so an update may send just the fields that
      // change.
      const fields = { ...before, ...request };
      const { start_date, end_date, people_id } = fields;
      if (!people_id) throw invalid('people_id', 'A status needs a person');
      if (!start_date || !end_date) throw invalid('start_date', 'A status needs its dates');
      // The type is looked up and its own id stored, so that a status refers to a type the company
      // has.
      const type = getRow(call.company.statusTypes, 'status_type_id', fields.status_type_id);
      return {
        ...fields,
        start_date,
        end_date,
        people_id,
        status_type_id: type.status_type_id,
        status_id: before?.status_id ?? call.newId(),
      };
    },
    reply: (status) => ({ status: [status] }),
  }),
  { method: 'GET', path: `${V3}/status-type-co`, answer: ({ company }) => company.statusTypes },
  { method: 'POST', path: `${V3}/status-type-co`, answer: saveType },
];
