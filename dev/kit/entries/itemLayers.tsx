/*
 * Exhibits what a schedule cell draws for its items: entity layers and ghosts, holidays inside a
 * schedule frame, and the styles of the hover tooltip. The states are elements built once, when
 * the module loads. onGround goes through ENDS and hands each set of flags to a draw callback,
 * which spreads them into the component. The row, the box and the idle actions are shared, so a
 * change to one shows in each state that uses it.
 */
import type { ReactNode } from 'react';
import {
  BaseEntityLayer,
  type BaseEntityLayerProps,
} from '@/common/components/Schedule/Cell/MainCell/Item/BaseEntityLayer';
import GhostLayer from '@/common/components/Schedule/Cell/MainCell/Item/GhostLayer';
import HolidayItem from '@/common/components/Schedule/Cell/MainCell/Item/HolidayItem';
import {
  projectItemHoverTooltip,
  projectItemHoverTooltipBudget,
  projectItemHoverTooltipContent,
  projectItemHoverTooltipHeader,
} from '@/common/components/Schedule/Cell/MainCell/Item/item.css';
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { makeTask, PERSON_ID } from '@/common/dunavo/testing/records';
import type { EnrichedPerson } from '@/libs/types/person';
import { noop } from '@/libs/utils/noop';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

/**
 * A flag that doesn't apply is left out, not set to false, so the component receives undefined for
 * it. The third, empty set stands for an item with neither end in sight.
 */
const ENDS = [
  { isStart: true, isEnd: true },
  { isStart: true },
  {},
  { isEnd: true },
] as const satisfies BaseEntityLayerProps[];

/**
 * The cast passes two fields off as a whole person. Whatever else is read from this person is
 * undefined, and the compiler won't say so.
 */
const row = createPersonRow({ people_id: PERSON_ID, name: 'Ines Marlow' } as EnrichedPerson, false);

const ghost = {
  cellKey: 'person-7:0',
  key: 'ghost',
  type: 'task',
  entityId: 'a',
  entity: makeTask('a'),
  x: 0,
  w: 1,
} as const;

/**
 * The flags, written as JSON, are the React key, so no two sets in ENDS may be alike.
 */
const onGround = (draw: (ends: (typeof ENDS)[number]) => ReactNode) =>
  ENDS.map((ends) => (
    <div
      key={JSON.stringify(ends)}
      style={{ position: 'relative', width: 150, height: 64, background: '#EDEBF0' }}
    >
      {draw(ends)}
    </div>
  ));

/**
 * Leaves 8px free on each side of the 150 by 64 ground: 150 - 134 = 16 and 64 - 48 = 16. Resize
 * the two together.
 */
const box = { top: 8, left: 8, width: 134, height: 48 };

const actions = { onItemClick: noop, onNonWorkDayClick: noop };

export default {
  title: 'Layers and holidays',
  group: 'Schedule',
  isAlwaysLight: true,
  states: {
    'layers by the ends in sight': onGround((ends) => (
      <BaseEntityLayer rounded {...ends} style={box} />
    )),
    'what doesn’t belong here': onGround((ends) => (
      <GhostLayer item={ghost} dimensions={box} actions={actions} {...ends} />
    )),
    'holidays in a week': (
      <ScheduleFrame width={450} height={96}>
        <HolidayItem item={{ x: 1, w: 2 }} {...{ row, actions }} dayWidth={90} />
      </ScheduleFrame>
    ),
    'a holiday in the timer': (
      <ScheduleFrame height={160} isTimer>
        <HolidayItem
          item={{ w: 1 }}
          {...{ row, actions }}
          dayWidth={320}
          suvSingleDay="2024-05-15"
        />
      </ScheduleFrame>
    ),
    'tooltip of a milestone or phase': (
      <div style={{ padding: 10, background: 'white', boxShadow: '0 1px 8px #0003' }}>
        <div className={projectItemHoverTooltip}>
          <div className={projectItemHoverTooltipHeader}>Phase</div>
          <div className={projectItemHoverTooltipContent}>First templates</div>
          <div className={projectItemHoverTooltipHeader}>Budget</div>
          <div className={projectItemHoverTooltipContent}>
            120h
            <span className={projectItemHoverTooltipBudget({ budget: 'default' })}>20h left</span>
          </div>
          <div className={projectItemHoverTooltipContent}>
            80h<span className={projectItemHoverTooltipBudget({ budget: 'over' })}>12h over</span>
          </div>
        </div>
      </div>
    ),
  },
} satisfies Entry;
