import type { DateRecord } from '../BarChartProps';

/** Of somebody who is half booked. */
export const WEEK: DateRecord = {
  date: '2024-03-04',
  capacity: 40,
  timeoff: 5,
  scheduled: 30,
  billable: 20,
  nonbillable: 10,
  tentative: { billable: 5, nonbillable: 0, timeoff: 2 },
  logged: { total: 25, billable: 15, nonbillable: 10 },
  future: {
    scheduled: 10,
    billable: 6,
    nonbillable: 4,
    tentative: { billable: 2, nonbillable: 1 },
  },
  tooltipStartDate: '4 Mar',
};
