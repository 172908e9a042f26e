/*
 * Enlarges a small company in place by adding changed copies of its own rows to its arrays. New
 * ids count up from `FIRST_ID`, and the links among the copies are computed from them.
 */
import type { Company } from '../../service/company/company';

const SIZE = { people: 2_000, projects: 800, phases: 2_400, tasks: 10_000, timeoffs: 400 };
/** Above the ids of the small company, below those that the service gives. */
const FIRST_ID = 2_000;

/**
 * The change is spread last and so wins over the copied fields. The copy is shallow: nested
 * objects that it leaves alone are shared with the original row.
 */
const repeat = <Row>(rows: readonly Row[], count: number, change: (id: number) => Partial<Row>) =>
  Array.from({ length: count }, (_row, index) => ({
    ...(rows[index % rows.length] as Row),
    ...change(FIRST_ID + index),
  }));

/**
 * Always gives the id of an added colleague: 2,000 gives 2,000, and 4,001 gives 2,001.
 */
const personOf = (id: number) => FIRST_ID + (id % SIZE.people);
const projectOf = (id: number) => FIRST_ID + (id % SIZE.projects);

/** Gives a small company 2,000 colleagues, with their work of these weeks. */
export const growCompany = (company: Company) => {
  const { people, projects, phases, tasks, timeoffs } = company;
  // Tasks that belong to a root task are left out, since their copies would still point to the
  // original root.
  const singleTasks = tasks.filter(({ root_task_id }) => !root_task_id);
  people.push(
    ...repeat(people, SIZE.people, (id) => ({
      people_id: id,
      name: `Colleague ${id}`,
      email: null,
      account_id: undefined,
    })),
  );
  projects.push(
    ...repeat(projects, SIZE.projects, (id) => ({
      project_id: id,
      name: `Project ${id}`,
      people_ids: [1, 2, 3, 4, 5, 6].map((step) => personOf(id * step)),
    })),
  );
  phases.push(
    ...repeat(phases, SIZE.phases, (id) => ({
      phase_id: id,
      name: `Phase ${id}`,
      project_id: projectOf(id),
    })),
  );
  tasks.push(
    ...repeat(singleTasks, SIZE.tasks, (id) => ({
      task_id: id,
      name: `Task ${id}`,
      project_id: projectOf(id),
      phase_id: 0,
      task_meta_id: null,
      people_ids: [personOf(id)],
    })),
  );
  timeoffs.push(
    ...repeat(timeoffs, SIZE.timeoffs, (id) => ({ timeoff_id: id, people_ids: [personOf(id)] })),
  );
};
