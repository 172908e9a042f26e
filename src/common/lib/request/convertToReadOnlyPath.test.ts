import { expect, test } from 'vitest';
import { convertToReadOnlyPath } from './convertToReadOnlyPath';

test.each([
  ['h/v3/tasks/all?a=1', 'h/v3/read-only/tasks?a=1'],
  ['h/v3/tasks/17', 'h/v3/read-only/tasks?id=17'],
  ['h/v3/accounts/all', 'h/v3/read-only/accounts/all'],
  ['h/v3/clients', 'h/v3/clients'],
  ['h/people/all', 'h/people/all'],
])('%s', (address, expected) => {
  expect(convertToReadOnlyPath(address)).toBe(expected);
});
