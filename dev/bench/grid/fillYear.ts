/*
 * Turns a company into one with a full year of work, by changing the given object in place. The
 * people come first, because the tasks are made from the list of them. Dates, names and hours
 * follow from row and week alone, without chance.
 */
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import type { DateText } from '@/libs/types/dateText';
import type { Company } from '../../service/company/company';
import { task } from '../../service/company/schedule';
import { growCompany } from '../window/growCompany';

const WEEKS = 52;
const TASK_NAMES = [102, 103, 201, 202, 301, 401, 602];
const FIRST_TASK = 1_000_000;

/** Gives a company 2,000 more people, and each of them a task in every week around today. */
export const fillYear = (company: Company, today: DateText): void => {
  growCompany(company);
  const first = toEpochDay(today) - (WEEKS / 2) * 7;
  company.people = company.people.map((each) => ({ ...each, active: 1, end_date: null }));
  company.tasks = company.people.flatMap(({ people_id }, row) =>
    Array.from({ length: WEEKS }, (_, week) => {
      // Row 3 in week 4 starts on day 7 % 5 = 2 of the week and ends 12 % 3 = 0 days later. A task
      // ends on day 4 + 2 = 6 at the latest, so those of one person do not overlap.
      const start = first + week * 7 + ((row + week) % 5);
      const end = start + ((row * week) % 3);
      const name = TASK_NAMES[(row + week) % TASK_NAMES.length] ?? 0;
      const days: [DateText, DateText] = [toDateText(start), toDateText(end)];
      // Each row has 52 ids to itself: row 2 in week 5 gets 1,000,109.
      const id = FIRST_TASK + row * WEEKS + week;
      return task(id, name, [people_id], days, 1 + ((row + 2 * week) % 7));
    }),
  );
  company.timeoffs = company.timeoffs.filter(({ repeat_state }) => !repeat_state);
};
