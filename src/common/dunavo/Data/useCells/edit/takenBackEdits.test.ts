/*
 * Plays random gestures on an engine, takes their changes back as if saving had failed, and
 * expects records and shown items to be as before. The records are loaded into the engine and
 * compared afterwards as the same objects, so an edit that stays behind in place is noticed. One
 * engine serves all rounds of a seed, so what one round leaves behind can also upset a later one.
 */
import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import { createRandom } from '../../../../store/testing/createRandom';
import { createTestEngine, makePerson, type TestEngine } from '../../../testing/createTestEngine';
import { loadProjectRows } from '../../../testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makeMilestone,
  makePhase,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import type { CellItem } from '../../../types/cell';
import type {
  DataType,
  MilestoneEntity,
  PhaseEntity,
  ScheduleEntity,
} from '../../../types/entities';
import { deepCopy } from '../../../util/deepCopy';
import { createGestures } from './testing/gestures';

const OTHER_ID = 8;
const ROWS = [PERSON_ID, OTHER_ID].flatMap((id) => [`person-${id}`, `logged_time-${id}`]);
const WEEKS = ['2024-04-29', MONDAY, '2024-05-13', '2024-05-20', '2024-05-27'];
const NEXT_TUESDAY = '2024-05-14';

type Records = readonly (readonly [DataType, readonly ScheduleEntity[]])[];

/**
 * Tasks 1 to 3 form a chain across both people, 4 is shared by them, 5 repeats weekly and 6 runs
 * over a weekend. Every call makes new objects, because the gestures write to them.
 */
const makeRecords = (): Records => {
  const linked = { root_task_id: '1', start_date: MONDAY, end_date: TUESDAY };
  const weekly = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-05-31' };
  const people_ids = [OTHER_ID];
  return [
    [
      'task',
      [
        makeTask('1', linked),
        makeTask('2', { ...linked, parent_task_id: '1', people_ids }),
        makeTask('3', { ...linked, parent_task_id: '2', end_date: THURSDAY }),
        makeTask('4', { people_ids: [PERSON_ID, OTHER_ID], priority_info: { 7: 3 } }),
        makeTask('5', { ...weekly, start_date: WEDNESDAY, end_date: THURSDAY }),
        makeTask('6', { start_date: FRIDAY, end_date: NEXT_TUESDAY, people_ids }),
      ],
    ],
    [
      'timeoff',
      [
        makeTimeoff(10, { start_date: NEXT_TUESDAY, end_date: '2024-05-15' }),
        makeTimeoff(11, { full_day: null, hours: 3, people_ids }),
      ],
    ],
    ['loggedTime', [makeLoggedTime('a'), makeLoggedTime('b', { people_id: OTHER_ID })]],
    ['milestone', [makeMilestone(20, { phase_id: 30 })]],
    ['phase', [makePhase(30)]],
  ];
};

const DERIVED = new Set(['length', 'visibleLength', 'allInstances', '_allInstancesMemoKey']);
/** Without what the engine works out anew, and without empty fields. */
const getFields = (entity: ScheduleEntity) =>
  Object.fromEntries(
    Object.entries(entity).filter(
      ([field, value]) => value != null && value !== false && !DERIVED.has(field),
    ),
  );
const getAllFields = (records: Records) => records.map(([, list]) => list.map(getFields));

const createEngine = (records: Records) => {
  const people = { [PERSON_ID]: makePerson(), [OTHER_ID]: makePerson({ end_date: '2024-06-05' }) };
  const engine = createTestEngine({ people });
  const getList = (type: DataType) => records.find(([each]) => each === type)?.[1] ?? [];
  loadProjectRows(engine, {
    milestone: getList('milestone') as MilestoneEntity[],
    phase: getList('phase') as PhaseEntity[],
  });
  for (const [type, list] of records) engine.load(type, list);
  return engine;
};

/**
 * One line of text per shown item, with its place and size. A leftover item adds a line and a lost
 * one removes it, so comparing the lists finds both.
 */
const readItems = ({ read }: TestEngine) =>
  [...ROWS, 'project-1', 'top'].flatMap((row) =>
    WEEKS.flatMap((week) =>
      (read(row, week)?.items ?? []).map(({ key, x, w, y, h, isStart, isEnd }) =>
        [key, x, w, y, h, isStart, isEnd].join(' '),
      ),
    ),
  );

// The seed is part of the test's name and decides the gestures picked, so a failing run can be
// repeated by its number.
test.each(Array.from({ length: 40 }, (_run, seed) => seed))(
  'edits that are taken back leave no trace (%i)',
  (seed) => {
    const { below, pick } = createRandom(seed);
    const records = makeRecords();
    const engine = createEngine(records);
    const before = getAllFields(records);
    const items = readItems(engine);
    const { drag, findEntity, findItem, resize, split, takeBack, takeChanges } =
      createGestures(engine);

    const pickItem = (...types: DataType[]): CellItem => {
      const [type, list] = pick(records.filter(([each]) => types.includes(each))) ?? ['task', []];
      const entity = pick(list) as ScheduleEntity;
      // The phase comes last because a milestone may carry a phase_id too: milestone 20 belongs to
      // phase 30 and has to be found as 20.
      const ids = [entity.logged_time_id, entity.task_id, entity.timeoff_id, entity.milestone_id];
      const id = ids.find(Boolean) ?? entity.phase_id ?? '';
      return findItem(type, id, below(findEntity(type, id).allInstances?.length ?? 1));
    };
    /** As after any change in the store. */
    const loadAgain = () => {
      for (const [type, list] of records) engine.load(type, list);
    };
    // One to four steps, with a reload after about a quarter of them, so that a record may be
    // loaded anew in the middle of a gesture.
    const times = (act: () => void) => {
      for (let left = 1 + below(4); left > 0; left -= 1) {
        act();
        if (below(4) === 0) loadAgain();
      }
    };

    const gestures = [
      () => {
        const first = pickItem('task', 'timeoff', 'loggedTime', 'milestone', 'phase');
        const second = pickItem('task', 'timeoff');
        // About a third of the drags take two items, unless both picks have the same id or the
        // first is a milestone or phase.
        const isPair = below(3) === 0 && first.entityId !== second.entityId;
        const areBars = ['milestone', 'phase'].includes(first.type);
        const {
          items: dragged,
          step,
          stop,
        } = drag(...(isPair && !areBars ? [first, second] : [first]));
        const rowId = dragged[0]?.rowId ?? '';
        times(() => {
          // A single item that is no milestone or phase may go to either person's row; the others
          // stay in the row where they began.
          const isElsewhere = !areBars && dragged.length === 1 && below(3) === 0;
          const target = isElsewhere ? `person-${pick([PERSON_ID, OTHER_ID])}` : rowId;
          step({ dayDelta: below(20) - 8, rowId: target });
          const colIdx = engine.dates.toDescriptor(MONDAY)[0];
          const cellHour = below(12);
          engine.dispatch({ type: 'DRAG_SORT', rowId: target, colIdx, direction: 'R', cellHour });
        });
        stop();
      },
      () => {
        const { pull, stop } = resize(pickItem('task', 'timeoff', 'milestone', 'phase'));
        // The edge is picked once, since a gesture holds the same edge from its first step to its
        // last.
        const edge = pick(['L', 'R'] as const) ?? 'R';
        times(() => pull(edge, below(16) - 8));
        stop();
      },
      () => {
        const { pullDown, stop } = resize(pickItem('task', 'timeoff'));
        times(() => pullDown(below(12) - 4));
        stop();
      },
      () => {
        const item = findItem('task', pick(['4', '6']) ?? '4');
        const { cut, confirm } = split(item);
        // Task 6 starts on the Friday. Monday and Wednesday lie before it and leave it whole; with
        // the weekend off, the other three days all cut it between Friday and the next Monday.
        const days = [MONDAY, WEDNESDAY, FRIDAY, '2024-05-11', '2024-05-13'];
        times(() => cut(pick(days) ?? null));
        if (below(2)) confirm();
        else cut(null);
      },
      () => {
        const parent = findItem('task', '4');
        engine.dispatch({ type: 'LINK_CONFIRM', parent, child: findItem('task', '6') });
        engine.dispatch({ type: 'LINK_DELETE', item: findItem('task', '3') });
      },
    ];

    for (let round = 0; round < 6; round += 1) {
      pick(gestures)?.();
      takeBack(takeChanges());
      // Checked before the reload, which could otherwise hide what taking back has missed, and
      // once more after it.
      expect(getAllFields(records)).toEqual(before);
      expect(readItems(engine)).toEqual(items);
      loadAgain();
      expect(readItems(engine)).toEqual(items);
    }
    // A new engine that has seen no gesture has to show the same, so the long-used one agrees with
    // a layout built from nothing.
    expect(readItems(createEngine(deepCopy(records)))).toEqual(items);
  },
);
