import type { DateText } from '@/libs/types/dateText';

export type ProjectRowStickyDatesProps = {
  firstVisibleDate: DateText;
  lastVisibleDate: DateText;
  firstVisibleDateWithMargin: DateText;
  lastVisibleDateWithMargin: DateText;
  startDate?: DateText | null;
  endDate?: DateText | null;
  hourHeight: number;
  scrollToDate: (date: DateText) => void;
};

/** Will tell where a project begins and ends while that is out of sight; draws nothing yet. */
export const ProjectRowStickyDates = (_props: ProjectRowStickyDatesProps) => null;
