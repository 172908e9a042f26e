import { expect, test } from 'vitest';
import * as storeActions from '../store/actions';
import * as actions from '.';

test('a name means the same wherever a screen takes it from, but for the two ways to create a task', () => {
  const ofStore = new Map<string, unknown>(Object.entries(storeActions));
  const different = Object.entries(actions)
    .filter(([name, action]) => ofStore.has(name) && ofStore.get(name) !== action)
    .map(([name]) => name);
  expect(different).toEqual(['createTask']);
  expect([...Object.values(actions), ...ofStore.values()]).not.toContain(undefined);
});
