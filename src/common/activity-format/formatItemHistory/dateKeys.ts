/** The fields that hold a day. */
export const dateKeys = ['start_date', 'end_date', 'repeat_start', 'repeat_end', 'date'];
