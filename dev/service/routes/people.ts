/*
 * Serves the people as a lean list, singly and through the usual record endpoints. Managers are
 * not stored with a person but worked out for the list from the accounts' management groups.
 * Membership of projects is kept on the projects, so saving a person can also rewrite project
 * rows.
 */
import { PersonType } from '@/libs/constants/people';
import type { RawPerson } from '@/libs/types/person';
import type { Company } from '../company/company';
import { findRow, getRow, putRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { leanRow } from './leanRows';
import { recordRoutes, V3 } from './recordRoutes';

type PersonRequest = Partial<RawPerson> & {
  /**
   * An instruction to join and leave projects, not a field of the person; the save takes it off
   * before building the record.
   */
  projects?: { add?: { project_id: number }[]; del?: number[] };
};

/** The accounts that manage the person, directly or through the department. */
const managersOf = ({ accounts }: Company, { people_id, department }: RawPerson) =>
  accounts
    .filter(
      ({ management_group: group }) =>
        group?.people.includes(people_id) ||
        group?.departments.includes(department?.department_id ?? 0),
    )
    .map(({ account_id }) => account_id);

const changeProjects = (
  call: SignedInCall,
  person: number,
  { add = [], del = [] }: NonNullable<PersonRequest['projects']>,
) => {
  // A project named in both `add` and `del` ends up with the person in it, since joining is
  // checked first.
  const joined = new Set(add.map(({ project_id }) => project_id));
  for (const before of call.company.projects) {
    const { project_id, people_ids = [] } = before;
    if (!joined.has(project_id) && !del.includes(project_id)) continue;
    // The person is taken out before being appended, so joining twice makes no duplicate: adding 9
    // to [4, 9, 5] gives [4, 5, 9].
    const others = people_ids.filter((id) => id !== person);
    const after = putRow(call.company.projects, 'project_id', {
      ...before,
      people_ids: joined.has(project_id) ? [...others, person] : others,
    });
    call.pushChange({ entity: 'project', id: project_id, before, after });
  }
};

const save = (request: PersonRequest, call: SignedInCall, before?: RawPerson): RawPerson => {
  const { projects, ...fields } = request;
  const { name, department, ...rest } = { ...before, ...fields };
  // Checked before any project is touched, so a refused person leaves the projects unchanged.
  if (!name) throw invalid('name', 'A person needs a name');
  // Settled before the projects change, because a new person's id has to go into their people_ids.
  const people_id = before?.people_id ?? call.newId();
  if (projects) changeProjects(call, people_id, projects);
  // Only the id of the requested department counts. Its name is copied from the department's own
  // row, and without a matching row the person has no department.
  const known = findRow(call.company.departments, 'department_id', department?.department_id);
  return {
    job_title: null,
    people_type_id: PersonType.EMPLOYEE,
    employee_type: 1,
    active: 1,
    start_date: null,
    end_date: null,
    ...rest,
    name,
    people_id,
    department: known ? { department_id: known.department_id, name: known.name } : null,
  };
};

export const peopleRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${V3}/people/all`,
    answer: ({ company }) =>
      company.people.map((person) => ({
        ...leanRow(person, 'notes'),
        managers: managersOf(company, person),
      })),
  },
  {
    method: 'GET',
    path: `${V3}/people/all/:id`,
    // The whole record with its notes, but without the managers that the list adds.
    answer: ({ company, params }) => getRow(company.people, 'people_id', params.id),
  },
  ...recordRoutes({
    path: 'people',
    id: 'people_id',
    entity: 'people',
    rows: ({ people }) => people,
    save,
  }),
];
