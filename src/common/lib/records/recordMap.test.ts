/*
 * Checks map versions against plain objects that get the same changes. The long test makes random
 * changes, sometimes to an older version, runs idle jobs by hand and feeds each new version to one
 * filter, whose result builds on the last. The shorter tests cover two versions grown from one
 * map, and changes that must give back the very same map.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createRandom } from '../../store/testing/createRandom';
import { createRecordFilter } from './createRecordFilter';
import { changeRecords, getRecords, type RecordMap, withRecords } from './recordMap';

type Row = { hours: number };

afterEach(() => {
  vi.unstubAllGlobals();
});

test('every version of a map is what a plain copy would be, in its own order', () => {
  const { below, pick } = createRandom(1);
  type IdleJob = (idle: Pick<IdleDeadline, 'timeRemaining'>) => void;
  const idleJobs: IdleJob[] = [];
  // `push` returns the new length, so a job's number is its index plus one.
  vi.stubGlobal('requestIdleCallback', (job: IdleJob) => idleJobs.push(job));
  // A cancelled job is replaced, not taken out, so that the numbers of the others stay right.
  vi.stubGlobal('cancelIdleCallback', (job: number) => idleJobs.splice(job - 1, 1, () => {}));

  const isLong = (row: Row): row is Row => row.hours > 1;
  const filterLong = createRecordFilter(isLong);
  // Only whole-number keys are sorted to the front of an object; keys such as 7.5 or id7 stay in
  // the order they came.
  const newKey = () => pick([`${below(9000)}`, `${below(9000)}.5`, `id${below(9000)}`]) ?? '';
  // 2500 records are more than the 2000 above which copies are prepared in idle moments, and more
  // than one step of such a copy, so a job can stop partway.
  const first = Object.fromEntries(
    Array.from({ length: 2500 }, (_each, index) => [`${index * 3}`, { hours: 4 }]),
  );
  const versions: { map: RecordMap<Row>; plain: Record<string, Row> }[] = [
    { map: first, plain: { ...first } },
  ];
  for (let round = 0; round < 60; round += 1) {
    // Mostly the latest version; an older one may be changed again.
    const { map, plain } = (below(4) ? versions.at(-1) : pick(versions)) ?? expect.unreachable();
    // The plain copy goes through the same stores and deletions, and so shows the expected order
    // as well as the content.
    const next = { ...plain };
    const changes = new Map<string, Row | undefined>();
    for (let count = below(4); count >= 0; count -= 1) {
      const key = below(2) ? newKey() : (pick(Object.keys(next)) ?? '');
      // Undefined stands for a removal, also of a key that the map doesn't hold.
      const row = below(3) ? { hours: below(9) } : undefined;
      changes.set(key, row);
      if (row) next[key] = row;
      else delete next[key];
    }
    versions.push({ map: changeRecords(map, changes), plain: next });
    // Time for the whole copy, or for a part of it.
    if (below(2)) idleJobs.at(-1)?.({ timeRemaining: () => below(2) });

    const changed = versions.at(-1)?.map ?? {};
    const long = Object.entries(next).filter(([, row]) => isLong(row));
    expect(filterLong(changed)).toEqual(Object.fromEntries(long));
  }
  // All versions are compared only after the last round, so a later change that spoilt an older
  // version would show.
  for (const { map, plain } of versions) {
    // Lists of entries are compared, since `toEqual` on the objects would overlook their order.
    expect(Object.entries(map)).toEqual(Object.entries(plain));
    expect(getRecords(map)).toEqual(Object.values(plain));
  }
});

test('two versions may grow from one map', () => {
  const start = { b: 'b1', 7: 'seven' };
  const first = withRecords(start, { x: 'x1', b: 'b2' });
  const second = withRecords(start, { y: 'y1' });
  // The x stands at place 2 in `first` but at place 3 behind the y here, so the places of one
  // branch must not reach the other.
  for (const map of [first, second, withRecords(second, { x: 'x2' })]) {
    expect(getRecords(map)).toEqual(Object.values(map));
  }
});

test('a change that changes nothing gives the same map, also where none is left out', () => {
  const row = { hours: 1 };
  const map = { 1: row, 2: row };
  expect(
    changeRecords(
      map,
      new Map([
        ['1', row],
        ['3', undefined],
      ]),
    ),
  ).toBe(map);
  const filterAll = createRecordFilter((each: Row): each is Row => each.hours > 0);
  expect(filterAll(map)).toBe(map);
  const next = changeRecords(map, new Map([['3', row]]));
  expect(filterAll(next)).toBe(next);
  const kept = filterAll(changeRecords(next, new Map([['3', { hours: 0 }]])));
  expect(kept).toEqual(map);
  // The row changed but fails the test as before, so the filter's result stays the same object.
  expect(filterAll(changeRecords(next, new Map([['3', { hours: -1 }]])))).toBe(kept);
});
