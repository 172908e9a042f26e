// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { isConnectionLost, takeConnectionLoss, withoutNotice } from './connection';

test('a connection that was lost and found during a long load stays found', async () => {
  const long = promiseWithResolvers();
  const loading = withoutNotice(() => long.promise);
  await withoutNotice(async () => takeConnectionLoss());
  expect(isConnectionLost()).toBe(true);
  await withoutNotice(async () => undefined);
  expect(isConnectionLost()).toBe(false);

  long.resolve();
  await loading;
  expect(isConnectionLost()).toBe(false);
});
