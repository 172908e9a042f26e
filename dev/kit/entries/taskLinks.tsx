/*
 * Draws linked tasks of two people in one week, without the grid around them. A test engine holds
 * the tasks and gives back placed items for each row; the items are drawn into cells, and all of
 * them share one SVG surface for their lines. Removing a link goes back through the engine, after
 * which the component redraws itself. The states differ in the tasks they load and in whether
 * another link is being chosen.
 */
import { type RefObject, useRef, useState } from 'react';
import EntityItem from '@/common/components/Schedule/Cell/MainCell/Item/EntityItem';
import { linkArrowTarget } from '@/common/components/Schedule/Cell/MainCell/Item/linkArrow.css';
import {
  itemActions,
  itemRecords,
  personRow,
} from '@/common/components/Schedule/testing/entityItems';
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeTask,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { TaskEntity } from '@/common/dunavo/types/entities';
import { AccountType } from '@/libs/constants/accounts';
import type { EnrichedPerson } from '@/libs/types/person';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

const OTHER_ID = 8;
const DAY_WIDTH = 90;
const HOUR_HEIGHT = 16;
const ROW_HEIGHT = 64;

/**
 * A row's place in this list decides its offset: the second one stands at 64 pixels. Another row
 * would also need a cell ref and a person in the engine.
 */
const rows = [
  personRow,
  createPersonRow({ people_id: OTHER_ID, name: 'Noel Brandt' } as EnrichedPerson, false),
];

/**
 * Replaces only the account type of the sample user and keeps the other records.
 */
const reduxData = {
  ...itemRecords,
  user: { ...itemRecords.user, account_type_id: AccountType.Admin },
};

/**
 * Both people are registered under the ids that the rows and tasks use, and the tasks are loaded
 * after that. The hour height must be the one the items are drawn with, so both take it from the
 * same constant.
 */
const createChain = (tasks: readonly TaskEntity[]) => {
  const people = { [PERSON_ID]: makePerson(), [OTHER_ID]: makePerson() };
  const engine = createTestEngine({ people, hourHeight: HOUR_HEIGHT });
  engine.load('task', tasks);
  return engine;
};

/**
 * Without a second argument the end falls on the start, so span(THURSDAY) is a task of a single
 * day.
 */
const span = (start_date: string, end_date = start_date) => ({ start_date, end_date, hours: 3 });

type LinksProps = { tasks: readonly TaskEntity[]; isChoosing?: boolean };

/** Two rows of one week, as the grid places them. */
const Links = ({ tasks, isChoosing }: LinksProps) => {
  // The engine is made once per mounted component, so later changes to the tasks prop have no
  // effect.
  const [engine] = useState(() => createChain(tasks));
  // The engine isn't React state, so changes in it cause no render. Only the setter of this
  // counter is used.
  const [, redraw] = useState(0);
  // One surface lies over both rows, so a line can run from a task in one to a task in the other.
  const surface = useRef<SVGSVGElement>(null);
  // The number of hook calls must stay the same between renders, so the refs are written out and
  // not made in a loop over the rows.
  const cellRefs = [useRef<HTMLDivElement>(null), useRef<HTMLDivElement>(null)];
  const [source] = engine.readItems('task');
  // While choosing, the first item the engine returns acts as the start of the new link. With no
  // tasks there is no source, and the info stays null.
  const linkInfo = isChoosing && source ? { base: source } : null;

  const linkDelete = (item: CellItem) => {
    engine.dispatch({ type: 'LINK_DELETE', item });
    // The cells are rebuilt before the redraw, so that the render reads items without the removed
    // link.
    engine.dispatch({ type: 'REBUILD_ALL_CELLS' });
    redraw((count) => count + 1);
  };
  // The second entry is false or undefined when nothing is being chosen, and the filter drops it
  // before joining.
  const classes = ['show-link-lines', isChoosing && 'link-confirm-pending'];

  return (
    <ScheduleFrame
      width={7 * DAY_WIDTH}
      height={rows.length * ROW_HEIGHT}
      className={classes.filter(Boolean).join(' ')}
    >
      {rows.map((row, index) => (
        <div
          key={row.key}
          data-translate-y={index * ROW_HEIGHT}
          style={{
            position: 'absolute',
            width: '100%',
            height: ROW_HEIGHT,
            transform: `translate3d(0, ${index * ROW_HEIGHT}px, 0)`,
            borderTop: '1px solid #EDEBF0',
          }}
        >
          <div
            ref={cellRefs[index]}
            className="MainCell-Wrapper"
            style={{ position: 'absolute', inset: 0 }}
          >
            {engine.readItems('task', row.id).map((item) => (
              <EntityItem
                key={item.key}
                {...{ item, row }}
                actions={{ ...itemActions, linkInfo, linkDelete }}
                reduxData={reduxData}
                dayWidth={DAY_WIDTH}
                hourHeight={HOUR_HEIGHT}
                cells={engine.cells}
                wrapperRef={cellRefs[index] as RefObject<HTMLDivElement | null>}
                linkedArrowTargetRef={surface}
                isProjectPlanView
              />
            ))}
          </div>
        </div>
      ))}
      <svg ref={surface} className={linkArrowTarget} width="100%" height="100%" aria-hidden="true">
        <clipPath id="linkedTaskLineClip">
          <rect width="2000" height="2000" />
        </clipPath>
      </svg>
    </ScheduleFrame>
  );
};

const first = makeTask('1', { name: 'Wireframes', has_child: 1, ...span(MONDAY, TUESDAY) });

/**
 * Tasks 2 and 4 hang on 1, and 3 hangs on 2. Task 2 begins after its parent ends, while 4 begins
 * on the same Monday as its parent, so the lines differ in shape. Tasks 3 and 4 belong to the
 * other person, so their links cross from the first row to the second.
 */
const chain = [
  first,
  makeTask('2', { name: 'Design', parent_task_id: '1', has_child: 1, ...span(THURSDAY) }),
  makeTask('3', { name: 'Build', parent_task_id: '2', people_ids: [OTHER_ID], ...span(FRIDAY) }),
  makeTask('4', {
    name: 'Texts',
    parent_task_id: '1',
    people_ids: [OTHER_ID],
    ...span(MONDAY, WEDNESDAY),
  }),
];

/**
 * In the second state, the parent "99" isn't loaded, and no loaded task names "6" as its parent,
 * so each link has only one end here.
 */
export default {
  title: 'Links between tasks',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'names end where their task does',
  states: {
    'a chain; a line under the pointer can be removed': <Links tasks={chain} />,
    'the other ends are out of sight': (
      <Links
        tasks={[
          makeTask('5', { name: 'From last month', parent_task_id: '99', ...span(TUESDAY) }),
          makeTask('6', { name: 'Goes on next month', has_child: 1, ...span(THURSDAY) }),
        ]}
      />
    ),
    'while the end of another link is chosen': <Links tasks={chain} isChoosing />,
  },
} satisfies Entry;
