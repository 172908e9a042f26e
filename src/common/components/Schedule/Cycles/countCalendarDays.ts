import { differenceInCalendarDays } from 'date-fns';

/** How many days the band has from one date up to another, without that one. */
export type CountDays = (from: Date, until: Date) => number;

/** Where none is hidden. */
export const countCalendarDays: CountDays = (from, until) => differenceInCalendarDays(until, from);
