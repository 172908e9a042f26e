/*
 * Lays out sample cards of a day, planned or logged, inside the frame of a schedule. Each state
 * hands a list of items to Day, which supplies the timer context, the records and the fixed sizes
 * that the cards are drawn with. The running card is picked by the context, not by the item, so
 * the same items can be shown with or without a timer.
 */
import type { ReactNode } from 'react';
import { personRow } from '@/common/components/Schedule/testing/entityItems';
import { LoggedTimeItem } from '@/page/components/TimerSchedule/Cell/MainCell/Item/LoggedTimeItem';
import type { TimerCardProps } from '@/page/components/TimerSchedule/Cell/MainCell/Item/TimerCardProps';
import {
  cardActions,
  cardRecords,
  idleTimer,
  makeEntryCard,
  makeReferenceCard,
} from '@/page/components/TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import { ActiveTimerContext } from '@/page/hooks/ActiveTimerContext';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

const HOUR_HEIGHT = 64;
/**
 * Room for each card in the frame: three cards give 3 × 96 + 3 = 291 px.
 */
const CARD_HEIGHT = 96;
const TIMER = { _id: 'timer', active: true, start_timestamp: 0 };

type DayProps = {
  items: TimerCardProps['item'][];
  /** The key of the item whose timer runs. */
  running?: string;
  /**
   * Replaces the shared sample records; the filtered state uses it to add a filter to a copy of
   * them.
   */
  reduxData?: TimerCardProps['reduxData'];
};

/**
 * The idle timer is spread first, so that only the running time and the lookup differ from it. The
 * records fall back to the shared samples when a state passes none.
 */
const Day = ({ items, running, reduxData = cardRecords }: DayProps): ReactNode => (
  <ActiveTimerContext
    value={{
      ...idleTimer,
      activeMs: 22_000,
      // Compares the id of the logged time with running and hands every match the same timer, so
      // an id that occurs twice would show two running cards.
      getActiveTimerForLoggedTime: ({ logged_time_id }) =>
        logged_time_id === running ? TIMER : undefined,
    }}
  >
    <ScheduleFrame isTimer height={items.length * CARD_HEIGHT + 3}>
      {items.map((item) => (
        <LoggedTimeItem
          key={item.key}
          {...{ item, reduxData }}
          actions={cardActions}
          row={personRow}
          dayWidth={320}
          hourHeight={HOUR_HEIGHT}
          suvSingleDay="2024-05-07"
        />
      ))}
    </ScheduleFrame>
  </ActiveTimerContext>
);

const notes = 'Start with the shelf.';
/**
 * Makes the card of a logged task, with its id both as the card's first argument and as task_id.
 * The fields are spread last, so a state can override the id or the date.
 */
const logged = (task_id: string, fields: object, position: number) =>
  makeEntryCard(task_id, { task_id, reference_date: '2024-05-07', ...fields }, position);

/**
 * The states reuse ids on purpose of the lookup: running is 11, which matches the logged card of
 * Page templates, though it comes last in its list. Each position follows the order in the list,
 * and the first card leaves it out.
 */
export default {
  title: 'Cards of the day',
  group: 'Day',
  isAlwaysLight: true,
  overflowsBecause: 'A card cuts off what it has no room for.',
  states: {
    planned: (
      <Day
        items={[
          makeReferenceCard('11', { task_name: 'Page templates', notes }),
          makeReferenceCard('12', { task_name: 'Prototype', project_id: 2 }, 1),
          makeReferenceCard('13', { task_name: 'Design review', project_id: 4 }, 2),
        ]}
      />
    ),
    'logged, and running': (
      <Day
        running="11"
        items={[
          makeEntryCard('1', { task_name: 'Stand-up', project_id: 3, hours: 0.25 }),
          logged('12', { task_name: 'Prototype', project_id: 2, hours: 1.25 }, 1),
          logged('11', { task_name: 'Page templates', notes }, 2),
        ]}
      />
    ),
    'on a locked day': (
      <Day
        items={[
          makeEntryCard('1', { task_name: 'Page templates', isInLockPeriod: true, notes }),
          makeReferenceCard('12', { task_name: 'Prototype', isInLockPeriod: true }, 1),
        ]}
      />
    ),
    'a long name': (
      <Day
        items={[
          makeEntryCard('1', {
            task_name: 'Templates for the pages of all shops between Alder and Northfield',
            notes,
          }),
        ]}
      />
    ),
    'filtered out': (
      <Day items={[makeEntryCard('1')]} reduxData={{ ...cardRecords, filters: [{}] }} />
    ),
  },
} satisfies Entry;
