import type { DaySpan } from '@/libs/types/daySpan';
import { stringCompare } from '@/libs/utils/stringCompare';
import type { DayHighlight } from '../../types/cell';
import type { CellStore } from '../../types/engine';
import type { ReportRequest } from './ReportRequest';

type ReportSpan = DaySpan & { name: string };
type ReportMilestone = ReportSpan & { project_id: number };

const { compare: compareNames } = new Intl.Collator(undefined, { sensitivity: 'accent' });

/** The earliest first, the longest first among those of one start. */
const compareSpans = (a: ReportSpan, b: ReportSpan): number =>
  stringCompare(a.start_date, b.start_date) ||
  stringCompare(b.end_date, a.end_date) ||
  compareNames(a.name, b.name);

/** What marks the days of these weeks in the header row; again on each of its days. */
const listHighlights = (cells: CellStore, startCol: number, endCol: number): DayHighlight[] => {
  const found: DayHighlight[] = [];
  for (let column = startCol; column <= endCol; column++) {
    const days = cells._getCell(`top:${column}`)?.highlights ?? [];
    found.push(...days.flatMap((records) => records ?? []));
  }
  return found;
};

/** The team's holidays and the public ones. */
export const buildHolidays = (cells: CellStore, startCol: number, endCol: number): ReportSpan[] => {
  const holidays = new Map<unknown, ReportSpan>();
  const regionHolidays = new Map<unknown, ReportSpan>();

  for (const record of listHighlights(cells, startCol, endCol)) {
    if ('holiday_id' in record) {
      const { holiday_id, name, date, end_date } = record;
      holidays.set(holiday_id, { name, start_date: date, end_date });
    } else if ('timeoff_id' in record && record.region_holiday_id) {
      const { timeoff_id, timeoff_notes, start_date, end_date } = record;
      regionHolidays.set(timeoff_id, { name: timeoff_notes ?? '', start_date, end_date });
    }
  }
  return [...holidays.values(), ...regionHolidays.values()].sort(compareSpans);
};

/** The milestones of the given projects. */
export const buildMilestones = (
  cells: CellStore,
  startCol: number,
  endCol: number,
  { projects }: Pick<ReportRequest, 'projects'>,
): ReportMilestone[] => {
  const milestones = new Map<unknown, ReportMilestone>();
  for (const record of listHighlights(cells, startCol, endCol)) {
    if (!('milestone_id' in record) || !projects[record.project_id]) continue;
    const { milestone_id, name, project_id, date, end_date } = record;
    milestones.set(milestone_id, {
      name,
      project_id,
      start_date: date,
      end_date: end_date || date,
    });
  }
  return [...milestones.values()].sort(compareSpans);
};
