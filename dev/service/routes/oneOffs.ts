/*
 * Gives one-off days the usual record endpoints, with a list held to the days the query asks for
 * and a record cut down to date, person and id.
 */
import { askedDays } from '../company/rows';
import { invalid } from '../http/call';
import { recordRoutes } from './recordRoutes';

export const oneOffRoutes = recordRoutes({
  path: 'oneoff-days',
  id: 'oneoff_id',
  entity: 'oneoff_days',
  rows: ({ oneOffs }) => oneOffs,
  list: (oneOffs, { query }) => {
    const { first, last } = askedDays(query);
    // Both the first and the last day are included.
    return oneOffs.filter(({ date }) => date >= first && date <= last);
  },
  save: (request, call, before) => {
    // The checks see the merged values, so an update may send a new date alone and keep the stored
    // person.
    const { date, people_id } = { ...before, ...request };
    if (!date) throw invalid('date', 'A working day needs its date');
    if (!people_id) throw invalid('people_id', 'A working day needs a person');
    return { date, people_id, oneoff_id: before?.oneoff_id ?? call.newId() };
  },
});
