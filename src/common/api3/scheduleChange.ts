import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import { operationsOf } from './operationsOf';

export type ScheduleChangePath = `schedule/${'insert' | 'replace'}/${'task' | 'timeoff'}`;

type ScheduleChangeOperations = {
  /** What is in the way moves on for an insert, and goes for a replace. */
  sendScheduleChange: (path: ScheduleChangePath, fields: object) => Promise<ScheduleChangeResponse>;
};

export const { sendScheduleChange } = operationsOf<ScheduleChangeOperations>({
  sendScheduleChange: {
    verb: 'post',
    at: 'v3',
    path: (path) => path,
    payload: (_path, fields) => fields,
  },
});
