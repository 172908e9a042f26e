import { expect } from 'vitest';
import type { Service } from '../../../../dev/service/startService';

/** Loses the next such call on its way; gives what lets it arrive after all. */
export const loseForNow = (service: Service, call: { path: string; method?: string }) => {
  let arrive = (): Promise<unknown> => expect.unreachable('no such call was made');
  const late = (carryOut: typeof arrive) => {
    arrive = carryOut;
  };
  service.fail({ ...call, late });
  return () => arrive();
};
