import { expect, test } from 'vitest';
import { mapInSlices } from './mapInSlices';

test('of many rows, others have their turn in between; the order stays', async () => {
  const rows = Array.from({ length: 1500 }, (_row, index) => index);
  let numMapped = 0;
  const mapping = mapInSlices(rows, (row) => {
    numMapped += 1;
    return 2 * row;
  });
  expect(numMapped).toBeLessThan(rows.length);
  expect(await mapping).toEqual(rows.map((row) => 2 * row));
});
