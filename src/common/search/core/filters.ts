/*
 * Builds the matcher that tells whether a record of a given kind has one of the values of a
 * filter. Each kind has its own matcher class, made directly for an ordinary filter type. For
 * 'contains' the same class is made once for each of a list of types, and their tests are joined,
 * so a single fitting name is enough.
 */
import type { FilterMatcher } from './filters/FilterMatcher';
import { LoggedTimesFilterMatcher } from './filters/loggedTimes';
import { matchAny, type Test } from './filters/matchAny';
import { PeopleFilterMatcher } from './filters/people';
import { ProjectsFilterMatcher } from './filters/projects';
import { TasksFilterMatcher } from './filters/tasks';
import { TimeoffsFilterMatcher } from './filters/timeoffs';
import type { FilterContext, FilterEntities, FilterKind } from './types';

type FilterMatcherClass<Entity> = new (
  ...parameters: ConstructorParameters<typeof FilterMatcher<Entity>>
) => FilterMatcher<Entity>;

/**
 * The mapped type makes the compiler ask for a matcher class for each kind, so a new kind can't be
 * forgotten here.
 */
const FILTER_MATCHERS: {
  readonly [Kind in FilterKind]: FilterMatcherClass<FilterEntities[Kind]>;
} = {
  tasks: TasksFilterMatcher,
  loggedTimes: LoggedTimesFilterMatcher,
  people: PeopleFilterMatcher,
  projects: ProjectsFilterMatcher,
  timeoffs: TimeoffsFilterMatcher,
};

/** Where a text is looked for that names no filter type; what is found fastest comes first. */
const CONTAINS_FILTER_TYPES = [
  'person',
  'project',
  'jobTitle',
  'department',
  'personTag',
  'projectTag',
  'manager',
  'projectOwner',
  'client',
  'phase',
  'timeoff',
  'task',
];

/** Finds the values in any of the names that a record goes with. */
class ContainsMatcher<Entity> {
  readonly forceMatch = false;
  readonly matches: Test<Entity>;

  constructor(
    Matcher: FilterMatcherClass<Entity>,
    context: FilterContext,
    values: readonly string[],
  ) {
    // The last argument allows partial matches, so 'proto' finds 'Prototype'.
    const matchers = CONTAINS_FILTER_TYPES.map((type) => new Matcher(context, type, values, true));
    // Types that say nothing about the kind are left out. One without a rule would give a test
    // that is always true, and any text would then find every record.
    this.matches = matchAny(
      matchers.flatMap((matcher) => (matcher.forceMatch ? [] : matcher.getTestMakers())),
    );
  }
}

export const getFilterMatcher = <Kind extends FilterKind>(
  kind: Kind,
  context: FilterContext,
  filterType: string,
  values: readonly string[],
): Pick<FilterMatcher<FilterEntities[Kind]>, 'forceMatch' | 'matches'> => {
  const Matcher: FilterMatcherClass<FilterEntities[Kind]> = FILTER_MATCHERS[kind];
  return filterType === 'contains'
    ? new ContainsMatcher(Matcher, context, values)
    : new Matcher(context, filterType, values);
};
