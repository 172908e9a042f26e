/*
 * Lets two schedule cards be pressed, selected and dragged without the schedule around them. Week
 * plays the host: it holds the day of the movable card, the selected keys, the running drag and
 * the news, and hands the cards a set of actions built on `createDragActions`. During a drag the
 * pointer's place goes into a ref; the drop turns it into whole days, which moves the card and
 * changes the news. The checks read that news, so its wording is part of what they rely on.
 */
import { useRef, useState } from 'react';
import { DragItem } from '@/common/components/Schedule/Cell/MainCell/Item/DragItem';
import EntityItem from '@/common/components/Schedule/Cell/MainCell/Item/EntityItem';
import { createDragActions } from '@/common/components/Schedule/testing/createDragActions';
import type { DragItemRecord } from '@/common/components/Schedule/types/ScheduleActions';
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { makeTask, PERSON_ID } from '@/common/dunavo/testing/records';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import { AccountType } from '@/libs/constants/accounts';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { EnrichedPerson } from '@/libs/types/person';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

/**
 * The checks keep the same number for their drags; change both together.
 */
const DAY_WIDTH = 150;
const HOUR_HEIGHT = 64;
const LAST_DAY = 3;

const row = createPersonRow({ people_id: PERSON_ID, name: 'Ines Marlow' } as EnrichedPerson, false);

/**
 * The keys of `projects` are the `project_id`s that the two cards name, so a card with another
 * project needs its own record here.
 */
const reduxData = {
  user: { account_tid: AccountType.Admin, account_id: 1, timeoff_approvals: true, prefs: {} },
  projects: {
    1: { project_name: 'Website relaunch', client_name: 'No Client', color: '2e5fe8', active: 1 },
    2: { project_name: 'Studio', client_name: 'No Client', color: '344765', active: 1 },
  },
  phases: {},
  timeoffTypes: {},
  filters: [],
  filteredEntities: {
    task: new Set<string>(),
    timeoff: new Set<string>(),
    loggedTime: new Set<string>(),
  },
};

/**
 * One number serves as day and as row: 0 puts a card on the first day in the first row, 1 on the
 * second day in the second row. As a drag changes the day alone, the two cards never cover each
 * other.
 */
const card = (id: string, name: string, project_id: number, y: number): CellItemOf<'task'> => ({
  cellKey: 'person-7:0',
  key: id,
  type: 'task',
  entityId: id,
  entity: makeTask(id, { name, project_id, hours: 1, length: 1 }),
  x: y,
  w: 1,
  y,
  h: 1,
  isStart: true,
  isEnd: true,
});

const MOVABLE = card('movable', 'Page templates', 1, 0);
const FIXED = card('fixed', 'Stand-up', 2, 1);

/** Cards of a week that hand their presses over as in the schedule, and a host that obeys. */
const Week = () => {
  const [day, setDay] = useState(MOVABLE.x);
  const [selectedKeys, setSelectedKeys] = useState<string[]>([]);
  const [dragItem, setDragItem] = useState<DragItemRecord | null>();
  const [news, setNews] = useState('Press a card, with Shift too, or drag it.');
  // A ref, so that a move of the pointer doesn't render the week again, and a drop reads the
  // latest place whichever render it was made in.
  const clientX = useRef(0);

  // Works on the keys that React passes in, so two quick presses both count.
  const toggleSelected = ({ key }: CellItem) =>
    setSelectedKeys((keys) =>
      keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key],
    );

  // Turns the way of the pointer into days: pressed at 60 and let go at 360, it went 300 pixels,
  // 300 / 150 = 2, from day 0 to day 2, told as "day 3". Less than half a day rounds to none, and
  // the result stays within 0 and LAST_DAY. `dragItem` must still be there, or the way is counted
  // from the window's edge. It doesn't ask which card was dragged, since only one can be.
  const drop = async () => {
    const days = Math.round((clientX.current - (dragItem?.clientX ?? 0)) / DAY_WIDTH);
    const newDay = Math.min(Math.max(day + days, 0), LAST_DAY);
    setDay(newDay);
    setNews(`Dropped on day ${newDay + 1}`);
  };

  // Made anew with each render, so that the questions about selection see the current keys.
  const actions = {
    actionMode: TaskEditMode.ADD_EDIT,
    linkInfo: null,
    getOverrideCursor: () => 'grab',
    isItemSelected: ({ key }: CellItem) => selectedKeys.includes(key),
    trackHoveredItem: noop,
    hideResize: () => true,
    onItemResizeStart: noop,
    isItemTooltipEnabled: () => false,
    linkDelete: noop,
    ...createDragActions(noop, {
      setDragItem,
      // A refusal tells its reason at once, as no drop will follow to change the news.
      isItemDraggable: ({ key }) => {
        if (key !== FIXED.key) return true;
        setNews('This one stays where it is');
        return false;
      },
      onItemDrag: (x) => {
        clientX.current = x;
      },
      onItemDragStop: drop,
      onItemClick: ({ key }) => setNews(`Pressed ${key}`),
      toggleItemSelected: toggleSelected,
    }),
  };

  return (
    // As everywhere in the timer's window.
    <div style={{ userSelect: 'none' }}>
      <ScheduleFrame width={DAY_WIDTH * (LAST_DAY + 1)} height={2 * HOUR_HEIGHT + 4}>
        {dragItem && <DragItem actions={actions} dragItem={dragItem} />}
        {[{ ...MOVABLE, x: day }, FIXED].map((item) => (
          <EntityItem
            key={item.key}
            {...{ item, row, actions, reduxData }}
            dayWidth={DAY_WIDTH}
            hourHeight={HOUR_HEIGHT}
            isProjectPlanView
          />
        ))}
      </ScheduleFrame>
      <output style={{ display: 'block', marginTop: 8 }}>{news}</output>
    </div>
  );
};

export default {
  title: 'Presses on cards',
  group: 'Schedule',
  isAlwaysLight: true,
  states: { 'pressed, selected, dragged, held back': <Week /> },
} satisfies Entry;
