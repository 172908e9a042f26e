import type { DateText } from './dateText';

export type Holiday = {
  holiday_id: number;
  name: string;
  date: DateText;
  /** The last day. */
  end_date: DateText;
};

/** The older form, which imports of holidays carry. */
export type HolidayV1 = {
  holiday_id: number | string;
  holiday_name: string;
  date: DateText;
  end_date: DateText;
};
