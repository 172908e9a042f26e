import { expect, test } from 'vitest';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { EntryTimer } from '@/common/dunavo/util/timerEntries';
import { getBackgroundAndColor } from './getBackgroundAndColor';
import {
  cardRecords,
  makeEntryCard,
  makeEntryTimer,
  makeReferenceCard,
} from './testing/sampleCards';

const DARK = '#242C39';
const GREY = '#8290AA';
const WHITE = '#FFFFFF';

const FULL = 'rgba(0, 149, 216, 1)';
const AT_40 = 'rgba(153, 213, 239, 1)';
const AT_30 = 'rgba(179, 223, 243, 1)';
const AT_20 = 'rgba(204, 234, 247, 1)';

const records = {
  ...cardRecords,
  projects: { 1: { color: '0095D8' }, 2: { color: 'F0F0F0' }, 3: {} },
  phases: { 5: { color: '242C39' }, 6: { color: '' } },
};

const entry = makeEntryCard('e');
const locked = makeEntryCard('e', { isInLockPeriod: true });
const reference = makeReferenceCard('11');
const lockedReference = makeReferenceCard('11', { isInLockPeriod: true });
const ofEntry = makeEntryTimer({ logged_time_id: 'e' });
const ofTask = makeEntryTimer({ logged_time_id: 'x', task_id: '11', date: '2024-01-01' });
const running = { ...ofTask, active: true, end_timestamp: undefined };

type Case = [CellItemOf<'loggedTime'>, EntryTimer[], force: boolean, string, string];

test.each<[string, ...Case]>([
  ['an entry', entry, [], false, FULL, WHITE],
  [
    'a bright project',
    makeEntryCard('e', { project_id: 2 }),
    [],
    false,
    'rgba(240, 240, 240, 1)',
    DARK,
  ],
  ['a project without a colour', makeEntryCard('e', { project_id: 3 }), [], false, FULL, WHITE],
  ['the phase first', makeEntryCard('e', { phase_id: 5 }), [], false, 'rgba(36, 44, 57, 1)', WHITE],
  ['a phase without a colour', makeEntryCard('e', { phase_id: 6 }), [], false, FULL, WHITE],
  ['a planned task', reference, [], false, AT_30, DARK],
  ['its first timer runs', reference, [running], false, AT_30, DARK],
  ['a timer of another day', reference, [ofTask], false, FULL, WHITE],
  ['its second timer runs', reference, [ofTask, running], false, FULL, WHITE],
  ['a locked entry', locked, [], false, AT_40, GREY],
  ['a locked entry with a timer', locked, [ofEntry], false, FULL, WHITE],
  ['a locked planned task', lockedReference, [], false, AT_20, GREY],
  ['an entry as if planned', entry, [], true, AT_30, DARK],
  ['a locked entry as if planned', locked, [], true, AT_40, GREY],
])('%s', (_name, item, timersList, force, background, color) => {
  const colors = getBackgroundAndColor(item, { ...records, timersList }, force);
  expect(colors).toEqual({ background, color });
});

test('without its project an item has no colours, without a type it is never pale', () => {
  expect(getBackgroundAndColor(makeEntryCard('e', { project_id: 9 }), records)).toEqual({});
  const { entity } = lockedReference;
  expect(getBackgroundAndColor({ entity }, records)).toEqual({ background: FULL, color: WHITE });
});
