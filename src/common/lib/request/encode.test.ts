import { expect, test } from 'vitest';
import { encode, serialize } from './encode';

test('a body carries records as JSON text, a query carries lists joined by commas', () => {
  expect(encode({ a: 1, b: { c: 2 }, d: null, 'e&': 'x=y' })).toBe(
    'a=1&b=%7B%22c%22%3A2%7D&d=null&e%26=x%3Dy',
  );
  expect(serialize({ ids: [1, 2], none: null })).toBe('ids=1%2C2&none=null');
  expect([encode(), serialize({})]).toEqual(['', '']);
});
