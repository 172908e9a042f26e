import type { GivenDate } from '@/libs/types/dateText';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { getDaysQuery } from './helpers/getDaysQuery';
import { operationsOf } from './operationsOf';

export type TimeoffRequest = Omit<Partial<RawTimeoff>, 'timeoff_id' | 'repeat_end_date'>;

type TimeoffId = RawTimeoff['timeoff_id'] | string;

type TimeoffOperations = {
  fetchTimeoffs: (start: GivenDate, end: GivenDate) => Promise<RawTimeoff[]>;
  fetchTimeoff: (id: TimeoffId) => Promise<RawTimeoff>;
  createTimeoff: (timeoff: TimeoffRequest) => Promise<RawTimeoff>;
  updateTimeoff: (timeoff: TimeoffRequest, id: TimeoffId) => Promise<RawTimeoff>;
  deleteTimeoff: (id: TimeoffId) => Promise<unknown>;
};

export const { fetchTimeoffs, fetchTimeoff, createTimeoff, updateTimeoff, deleteTimeoff } =
  operationsOf<TimeoffOperations>({
    fetchTimeoffs: {
      verb: 'get',
      at: 'v3',
      path: 'timeoffs/all',
      payload: getDaysQuery,
      answer: 'list',
    },
    fetchTimeoff: { verb: 'get', at: 'v3', path: (id) => `timeoffs/${id}`, answer: 'record' },
    createTimeoff: { verb: 'post', at: 'v3', path: 'timeoffs', payload: (timeoff) => timeoff },
    updateTimeoff: {
      verb: 'put',
      at: 'v3',
      path: (_timeoff, id) => `timeoffs/${id}`,
      payload: (timeoff) => timeoff,
    },
    deleteTimeoff: { verb: 'del', at: 'v3', path: (id) => `timeoffs/${id}` },
  });
