import { expect, test } from 'vitest';
import * as actions from '.';

test('the entry can be loaded first, and everything in it is there', () => {
  const missing = Object.entries(actions).filter(([, exported]) => exported === undefined);
  expect(missing).toEqual([]);
});
