/*
 * Runs groupAndFilterActivity on small sets of records and compares, for the greater part by id,
 * which record leads an entry and what its history holds. Grouping writes to the records it is
 * given, so a test that passes one array twice also checks that a second pass changes nothing. The
 * expected orders rely on makeItem dating each record later than the one before, unless a test
 * sets actioned_timestamp itself.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { groupAndFilterActivity } from './groupAndFilterActivity';
import { normalizeDictionaryNames } from './normalizeDictionaryNames';
import { dicts, makeItem } from './testing/makeItem';
import type { ActivityItem } from './types';

type Arguments = Parameters<typeof groupAndFilterActivity>[0];

/**
 * Options are a new object for each call, since grouping may set skipIgnoredHistoryItems on them.
 */
const group = (items: ActivityItem[], args: Partial<Arguments> = {}) =>
  groupAndFilterActivity({ items, dicts, user: {}, options: {}, ...args });

/** Each entry's record with those of its history. */
const getIds = (...args: Parameters<typeof group>) =>
  group(...args).map(({ activity_id, history }) => [
    activity_id,
    history.map((item) => item.activity_id),
  ]);

/**
 * By default an update that renames one and the same project, so such records fold into one entry.
 */
const make = (id: string, fields: Partial<ActivityItem> = {}) =>
  makeItem({
    activity_id: id,
    before_data: { project_name: 'Old' },
    after_data: { project_name: 'New' },
    ...fields,
  });

/**
 * Three entities changed at the same time under one batch_id. The creation stands last on purpose:
 * sorting by type has to bring it to the front.
 */
const replaceBatch = (time: number) => {
  const batch = { item_type: 'task', batch_id: 7, activity_mode: 'replace', batch_size: 3 };
  const fields = { ...batch, actioned_timestamp: time, after_data: { name: 'Design' } };
  return [
    make('deleted', { ...fields, item_id: 2, activity_type: 'delete' }),
    make('off', { ...fields, item_id: 1, item_type: 'timeoff', activity_type: 'delete' }),
    make('created', { ...fields, item_id: 1, activity_type: 'create' }),
  ];
};

// Otherwise the silenced logger of one test would stay in place for the next.
afterEach(() => void vi.restoreAllMocks());

test('folds the changes of an entity into its newest one', () => {
  const items = [
    make('created', { activity_type: 'create' }),
    make('renamed'),
    make('a person of the same id', { item_type: 'people' }),
    make('unchanged', { before_data: { modified: 1 } }),
    make('archived', { before_data: { active: 1 }, after_data: { active: '0' } }),
  ];
  // The creation is in no history, and the update without a visible change is missing from the
  // feed; the modal view below lists the latter.
  const expected = [
    ['archived', ['archived', 'renamed']],
    ['a person of the same id', ['a person of the same id']],
  ];
  expect(getIds(items)).toEqual(expected);
  expect(getIds(items, { isModal: true })).toEqual([
    ['archived', ['archived', 'unchanged', 'renamed']],
    expected[1],
  ]);
  // Copies with empty histories keep out what the calls above collected. In ascending order the
  // creation leads.
  expect(
    getIds(
      items.map((item) => ({ ...item, history: [] })),
      { order: 'asc' },
    ),
  ).toEqual([['created', ['renamed', 'archived']], expected[1]]);
});

test('says what happened in an entry, and what was changed before', () => {
  const [entry] = group([
    make('renamed'),
    make('archived', { before_data: { active: 1 }, after_data: { active: 0, name: 'New' } }),
  ]);
  // toMatchObject compares the lengths of lists, so the rename is the sole history line; the
  // switch of active from 1 to 0 shows in the title alone.
  expect(entry).toMatchObject({
    activity_type: 'archive',
    baseTitleArgs: { actionLabel: 'archived', actionLink: 'New' },
    displayHistory: [[{ prettyPhrase: 'Project Name from *Old* to *New*' }]],
  });
});

test('a batch is one entry, led by what began it', () => {
  const items = replaceBatch(1);
  expect(getIds(items)).toEqual([['created', ['deleted', 'off']]]);
  const [entry] = group(items);
  expect(entry).toMatchObject({
    batch_size: 3,
    baseTitleArgs: { actionLink: 'Design', postFix: ' using replace' },
    displayHistory: [
      [{ activity_id: 'deleted', sharedId: 7, shouldRenderItemTitle: true }],
      [{ activity_id: 'off' }],
    ],
  });
  // The modal view ignores batches: task 2, timeoff 1 and task 1 are three entities.
  expect(getIds(items, { isModal: true })).toHaveLength(3);
});

test('a batch of deletions lists the first one, too', () => {
  const items = ['a', 'b', 'c'].map((id, item_id) =>
    make(id, { activity_type: 'delete', item_id, batch_id: 7, actioned_timestamp: 1 }),
  );
  // Times and types are equal, so the stable sort keeps the given order and "a" leads. Unlike a
  // creation, it is listed in its own history.
  expect(getIds(items)).toEqual([['a', ['a', 'b', 'c']]]);
  expect(group(items)[0]?.baseTitleArgs.actionTarget).toBe('3 projects');
});

test('a linked task stands for itself and in the batch that changed it', () => {
  const link = { before_data: { root_task_id: null }, after_data: { root_task_id: 1 } };
  // The link is older than the batch, whose time of 1e6 puts it first; both share batch_id 7.
  const items = [
    make('linked', { item_type: 'task', item_id: 5, batch_id: 7, ...link }),
    ...replaceBatch(1e6),
  ];
  expect(getIds(items)).toEqual([
    ['created', ['deleted', 'off', 'linked']],
    ['linked', ['linked']],
  ]);
});

test('batches alone are grouped when asked', () => {
  const items = [make('first'), make('second'), ...replaceBatch(0)];
  // The first two change the same project, yet stay apart because they belong to no batch. The
  // batch of time 0 comes last.
  expect(getIds(items, { groupBatchOnly: true })).toEqual([
    ['second', ['second']],
    ['first', ['first']],
    ['created', ['deleted', 'off']],
  ]);
});

test('equal sets of ids of two types stay two bulk operations', () => {
  // Both records name the ids 1 and 2, so only item_type tells the operations apart.
  const bulk = { activity_type: 'bulk_update', item_ids: [1, 2], before_data: null };
  const items = [
    make('projects', { ...bulk, after_data: { fields: { color: 'fff' } } }),
    make('people', { ...bulk, item_type: 'people', after_data: { fields: { job_title: 'x' } } }),
  ];
  expect(getIds(items)).toEqual([
    ['people', ['people']],
    ['projects', ['projects']],
  ]);
});

test.each([{ isModal: false }, { isModal: true }])('groups anew what it grouped: %j', (mode) => {
  const old = [make('a'), make('b'), ...replaceBatch(1)];
  // Entries may share objects with the records, so the titles are cloned before the next call can
  // alter them.
  const texts = (items: ActivityItem[]) =>
    group(items, mode).map(({ baseTitleArgs, displayHistory }) =>
      structuredClone({ baseTitleArgs, displayHistory: displayHistory.length }),
    );
  // The result is ignored: what is compared below already comes from records that were grouped
  // before.
  group(old, mode);
  const ids = getIds(old, mode);
  const shown = texts(old);
  expect(getIds(old, mode)).toEqual(ids);
  expect(texts(old)).toEqual(shown);

  // Half a unit before "b" lies between "a" and "b". The histories have to be sorted after
  // collecting for it to land there.
  const late = make('late', { actioned_timestamp: Number(old[1]?.actioned_timestamp) - 0.5 });
  expect(getIds([make('c'), late, ...old], mode)).toEqual([
    ['c', ['c', 'b', 'late', 'a']],
    ...ids.slice(1),
  ]);
});

test('records of one time keep their order and titles when they are grouped again', () => {
  const items = [
    make('archived', { before_data: { active: 1 }, after_data: { active: 0 } }),
    make('created', { activity_type: 'create' }),
    make('split', { item_id: 2, activity_mode: 'split' }),
  ].map((item) => ({ ...item, actioned_timestamp: 1 }));
  // Both calls take the same records. The first turns the type of "archived" into archive, which
  // would sort before create if the second compared it as it stands instead of as an update.
  const getTitles = () =>
    group(items, { isModal: true }).map(({ activity_id, baseTitleArgs }) => [
      activity_id,
      baseTitleArgs.postFix,
    ]);
  const titles = getTitles();
  expect(titles).toEqual([
    ['created', null],
    ['split', null],
  ]);
  expect(getTitles()).toEqual(titles);
});

test('a malformed record costs its own line', () => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  const items = [
    make('good'),
    make('bad', { item_type: 'people', after_data: { skills: 'no list' } }),
    make('worse', { before_data: { budget: 1 }, after_data: { budget: 2, budget_type: 9 } }),
  ];
  for (const isModal of [false, true, false]) {
    const entries = group(items, { isModal, user: { budget_rights: true } });
    // "good" and "worse" belong to one project, yet one line is left; "bad" has no entry at all.
    expect(entries).toMatchObject([
      { activity_id: 'worse', displayHistory: [[{ prettyPhrase: expect.any(String) }]] },
    ]);
  }
  // Three groupings, two reports: a record that fails again is not logged again.
  expect(log).toHaveBeenCalledTimes(2);
});

test('leaves a mark in the options of a feed with entries', () => {
  // One object serves all three calls and nothing removes the mark, so the call that sets it comes
  // last.
  const options = {};
  group([], { options });
  expect(options).toEqual({});
  group([make('a')], { options, isModal: true });
  expect(options).toEqual({});
  group([make('a')], { options });
  expect(options).toEqual({ skipIgnoredHistoryItems: true });
});

test('dictionaries come under either name, and may be missing', () => {
  const names = normalizeDictionaryNames({
    people: { 1: 'Ann' },
    dictClientIdToClientName: { 1: 'Acme' },
    client: { 1: 'Other' },
    phase: ['Build'],
  });
  // The long key wins, hence Acme and not Other. A missing map or a list becomes a map whose one
  // key gives the reason.
  expect(names).toEqual({
    dictAccountIdToName: { dictMissing: 'account' },
    dictClientIdToClientName: { 1: 'Acme' },
    dictProjectIdToProjectName: { dictMissing: 'project' },
    dictPhaseIdToPhaseName: { whyIsArray: ['Build'] },
    dictPeopleIdToName: { 1: 'Ann' },
    dictTimeoffTypeIdToTimeoffTypeName: { dictMissing: 'timeoff' },
    dictDepartmentIdToDepartmentName: { dictMissing: 'department' },
    dictStatusTypeIdToStatusTypeName: { dictMissing: 'status' },
  });
});
