import { expect, test, vi } from 'vitest';
import {
  createPersonRow,
  type OrderedPerson,
} from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { UserPreferences } from '@/libs/types/userPreferences';
import { resetProjectPeopleSort } from './resetProjectPeopleSort';
import { updatePersonCustomPosition } from './updatePersonCustomPosition';

vi.mock('@/common/actions/currentUser/preferences', () => ({
  updateMultiUserPrefs: (prefs: UserPreferences) => prefs,
}));

/** People 1, 2 and 3 as shown after the move, each with the order it had before. */
const rowsOf = (people: readonly (readonly [id: number, order: number])[], projectId?: number) =>
  people.map(([people_id, order]) => {
    const person = projectId ? { projectOrder: { [projectId]: order } } : { order };
    return createPersonRow({ people_id, ...person } as OrderedPerson, false, projectId);
  });

const collect = (prefs: UserPreferences) => {
  const reduxDispatch = vi.fn();
  const getSaved = () => reduxDispatch.mock.lastCall?.[0];
  return { context: { reduxData: { user: { prefs } }, reduxDispatch }, getSaved };
};

const SORTED = { sked_sort_by: 'name', sked_sort_dir: 'asc' } as const;
const CUSTOM = {
  ...SORTED,
  sked_custom_sort: 1,
  people_order: { 3: 0 },
  custom_priority: { 0: [1, 3] },
} as const;

test.each([
  [
    'below another',
    SORTED,
    [
      [1, 0],
      [3, 2],
      [2, 1],
    ],
    'person-3',
    1,
    { 3: 0 },
    { 0: [1, 3] },
  ],
  [
    'to the top',
    SORTED,
    [
      [3, 2],
      [1, 0],
      [2, 1],
    ],
    'person-3',
    0,
    { 3: -1 },
    { '-1': [3] },
  ],
  [
    'a second time',
    CUSTOM,
    [
      [1, 0],
      [2, 1],
      [3, 0],
    ],
    'person-3',
    2,
    { 3: 1 },
    { 0: [1], 1: [2, 3] },
  ],
  [
    'next to a stranger of the list',
    CUSTOM,
    [
      [1, 0],
      [3, 0],
      [2, 1],
    ],
    'person-2',
    2,
    { 2: 0, 3: 0 },
    { 0: [1, 3, 2] },
  ],
] as const)('moves a person %s', async (_where, prefs, rows, key, index, order, priority) => {
  const { context, getSaved } = collect(prefs as unknown as UserPreferences);
  await updatePersonCustomPosition({ ...context, rows: rowsOf(rows) })(key, index);
  expect(getSaved()).toEqual({
    people_order: order,
    custom_priority: priority,
    custom_sort_type: 'name',
    custom_sort_order: 'asc',
    sked_custom_sort: 1,
  });
});

test('each project keeps an order of its own', async () => {
  const { context, getSaved } = collect({
    projview_people_order: { 8: { 1: 4 } },
    projview_people_custom_priority: { 8: { 4: [1] } },
  });
  const project = { type: 'project', id: 'project-9' } as Parameters<
    typeof updatePersonCustomPosition
  >[0]['rows'][number];
  const rows = [
    project,
    ...rowsOf(
      [
        [2, 1],
        [1, 0],
      ],
      9,
    ),
  ];
  await updatePersonCustomPosition({ ...context, rows })('person-9-2', 1);
  expect(getSaved()).toEqual({
    projview_people_order: { 8: { 1: 4 }, 9: { 2: -1 } },
    projview_people_custom_priority: { 8: { 4: [1] }, 9: { '-1': [2] } },
  });

  await resetProjectPeopleSort(context)(8);
  expect(getSaved()).toEqual({ projview_people_order: {}, projview_people_custom_priority: {} });
});
