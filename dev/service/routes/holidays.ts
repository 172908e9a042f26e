/*
 * Gives holidays the usual record endpoints, with a save that keeps no more than name, dates and
 * id.
 */
import { invalid } from '../http/call';
import { recordRoutes } from './recordRoutes';

export const holidayRoutes = recordRoutes({
  path: 'holidays',
  id: 'holiday_id',
  entity: 'holidays',
  rows: ({ holidays }) => holidays,
  save: (request, call, before) => {
    // A new holiday sent with only a date ends on that same date, so it lasts one day. An explicit
    // null end is not defaulted and is refused below.
    const { name = '', date, end_date = date } = { ...before, ...request };
    if (!date || !end_date) throw invalid('date', 'A holiday needs its date');
    return { name, date, end_date, holiday_id: before?.holiday_id ?? call.newId() };
  },
});
