/*
 * Lists the active projects and, under each expanded one, its visible people. Projects are sorted
 * by dates from a snapshot in `memory`, which the caller must pass again for the order to hold
 * while dates are edited. People are sorted separately for each project, and their places are
 * written into the shared person records under the project's id. Collapsed projects skip that step
 * and give their own row only.
 */
import type { DateSpan, EnrichedProject } from '@/libs/types/project';
import { stringCompare } from '@/libs/utils/stringCompare';
import { sortPeopleCustom, sortProjects } from '../../../lib/sort';
import { hasCollapsedProject } from '../../util/hasCollapsedProject';
import { createPersonRow, type OrderedPerson, type ScheduleRow } from './ScheduleRow';
import type { SortPrefs } from './useSortPrefs';

type Snapshot = {
  hasDates: boolean;
  type: string;
  dir: string;
  filters: readonly unknown[];
  dates: Record<number, DateSpan>;
};

/** The dates by which projects stand in order, so that none moves while it is edited. */
export type ProjectMemory = { snapshot?: Snapshot };

export type ProjectInputs = {
  visibleProjects: readonly EnrichedProject[];
  visiblePeople: Readonly<Record<number, OrderedPerson>>;
  prefs: SortPrefs;
  logTimeView: boolean;
  /** The active search filters, the same list until they change. */
  filters: readonly unknown[];
  expandedProjectIds: Readonly<Record<number, boolean>> | undefined;
  memory: ProjectMemory;
};

const takeSnapshot = ({ visibleProjects, prefs, filters, memory }: ProjectInputs): Snapshot => {
  const type = prefs.sked_projview_sort_by;
  const dir = prefs.sked_projview_sort_dir;
  const hasDates = visibleProjects.some(({ start_date, end_date }) => start_date || end_date);
  const { snapshot } = memory;
  // The filters are compared by identity, so a new list with the same content still brings a new
  // snapshot. One taken before any project had a date is replaced as soon as one has; dates that
  // disappear later do not replace it.
  const isCurrent =
    snapshot?.type === type &&
    snapshot.dir === dir &&
    snapshot.filters === filters &&
    (snapshot.hasDates || !hasDates);
  if (isCurrent) return snapshot;

  const dates = Object.fromEntries(
    visibleProjects.map(({ project_id, start_date, end_date }) => [
      project_id,
      { start_date, end_date },
    ]),
  );
  memory.snapshot = { hasDates, type, dir, filters, dates };
  return memory.snapshot;
};

const sortProjectPeople = (people: OrderedPerson[], projectId: number, prefs: SortPrefs): void => {
  const orders = prefs.projview_people_order?.[projectId];
  const places = prefs.projview_people_custom_priority?.[projectId];
  // Sorting by name comes first because its positions stand in for missing orders below.
  people.sort((a, b) => stringCompare(a.name.toLowerCase(), b.name.toLowerCase()));

  for (const [position, person] of people.entries()) {
    const order = orders?.[person.people_id];
    // Someone with an order who is not in its list gets no place, and the list is left as it is.
    // With `{ 1: [4, 1] }` and order 1, person 4 gets 0 and person 1 gets 1.
    const place = order == null ? -1 : (places?.[order]?.indexOf(person.people_id) ?? -1);
    // A person may stand under several projects, so the maps already on the record are extended:
    // the entries of other projects must stay.
    const { projectOrder = {}, projectPriority = {}, projectCustomPriority = {} } = person;
    projectOrder[projectId] = Number(order ?? position);
    projectPriority[projectId] = order == null;
    projectCustomPriority[projectId] = place < 0 ? undefined : place;
    Object.assign(person, { projectOrder, projectPriority, projectCustomPriority });
  }
  if (!orders) return;
  // The project's id completes each path, such as `projectOrder.2`; the name settles what is still
  // equal.
  const keys = ['projectOrder', 'projectPriority', 'projectCustomPriority'];
  people.sort(sortPeopleCustom([...keys.map((key) => `${key}.${projectId}`), 'name']));
};

/** One row for each active project, and under the expanded ones a row for each of their people. */
export const getProjectSortedRows = (inputs: ProjectInputs): ScheduleRow[] => {
  const { logTimeView, expandedProjectIds } = inputs;
  // Taken before the filter below, so the snapshot also holds the dates of projects that are
  // dropped there.
  const { type, dir, dates } = takeSnapshot(inputs);
  const projects = inputs.visibleProjects.filter(
    ({ active, tentative }) => active && !(logTimeView && tentative),
  );

  return sortProjects(projects, dir, type, dates).flatMap((project): ScheduleRow[] => {
    const projectId = project.project_id;
    // Ids without a visible person yield no row, yet they count in the total: `[4, 3, 1, 99]`
    // without a person 99 gives 3 active of 4.
    const people = project.all_people_ids.flatMap((id) => inputs.visiblePeople[id] ?? []);
    const isCollapsed = hasCollapsedProject({ expandedProjectIds, projectId });
    const row: ScheduleRow = {
      type: 'project',
      id: `project-${projectId}`,
      data: project,
      darkBackground: true,
      isCollapsed,
      numActivePeople: people.length,
      numTotalPeople: project.all_people_ids.length,
    };
    if (isCollapsed) return [row];
    sortProjectPeople(people, projectId, inputs.prefs);
    // The project's id goes into each row's key, which tells apart the rows of one person under
    // two projects.
    return [row, ...people.map((person) => createPersonRow(person, logTimeView, projectId))];
  });
};
