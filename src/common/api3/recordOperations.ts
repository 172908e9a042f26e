import { toDash } from '@/libs/utils/strings';
import { readRecord } from './helpers/readAnswer';
import { makeRequest } from './makeRequest/makeRequest';
import type { MakeRequestParams, PagedResult } from './makeRequest/types';

type CallParams = Omit<MakeRequestParams, 'resource' | 'method' | 'id' | 'data' | 'pagination'>;
type Identified = { id: number | string };

export type RecordOperations<Stored, Data = Partial<Stored>> = {
  get: (params: CallParams & Identified) => Promise<Stored>;
  /** Nothing where there are none. */
  getAll: (params?: CallParams) => Promise<PagedResult<Stored> | undefined>;
  create: (params: CallParams & { data: Data }) => Promise<Stored>;
  update: (params: CallParams & Identified & { data: Data }) => Promise<Stored>;
  delete: (params: CallParams & Identified) => Promise<unknown>;
};

/** What the newer API offers for the records of one resource. */
export const recordOperations = <Stored, Data = Partial<Stored>>(
  resource: string,
): RecordOperations<Stored, Data> => {
  const sendWith =
    (method: string) =>
    <Reply>(params?: Partial<MakeRequestParams>) =>
      makeRequest<Reply>({ ...params, resource: toDash(resource), method });

  return {
    get: async (params) => readRecord(await sendWith('GET')<Stored>(params), resource),
    getAll: sendWith('GET'),
    create: sendWith('POST'),
    update: sendWith('PATCH'),
    delete: sendWith('DELETE'),
  };
};
