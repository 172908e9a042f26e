import type { PersonType } from '@/libs/types/person';
import type { DateSpan, Project } from '@/libs/types/project';
import { getField } from '@/libs/utils/records';
import { stringCompare } from '@/libs/utils/stringCompare';
import { isPlaceholder } from './people/isPlaceholder';

export { stringCompare };

/** Compares texts as readers of the platform's language order them. */
export const { compare: collate } = new Intl.Collator();

type SortedPerson = {
  people_id: number;
  name: string;
  job_title?: string | null;
  department?: { name: string } | null;
  people_type_id?: PersonType;
};

type PeopleSorter = {
  /** "job_title", "department" or "avail"; anything else sorts by name. */
  type?: string;
  dir?: string;
  /** Free hours in the viewed range, by person. */
  availabilities?: Readonly<Record<number, number>>;
};

/** A text before none; 0 when that doesn't decide. */
const compareWithEmptyLast = (a: string | null | undefined, b: string | null | undefined) => {
  if (a && b) return collate(a, b);
  return Number(Boolean(b)) - Number(Boolean(a));
};

/** The order of people rows; placeholders go last among equals, whatever the direction. */
export const sortPeople =
  ({ type, dir, availabilities }: PeopleSorter) =>
  (a: SortedPerson, b: SortedPerson): number => {
    const [first, second] = dir === 'asc' ? [a, b] : [b, a];
    let order = 0;
    if (type === 'job_title') order = compareWithEmptyLast(first.job_title, second.job_title);
    if (type === 'department') {
      order = compareWithEmptyLast(first.department?.name, second.department?.name);
    }
    order ||= Number(isPlaceholder(a)) - Number(isPlaceholder(b));
    if (order) return order;
    if (type === 'avail' && availabilities) {
      const free = (person: SortedPerson) => availabilities[person.people_id] ?? Number.NaN;
      return free(first) - free(second) || 0;
    }
    return collate(first.name, second.name);
  };

const readPath = (record: unknown, path: readonly string[]) => path.reduce(getField, record);

const compareValues = (a: unknown, b: unknown) => {
  if (typeof a === 'string') return collate(a, String(b));
  if (typeof a === 'number') return a - Number(b);
  if (typeof a === 'boolean') return a ? -1 : 1;
  return 0;
};

/** Compares by the first field, or dotted path, whose values are both there and differ. */
export const sortPeopleCustom = (keys: readonly string[]) => {
  const paths = keys.map((key) => key.split('.'));
  return (a: object, b: object): number => {
    for (const path of paths) {
      const valueOfA = readPath(a, path);
      const valueOfB = readPath(b, path);
      if (valueOfA == null || valueOfB == null || valueOfA === valueOfB) continue;
      const order = compareValues(valueOfA, valueOfB);
      if (order) return order;
    }
    return 0;
  };
};

type SortedProject = Pick<Project, 'project_id' | 'project_name' | 'client_name'>;

// Sorts after every date text.
const NO_DATE = 'undated';

const getSortValue = (project: SortedProject, type: string, dates: DateSpan | undefined) => {
  if (type === 'client_name') return (project.client_name ?? '').toLowerCase();
  if (type === 'start_date' || type === 'end_date') return dates?.[type] || NO_DATE;
  return '';
};

/** Reorders the list itself, by client, start date or end date, then by name. */
export const sortProjects = <Item extends SortedProject>(
  projects: Item[],
  dir: string | undefined,
  type: string | undefined = '',
  dates: Readonly<Record<number, DateSpan>> = {},
): Item[] => {
  const keys = new Map(
    projects.map((project) => [
      project.project_id,
      getSortValue(project, type, dates[project.project_id]) +
        (project.project_name ?? '').toLowerCase(),
    ]),
  );
  const keyOf = (project: Item) => keys.get(project.project_id) ?? '';
  const sign = dir === 'desc' ? -1 : 1;
  return projects.sort((a, b) => sign * stringCompare(keyOf(a), keyOf(b)));
};
