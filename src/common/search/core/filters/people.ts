/*
 * Tells FilterMatcher how to filter people. A rule is either a link name with an extractor that
 * gathers matching ids, or a function that takes the context and the searched value and returns a
 * test for one person. Filters on projects, tasks and time off thus come down to whether the
 * person's id was gathered.
 */
import type { Person } from '@/libs/types/person';
import type { FilterContext } from '../types';
import { createRules, FilterMatcher, type Links, type Rule } from './FilterMatcher';
import type { Extractor } from './lib/extractors/collectIds';
import { getPeopleIdsByJobTitle, NONE } from './lib/extractors/peopleIds';
import {
  getPeopleIdsByClient,
  getPeopleIdsByPhase,
  getPeopleIdsByProject,
  getPeopleIdsByProjectOwner,
  getPeopleIdsByProjectStatus,
  getPeopleIdsByProjectTag,
  getPeopleIdsByTimeoff,
  getPeopleIdsByTimeoffStatus,
} from './lib/extractors/peopleIdsByProject';
import { getPeopleIdsByTask } from './lib/extractors/taskIds';
import { matchString } from './lib/matchString';
import { PEOPLE_RULES } from './relatedRecords';

const LINKS: Links<Person> = { people: ({ people_id }, ids) => ids.has(people_id) };

/** A name like any other, but "None" asks for people without one. */
const orNone =
  (
    getIds: Extractor,
    isWithout: (person: Person, context: FilterContext) => boolean,
  ): Rule<Person> =>
  (context, value, partial) => {
    // Handled before the extractor runs, as people without a name of that kind are told by the
    // person or the context, not by gathered ids.
    if (value === NONE) return (person) => isWithout(person, context);
    // Gathered once per prepared test, so that each person costs a single lookup.
    const people = getIds(context, value, partial);
    return ({ people_id }) => people.has(people_id);
  };

const RULES = createRules<Person>(PEOPLE_RULES, {
  client: ['people', getPeopleIdsByClient],
  jobTitle: orNone(getPeopleIdsByJobTitle, ({ job_title }) => !job_title),
  phase: ['people', getPeopleIdsByPhase],
  project: orNone(
    getPeopleIdsByProject,
    ({ people_id }, { search }) => !search.peopleWithProjects.has(people_id),
  ),
  projectOwner: ['people', getPeopleIdsByProjectOwner],
  projectStatus: ['people', getPeopleIdsByProjectStatus],
  projectTag: ['people', getPeopleIdsByProjectTag],
  // Compares the id of the role as text, not its name; a person without a role is compared as
  // NONE.
  role:
    (_, value, partial) =>
    ({ role }) =>
      matchString(role ? String(role.role_id) : NONE, value, partial),
  task: ['people', getPeopleIdsByTask],
  // Reads the statuses already collected for each person; someone with no entry there fails for
  // every status.
  taskStatus:
    ({ search }, value) =>
    ({ people_id }) =>
      search.peopleTaskStatuses[people_id]?.has(value) ?? false,
  timeoff: ['people', getPeopleIdsByTimeoff],
  timeoffStatus: ['people', getPeopleIdsByTimeoffStatus],
});

export class PeopleFilterMatcher extends FilterMatcher<Person> {
  protected override readonly links = LINKS;
  protected override readonly rules = RULES;
}
