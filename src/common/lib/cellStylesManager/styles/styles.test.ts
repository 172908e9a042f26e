/*
 * Pins the styles of tasks, logged time and time off. Tasks and logged time go through
 * `getCellStyles` with the colours of one real calculation, so a change in the colour rules shows
 * up here as well; time off is called directly, as it needs no calculated colours. The tables
 * cover which rule wins when several apply to an item.
 */
import { describe, expect, test } from 'vitest';
import { TaskEditMode } from '@/libs/constants/tasks';
import { generateColors } from '../../cellColors/worker/cellColors';
import { CellStylesManager } from '../CellStylesManager';
import type { CellStylesConfig, StyledItem } from '../types';
import { getTimeOffStyles } from './timeOffStyles';

describe('tasks and logged time', () => {
  const colors = generateColors('0095d8');
  const getStyles = (item: Partial<StyledItem>, config: CellStylesConfig = {}) =>
    new CellStylesManager().getCellStyles(
      colors,
      { type: 'task', isStart: true, isEnd: true, entity: { status: 2 }, ...item },
      config,
    );

  const locked = { type: 'loggedTime', isInLockPeriod: true };
  // Each triple is background, text and border. Filled looks have a border in the background
  // colour, outlined ones in the text colour.
  const ordinary = ['#0095d8', '#fafdff', '1px solid #0095d8'];
  const completed = ['#a6daf1', '#135877', '1px solid #a6daf1'];
  const unlogged = ['#d5f2ff', '#0079af', '1px solid #d5f2ff'];

  // The order of the rules shows in the mixed cases: a reference looks unlogged whatever its
  // status or lock, a resize lifts the locked look, and logged time ignores its status.
  test.each<[string, Partial<StyledItem>, string[]]>([
    ['scheduled', {}, ordinary],
    ['draft', { entity: { status: 0 } }, ['#ffffff', '#0095d8', '1px dashed #0095d8']],
    ['tentative', { entity: { status: 1 } }, ['#ffffff', '#0095d8', '1px solid #0095d8']],
    ['completed', { entity: { status: 3 } }, completed],
    ['completed reference', { isTaskReference: true, entity: { status: 3 } }, unlogged],
    ['locked reference', { ...locked, isTaskReference: true, entity: {} }, unlogged],
    ['locked', { ...locked, entity: {} }, ['#8cdbff', '#004666', '1px solid #8cdbff']],
    ['locked in a resize', { ...locked, entity: { isResizingVertically: true } }, ordinary],
    ['logged with a status', { type: 'loggedTime', entity: { status: 1 } }, ordinary],
  ])('%s', (_name, item, [background, text, border]) => {
    // `toEqual` also fails on additional keys, so this is the whole style of a box.
    expect(getStyles(item)).toEqual({
      '--bg-color': background,
      backgroundColor: background,
      '--fg-color': text,
      color: text,
      borderTop: border,
      borderBottom: border,
      borderRight: border,
      borderLeft: border,
      opacity: 1,
      cursor: undefined,
    });
  });

  test('a piece in the middle of a long item has no borders at its sides', () => {
    const styles = getStyles({ isStart: false, isEnd: false });
    expect(styles).toMatchObject({ borderLeft: '0', borderRight: '0', borderTop: ordinary[2] });
  });

  // A temporary id alone gives 0.75, which the link rules below either keep or replace.
  const unsaved = { entity: { temporaryId: '1' } };
  const isLinking = { type: 'task', entity: {} };
  const actionMode = TaskEditMode.LINK;
  // The origin of a link keeps its own 0.75. All others in link mode get exactly 1 or 0.2, so an
  // unsaved item that can take part is shown at full strength.
  test.each<[string, CellStylesConfig, number]>([
    ['elsewhere', {}, 0.75],
    ['as origin of a link', { isLinking, actionMode, isLinkOrigin: true }, 0.75],
    ['as possible end of a link', { isLinking, actionMode, isEligibleLinkTarget: true }, 1],
    ['beside a link', { isLinking, actionMode }, 0.2],
    ['as possible start of a link', { actionMode, isEligibleLinkSource: true }, 1],
    ['that can start no link', { actionMode }, 0.2],
  ])('an unsaved item %s', (_name, config, opacity) => {
    expect(getStyles(unsaved, config).opacity).toBe(opacity);
  });

  test('a selection shows in the border', () => {
    const isSelectedAsLink = true;
    expect(getStyles({}, { isSelectedAsLink }).borderTop).toBe('2px solid #363d46');
    // With both kinds of selection the plain one wins, so the border is 1px and not 2px.
    expect(getStyles({}, { isSelectedAsLink, isSelected: true }).borderLeft).toBe(
      '1px solid #363d46',
    );
  });
});

describe('time off', () => {
  const timeOffType = {
    timeoff_type_id: 3,
    timeoff_type_name: 'Leave',
    color: '0095D8',
    active: 1,
  } as const;
  // Being a full day, it gets transparent borders on all sides, and `y` plays no part.
  const approved: StyledItem = { type: 'timeoff', y: 0, entity: { status: 2, full_day: 1 } };
  const tentative: StyledItem = { ...approved, entity: { status: 1, full_day: 1 } };

  test('approved, its stripes twice as faint in a locked period', () => {
    const styles = getTimeOffStyles(undefined, approved, { timeOffType });
    expect(styles).toMatchObject({ color: 'rgba(0, 0, 0, 0.5)', borderRadius: 0, opacity: 1 });
    // The type's colour is 0, 149, 216. A quarter of it over white gives 0 + 191.25, 37.25 +
    // 191.25 and 54 + 191.25, rounded to 191, 229, 245.
    expect(styles.backgroundImage).toContain('(-45deg, rgba(191, 229, 245, 1) ');
    const locked = { ...approved, isInLockPeriod: true };
    const lockedStyles = getTimeOffStyles(undefined, locked, { timeOffType });
    expect(lockedStyles.color).toBe('#8290AA');
    // The faded colour is mixed with white again at 0.4: 191 becomes 76.4 + 153, so 229, and in
    // the same way 229 becomes 245 and 245 becomes 251.
    expect(lockedStyles.backgroundImage).toContain('rgba(229, 245, 251, 1)');
  });

  test('tentative, with and without a type', () => {
    expect(getTimeOffStyles(undefined, tentative, { timeOffType })).toMatchObject({
      backgroundColor: 'transparent',
      color: '#0095D8',
      borderLeft: '1px dashed #0095D8',
      borderRadius: 3,
    });
    // Without a type the dashed border falls back to grey, and the colour keys are absent rather
    // than undefined.
    const untyped = getTimeOffStyles(undefined, tentative);
    expect(untyped.borderLeft).toBe('1px dashed #cccccc');
    expect(untyped).not.toHaveProperty('color');
  });

  test.each([
    [0, '1px solid transparent'],
    [2, '1px solid #cccccc'],
  ])('part of a day at %d hours from the top', (y, borderTop) => {
    // At the top of the cell the upper border is transparent, further down it is grey; the lower
    // one is grey in both cases.
    const item = { ...approved, y, entity: { status: 2, full_day: 0 } };
    expect(getTimeOffStyles(undefined, item)).toMatchObject({
      borderTop,
      borderBottom: '1px solid #cccccc',
      borderLeft: '1px solid transparent',
    });
  });

  test('in print only the colour of its border', () => {
    const config = { timeOffType, isPrintMode: true, isSelected: true };
    // Exactly these three keys: neither the selection nor the tentative state leaves a trace in
    // print.
    expect(getTimeOffStyles(undefined, tentative, config)).toEqual({
      background: 'white',
      color: '#868d92',
      border: '1px solid rgba(0,149,216,0.3)',
    });
  });
});
