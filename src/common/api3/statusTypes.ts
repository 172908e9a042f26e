import type { StatusType } from '@/libs/types/statusType';
import { operationsOf } from './operationsOf';

type StatusTypeOperations = {
  fetchStatusTypes: () => Promise<StatusType[]>;
  /** Answers with what the service changed or added. */
  saveStatusType: (fields: Partial<StatusType>) => Promise<StatusType>;
};

export const { fetchStatusTypes, saveStatusType } = operationsOf<StatusTypeOperations>({
  fetchStatusTypes: { verb: 'get', at: 'v3', path: 'status-type-co', answer: 'list' },
  saveStatusType: { verb: 'post', at: 'v3', path: 'status-type-co', payload: (fields) => fields },
});
