import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import EntityItem from '@/common/components/Schedule/Cell/MainCell/Item/EntityItem';
import {
  itemActions,
  itemRecords,
  makeTaskItem,
  personRow,
} from '@/common/components/Schedule/testing/entityItems';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

const COLUMNS = 5;
const DAY_WIDTH = 160;
const HOUR_HEIGHT = 16;
const HOURS = 1.5;

const TASKS = Array.from({ length: 200 }, (_, index) =>
  makeTaskItem(
    { task_id: `${index}`, name: `Task ${index}`, hours: HOURS },
    {
      key: `${index}`,
      x: index % COLUMNS,
      y: HOURS * Math.floor(index / COLUMNS),
      h: HOURS,
    },
  ),
);

const rename = (item: (typeof TASKS)[number]) => ({
  ...item,
  entity: { ...item.entity, name: `${item.entity.name}!` },
});

let drawnCount = 0;

/** Every task asks this once when it is drawn. */
const isItemEditable = () => {
  drawnCount++;
  return true;
};

const actions = { ...itemActions, isItemEditable };

/** Two hundred tasks, of which each press changes one; it tells how many were drawn, how fast. */
const ManyTasks = () => {
  const [{ tasks, reduxData }, setContent] = useState({ tasks: TASKS, reduxData: itemRecords });
  const [news, setNews] = useState('');
  const frame = useRef<HTMLDivElement>(null);

  const changeOne = () => {
    drawnCount = 0;
    const start = performance.now();
    flushSync(() =>
      // The store's data is another record after every change.
      setContent({
        tasks: tasks.map((task, index) => (index === 42 ? rename(task) : task)),
        reduxData: { ...reduxData },
      }),
    );
    frame.current?.getBoundingClientRect();
    const duration = performance.now() - start;
    setNews(`${drawnCount} drawn in ${duration.toFixed(1)} ms`);
  };

  return (
    <div ref={frame}>
      <ScheduleFrame
        width={COLUMNS * DAY_WIDTH}
        height={(TASKS.length / COLUMNS) * HOURS * HOUR_HEIGHT + 4}
      >
        {tasks.map((item) => (
          <EntityItem
            key={item.key}
            {...{ item, actions, reduxData }}
            row={personRow}
            dayWidth={DAY_WIDTH}
            hourHeight={HOUR_HEIGHT}
          />
        ))}
      </ScheduleFrame>
      <button type="button" onClick={changeOne}>
        Change one
      </button>
      <output style={{ marginLeft: 8 }}>{news}</output>
    </div>
  );
};

export default {
  title: 'Many tasks',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'A box cuts off what it has no room for.',
  states: { 'two hundred': <ManyTasks /> },
} satisfies Entry;
