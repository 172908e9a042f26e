import type { GivenDate } from '@/libs/types/dateText';
import type { OneOff } from '@/libs/types/oneOff';
import { getDaysQuery } from './helpers/getDaysQuery';
import { operationsOf } from './operationsOf';

type OneOffOperations = {
  fetchOneOffs: (start: GivenDate, end: GivenDate) => Promise<OneOff[]>;
  createOneOff: (day: Pick<OneOff, 'date' | 'people_id'>) => Promise<OneOff>;
  deleteOneOff: (id: OneOff['oneoff_id']) => Promise<unknown>;
};

export const { fetchOneOffs, createOneOff, deleteOneOff } = operationsOf<OneOffOperations>({
  fetchOneOffs: {
    verb: 'get',
    at: 'v3',
    path: 'oneoff-days',
    payload: (start, end) => ({ ...getDaysQuery(start, end), 'per-page': 5000 }),
    answer: 'list',
  },
  createOneOff: { verb: 'post', at: 'v3', path: 'oneoff-days', payload: (day) => day },
  deleteOneOff: { verb: 'del', at: 'v3', path: (id) => `oneoff-days/${id}` },
});
