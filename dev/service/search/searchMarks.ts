/*
 * Gives the searchable records of a company the marks they can be found by. Marks of a person and
 * of a project are worked out first, then handed on: tasks and logged time take those of their
 * project and people, time off those of its people, and people and projects gather the marks of
 * their work. The marks must be written just as the search conditions write theirs, or nothing
 * matches.
 */
import { TAG_TYPE } from '@/libs/constants/tags';
import type { RawPerson } from '@/libs/types/person';
import type { RawProject } from '@/libs/types/project';
import type { RemoteType, SearchResolveResult } from '@/libs/types/remoteSearch';
import type { Company } from '../company/company';
import { findRow } from '../company/rows';
import {
  fixedMark,
  PERSON_TYPE_NAMES,
  PROJECT_STATUS_NAMES,
  TASK_STATUS_NAMES,
  TIMEOFF_STATUS_NAMES,
} from './fixedNames';

/** A record and all that it can be found by, as "<type>:<id>". */
export type MarkedRecord = {
  /**
   * Names the list of the search result that the id goes into.
   */
  kind: keyof SearchResolveResult;
  id: number | string;
  marks: readonly string[];
};

/**
 * What tasks and logged time have in common, so that both can be treated alike below.
 */
type Work = {
  people_ids: number[];
  project_id: number;
  phase_id?: number | string | null | undefined;
  task_meta_id?: number | null | undefined;
  /** Of its own, beside what its project and its people give. */
  own: string[];
};

/**
 * A missing id gives no mark, and neither does 0: work with `phase_id` 0 belongs to no phase.
 */
const mark = (type: RemoteType, id: unknown) => (id ? [`${type}:${id}`] : []);

const marksOfPerson = ({ accounts, tags }: Company, person: RawPerson) => {
  const { people_id, role_id, department_id, department } = person;
  const departmentId = department_id ?? department?.department_id;
  // A person without a department gets NaN here, which equals no department id, so only the list
  // of people can still match.
  const isManaged = (people: number[] = [], departments: number[] = []) =>
    people.includes(people_id) || departments.includes(Number(departmentId));
  // A person's tags are matched by name; the id in the mark comes from the company's own tag of
  // that name.
  const hasTag = (name: string) => person.tags?.some((tag) => tag.name === name);
  return [
    ...mark('people', people_id),
    ...mark('role', role_id),
    ...mark('department', departmentId),
    ...accounts
      .filter(({ management_group: group }) => isManaged(group?.people, group?.departments))
      .flatMap(({ account_id }) => mark('manager', account_id)),
    ...tags
      .filter(({ name, type }) => type === TAG_TYPE.PEOPLE && hasTag(name))
      .flatMap(({ tags_id }) => mark('peopleTag', tags_id)),
    fixedMark('peopleType', PERSON_TYPE_NAMES[person.people_type_id]),
    fixedMark('peopleType', person.employee_type ? 'Full-time' : 'Part-time'),
  ];
};

const marksOfProject = ({ tags }: Company, project: RawProject) => [
  ...mark('project', project.project_id),
  ...mark('client', project.client_id),
  ...mark('projectOwner', project.project_manager),
  ...tags
    .filter(({ name, type }) => type === TAG_TYPE.PROJECT && project.tags?.includes(name))
    .flatMap(({ tags_id }) => mark('projectTag', tags_id)),
  fixedMark('projectStatus', project.non_billable ? 'Non-billable' : 'Billable'),
  fixedMark('projectStatus', project.active ? 'Active' : 'Archived'),
  fixedMark('projectStatus', PROJECT_STATUS_NAMES[project.status ?? 2]),
];

/** All that a search can find. People are found by their projects too, projects by their people. */
export const markRecords = (company: Company): MarkedRecord[] => {
  const { people, projects, phases } = company;
  // Ids without a record add nothing instead of failing.
  const personMarks = (ids: number[] = []) =>
    ids.flatMap((id) => {
      const person = findRow(people, 'people_id', id);
      return person ? marksOfPerson(company, person) : [];
    });
  const projectMarks = (id: number) => {
    const project = findRow(projects, 'project_id', id);
    return project ? marksOfProject(company, project) : [];
  };
  // Leaves the people out. Tasks and logged time add theirs afterwards, while a person's record
  // must not take on the marks of colleagues who share the work.
  const workMarks = ({ project_id, phase_id, task_meta_id, own }: Work) => [
    ...projectMarks(project_id),
    ...mark('phase', phase_id),
    ...mark('task', task_meta_id),
    ...own,
  ];

  const tasks = company.tasks.map((task) => ({
    ...task,
    people_ids: task.people_ids ?? [],
    own: [
      fixedMark('taskStatus', task.billable ? 'Billable' : 'Non-Billable'),
      fixedMark('taskStatus', TASK_STATUS_NAMES[task.status]),
    ],
  }));
  // An entry has one person; the list gives it the same shape as a task.
  const loggedTimes = company.loggedTimes.map((entry) => ({
    ...entry,
    people_ids: [entry.people_id],
    own: [],
  }));
  const timeoffs = company.timeoffs.map(({ timeoff_id, people_ids = [], ...timeoff }) => ({
    timeoff_id,
    people_ids,
    own: [
      ...mark('timeOffType', timeoff.timeoff_type_id),
      ...TIMEOFF_STATUS_NAMES[timeoff.status ?? 2].map((name) => fixedMark('timeOffStatus', name)),
    ],
  }));
  const works: Work[] = [...tasks, ...loggedTimes];

  return [
    ...people.map(({ people_id: id }): MarkedRecord => {
      const isTheirs = ({ people_ids = [] }: { people_ids?: number[] }) => people_ids.includes(id);
      // Marks of all their work lie in one heap, so two conditions can be met by two different
      // tasks: one with the right phase, another with the right task name. Likewise, `isNot` on a
      // project drops a person who has any work in it. Repeated marks do no harm, since the search
      // puts them in a Set.
      const marks = [
        ...personMarks([id]),
        ...projects.filter(isTheirs).flatMap(({ project_id }) => projectMarks(project_id)),
        ...works.filter(isTheirs).flatMap(workMarks),
        ...timeoffs.filter(isTheirs).flatMap(({ own }) => own),
      ];
      return { kind: 'people', id, marks };
    }),
    ...projects.map(({ project_id: id, people_ids }): MarkedRecord => {
      const isOf = ({ project_id }: { project_id: number }) => project_id === id;
      const ownWorks = works.filter(isOf);
      // Phases count even when no work is in them, and people count when they only have a task or
      // logged time here without being on the project's own list.
      const marks = [
        ...projectMarks(id),
        ...phases.filter(isOf).flatMap(({ phase_id }) => mark('phase', phase_id)),
        ...personMarks([...(people_ids ?? []), ...ownWorks.flatMap((work) => work.people_ids)]),
        ...ownWorks.flatMap(workMarks),
      ];
      return { kind: 'project', id, marks };
    }),
    ...tasks.map(
      (task): MarkedRecord => ({
        kind: 'task',
        id: task.task_id,
        marks: [...workMarks(task), ...personMarks(task.people_ids)],
      }),
    ),
    ...timeoffs.map(
      ({ timeoff_id: id, people_ids, own }): MarkedRecord => ({
        kind: 'timeOff',
        id,
        marks: [...own, ...personMarks(people_ids)],
      }),
    ),
    ...loggedTimes.map(
      (entry): MarkedRecord => ({
        kind: 'loggedTime',
        id: entry.logged_time_id,
        marks: [...workMarks(entry), ...personMarks(entry.people_ids)],
      }),
    ),
  ];
};
