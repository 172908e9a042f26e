/*
 * Checks that memoised selectors stay correct while live updates change the store. Random pushes
 * are dispatched to one store, and the long-lived selectors are compared with freshly imported
 * ones that have nothing cached. A second test checks the opposite risk, that too much is rebuilt,
 * by comparing records by identity before and after one change.
 */
import { expect, test, vi } from 'vitest';
import type { Project } from '@/libs/types/project';
import {
  CLIENTS_BULK_UPDATED,
  PEOPLE_DELETED,
  PEOPLE_UPDATED,
  PERSON_PROJECTS_UPDATE,
  PHASES_DELETED,
  PHASES_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_UPDATED,
  UPDATE_TASK,
} from '../actions';
import { createCompanyStore } from '../store/testing/createCompanyStore';
import { createRandom } from '../store/testing/createRandom';

/**
 * Imported dynamically, so that a call after the module registry is reset gives new selector
 * instances with empty caches.
 */
const loadSelectors = async () => ({
  ...(await import('./people')),
  ...(await import('./people/people')),
  ...(await import('./phases')),
  ...(await import('./projects')),
  ...(await import('../search/selectors/people')),
  ...(await import('../search/selectors/projects')),
});

type Selectors = Awaited<ReturnType<typeof loadSelectors>>;
type State = ReturnType<ReturnType<typeof createCompanyStore>['getState']>;

/**
 * Running all of them in every round makes each carry its cache from one state to the next; a
 * selector left out here would not be tested.
 */
const readAll = (selectors: Selectors, state: State) => ({
  projectIds: selectors.getProjectIdsForPerson(state),
  people: selectors.getPeople(state),
  peopleMap: selectors.getPeopleMap(state),
  visiblePeople: selectors.getDepartmentFilteredActivePeople(state),
  foundPeople: selectors.getSearchFilteredPeople(state),
  foundActivePeople: selectors.getSearchFilteredActivePeopleMap(state),
  projectPhases: selectors.getProjectPhases(state),
  projects: selectors.getProjects(state),
  projectsMap: selectors.getProjectsMap(state),
  accessibleProjects: selectors.getAccessibleProjects(state),
  foundProjectIds: [...selectors.getSearchFilteredProjectsIds(state)],
  foundProjects: selectors.getSearchFilteredProjects(state),
});

// Olivia sees everybody; the others are limited to a department or to themselves.
test.each(['Olivia', 'Dana', 'Ines'])(
  'after any pushes, what %s sees is what a new start would compute',
  async (name) => {
    const store = createCompanyStore(name);
    const selectors = await loadSelectors();
    // The argument depends on the name alone: 6 for Olivia, 4 for both Dana and Ines.
    const { below, pick } = createRandom(name.length);
    // Fails the test when the map has run empty, instead of building a push from undefined.
    const anyOf = <Item>(map: Record<string, Item>) =>
      pick(Object.values(map)) ?? expect.unreachable();
    // Ids are drawn one by one, so a team can be empty or name the same person twice.
    const anyTeam = () => Array.from({ length: below(4) }, () => below(12));

    const pushes = [
      ({ tasks, phases }: State) => {
        // The task takes over the project of the drawn phase, so that the two agree.
        const { phase_id, project_id } = anyOf(phases.phases);
        const item = { ...anyOf(tasks.tasks), people_ids: anyTeam(), project_id };
        // A draw of 0 gives phase_id 0, which leaves the task in the project without a phase.
        return { type: UPDATE_TASK, item: { ...item, phase_id: below(2) && phase_id } };
      },
      ({ phases, projects }: State) => {
        // Mostly an existing phase, otherwise a number that may be unknown. The project is drawn
        // apart from it, so a known phase can also move to another project.
        const phase_id = below(3) ? anyOf(phases.phases).phase_id : below(60);
        const { project_id } = anyOf(projects.projects);
        const phase = { phase_id, project_id, active: below(2), people_ids: anyTeam() };
        return { type: PHASES_UPDATED, phases: [phase] };
      },
      ({ projects }: State) => {
        const prevProject = anyOf(projects.projects);
        // Now and then the id differs from that of the previous project, which can add a project
        // or overwrite another one.
        const project_id = below(4) ? prevProject.project_id : below(20);
        const fields = { project_id, people_ids: anyTeam(), active: below(2) };
        return { type: PROJECTS_UPDATED, project: { ...prevProject, ...fields }, prevProject };
      },
      ({ projects }: State) => {
        // The removed id need not be a project of this person, nor exist at all.
        const update = { add: [anyOf(projects.projects).project_id], del: [below(9)] };
        return { type: PERSON_PROJECTS_UPDATE, personId: below(12), update };
      },
      () => {
        const person = { people_id: 1 + below(12), name: `${below(99)}`, tags: [] };
        const fields = { active: below(4) > 0, department_id: below(6) };
        return { type: PEOPLE_UPDATED, person: { ...person, ...fields } };
      },
      ({ clients }: State) => {
        // Only the name changes, which must still reach the projects of that client.
        const { client_id } = anyOf(clients.clients);
        const client = { client_id, client_name: `${below(99)}` };
        return { type: CLIENTS_BULK_UPDATED, result: [client] };
      },
      () =>
        pick([
          { type: PHASES_DELETED, phaseIds: [below(60)] },
          { type: PROJECTS_DELETED, projectId: below(30) },
          { type: PEOPLE_DELETED, person: { people_id: below(30) } },
        ]),
    ];

    // Counting down to 0 inclusive gives one to four pushes a round, for instance three when the
    // draw is 2. The caches thus also have to cope with several changes between two reads.
    for (let round = 0; round < 25; round += 1) {
      for (let count = below(4); count >= 0; count -= 1) {
        // Each push is made from the state at that moment, so its records are not ones that an
        // earlier push has deleted.
        const push = pick(pushes)?.(store.getState());
        if (push) store.dispatch({ ...push, isLiveUpdate: true });
      }
      // Read before the reset, through the selectors imported at the start. They keep their old
      // modules and caches for the next round, while the import below starts from nothing.
      const seen = readAll(selectors, store.getState());
      vi.resetModules();
      expect(seen).toEqual(readAll(await loadSelectors(), store.getState()));
    }
  },
);

test('somebody new in a project makes new records of those two alone', async () => {
  const store = createCompanyStore('Olivia');
  const selectors = await loadSelectors();
  const before = readAll(selectors, store.getState());
  const { project_id, people_ids } = before.projects[0] as Project;
  // Has to be somebody outside the project, or the update would change nothing.
  const joining = before.people.find(({ people_id }) => !people_ids.includes(people_id));
  const personId = joining?.people_id ?? expect.unreachable();
  const update = { add: [project_id], del: [] };
  store.dispatch({ type: PERSON_PROJECTS_UPDATE, personId, update });

  const after = readAll(selectors, store.getState());
  // Compares by identity at the same position, so a record that was rebuilt with equal content
  // also counts as changed.
  const isOther = <Item>(item: Item, index: number, list: readonly Item[]) => item !== list[index];
  expect(after.people.filter((each, index) => isOther(each, index, before.people))).toEqual([
    expect.objectContaining({ people_id: personId }),
  ]);
  expect(after.projects.filter((each, index) => isOther(each, index, before.projects))).toEqual([
    expect.objectContaining({ project_id }),
  ]);
  // Joining a project touches no phase, so even the containing object must be the same.
  expect(after.projectPhases).toBe(before.projectPhases);
});
