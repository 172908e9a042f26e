import type { DateText } from '@/libs/types/dateText';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { OneOff } from '@/libs/types/oneOff';
import type { RawStatus } from '@/libs/types/status';
import type { RawTask } from '@/libs/types/task';
import type { RawTimeoff } from '@/libs/types/timeoff';
import type { Timer } from '@/libs/types/timer';
import { readList } from '../helpers/readAnswer';
import { fetchJson } from './fetchJson';

export type RangeRequest = {
  startDate: DateText;
  /** The first day after those wanted. */
  endDate: DateText;
  /** Whose records the desktop timer wants, where the service can tell; everybody's if missing. */
  personId?: number | null;
  jwtAccessToken: string | null;
  /** Whether the page is a shared link, which may only read. */
  sharedLink: boolean;
  isNativeTimerApp: boolean;
  /** Scheme and host of the service. */
  origin: string;
};

const V3 = '/svc/api3/v3';

const get = async <Row>(
  path: string,
  { origin, jwtAccessToken, sharedLink }: RangeRequest,
): Promise<Row[]> =>
  readList<Row>(await fetchJson(`${origin}${path}`, jwtAccessToken, sharedLink), path);

const daysOf = ({ startDate, endDate }: RangeRequest) =>
  `start_date=${startDate}&end_date=${endDate}`;

const personOf = ({ isNativeTimerApp, personId }: RangeRequest) =>
  isNativeTimerApp && personId ? `&people_id=${personId}` : '';

/** The records of a range of days, however many they are. Nothing is tried twice. */
export const scheduleRanges = {
  fetchTasks: (range: RangeRequest) =>
    get<RawTask>(`${V3}/tasks/all?lean=1&${daysOf(range)}&internal_pagination=1`, range),

  fetchTimeoffs: (range: RangeRequest) =>
    get<RawTimeoff>(
      `${V3}/timeoffs/all?lean=1&${daysOf(range)}&internal_pagination=1${personOf(range)}`,
      range,
    ),

  fetchOneOffs: (range: RangeRequest) =>
    get<OneOff>(
      `${V3}/oneoff-days?lean=1&${daysOf(range)}&per-page=5000&internal_pagination=1`,
      range,
    ),

  fetchStatuses: (range: RangeRequest) =>
    get<RawStatus>(
      `${V3}/status?lean=1&${daysOf(range)}&per-page=5000&internal_pagination=1`,
      range,
    ),

  fetchLoggedTimes: (range: RangeRequest) =>
    get<RawLoggedTime>(
      `${V3}/logged-time?lean=1&${daysOf(range)}&internal_pagination=1${personOf(range)}`,
      range,
    ),

  fetchTimers: (range: RangeRequest) =>
    get<Timer>(`/svc/timer-api/timer?${daysOf(range)}&active=0${personOf(range)}`, range),
};
