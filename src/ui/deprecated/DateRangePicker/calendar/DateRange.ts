/** Two days, each at its start. */
export interface DateRange {
  start: Date;
  end: Date;
}
