import type { LoggedTimeEntity } from '@/common/dunavo/types/entities';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { createTimerAppStore } from '../../../store/createTimerAppStore';
import {
  makeEntryCard,
  makeReferenceCard,
} from '../../TimerSchedule/Cell/MainCell/Item/testing/sampleCards';
import type { TimerItem } from '../SingleDayItem';

export const DAY = '2024-03-13';
const OWN_ACCOUNT = 108;

const at = (clock: string) => new Date(`${DAY}T${clock}:00`).getTime();

const makeTimer = (_id: string, start: string, end: string): Timer => ({
  _id,
  active: false,
  start_timestamp: at(start),
  end_timestamp: at(end),
  external_meta: { id: 'lt90', account_id: OWN_ACCOUNT },
});

/** Two hours and 18 minutes of it come from the store's two timers. */
const ENTRY: RawLoggedTime = {
  logged_time_id: 'lt90',
  people_id: 8,
  project_id: 1,
  phase_id: 11,
  task_id: '1004',
  task_meta_id: 101,
  task_name: 'User interviews',
  billable: 1,
  date: DAY,
  reference_date: DAY,
  hours: 2.3,
  notes: 'Start with the shelf: it carries most visits, and the other pages borrow its grid.',
};

const OTHER_ENTRY: RawLoggedTime = {
  ...ENTRY,
  logged_time_id: 'lt91',
  project_id: 2,
  phase_id: 0,
  task_id: null,
  task_meta_id: 201,
  task_name: 'Prototype',
  reference_date: null,
  hours: 0.5,
  notes: 'Of the other one',
};

/** The page's store of Ines, with two entries of the day; `fields` are of the first. */
export const createDayStore = (fields: Partial<RawLoggedTime> = {}) => {
  const change = ({ loggedTimes }: { loggedTimes: RawLoggedTime[] }) => {
    loggedTimes.push({ ...ENTRY, ...fields }, OTHER_ENTRY);
  };
  const state = createCompanyStore('Ines', { change }).getState();
  const timers = [makeTimer('b', '11:00', '12:30'), makeTimer('a', '13:15', '14:03')];
  return createTimerAppStore({
    ...state,
    timer: { ...state.timer, timers },
    onboarding: { completed: true },
  });
};

export type DayStore = ReturnType<typeof createDayStore>;

/** The store's entry as its card hands it to the day view. */
export const getEntryItem = (store: DayStore, id = 'lt90'): TimerItem => {
  const entity = store.getState().loggedTimes.loggedTimes[id] as LoggedTimeEntity;
  return { ...makeEntryCard(id), entity };
};

export const getReferenceItem = (): TimerItem =>
  makeReferenceCard('1004', {
    ...{ task_name: 'User interviews', project_id: 1, phase_id: 11, people_id: 8 },
    ...{ date: DAY, reference_date: DAY, notes: 'Ask for the floor plan.' },
  });
