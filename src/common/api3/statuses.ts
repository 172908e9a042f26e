import type { GivenDate } from '@/libs/types/dateText';
import type { RawStatus, Status } from '@/libs/types/status';
import { getDaysQuery } from './helpers/getDaysQuery';
import { operationsOf } from './operationsOf';

export type StatusRequest = Partial<Omit<RawStatus, 'repeat_end_date'>>;

/** What a save or a replace changed. */
export type StatusChangeResponse = {
  status?: RawStatus[];
  delete?: { status?: Pick<Status, 'status_id'>[] };
};

type StatusId = number | string;

type StatusOperations = {
  fetchStatuses: (start: GivenDate, end: GivenDate) => Promise<RawStatus[]>;
  fetchStatus: (id: StatusId) => Promise<RawStatus>;
  createStatus: (status: StatusRequest) => Promise<StatusChangeResponse>;
  updateStatus: (status: StatusRequest, id: StatusId | undefined) => Promise<StatusChangeResponse>;
  deleteStatus: (id: StatusId) => Promise<unknown>;
};

export const { fetchStatuses, fetchStatus, createStatus, updateStatus, deleteStatus } =
  operationsOf<StatusOperations>({
    fetchStatuses: {
      verb: 'get',
      at: 'v3',
      path: 'status',
      payload: (start, end) => ({ ...getDaysQuery(start, end), 'per-page': 5000 }),
      answer: 'list',
    },
    fetchStatus: { verb: 'get', at: 'v3', path: (id) => `status/${id}`, answer: 'record' },
    createStatus: { verb: 'post', at: 'v3', path: 'status', payload: (status) => status },
    updateStatus: {
      verb: 'put',
      at: 'v3',
      path: (_status, id) => `status/${id}`,
      payload: (status) => status,
    },
    deleteStatus: { verb: 'del', at: 'v3', path: (id) => `status/${id}` },
  });
