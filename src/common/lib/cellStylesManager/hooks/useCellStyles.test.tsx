/*
 * Checks when a box gets its style: hidden at first, at once when the colour is in the cache, and
 * not at all after it is gone or recoloured. `answers` holds the style of each render and
 * `current` the latest, so the tests can tell a first render from a later correction. The cache is
 * shared between the tests, so each one uses task colours that the others don't.
 */
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logger } from '@/libs/logger/logger';
import { cellColorsCache } from '../../cellColors/cache/cellColorsCache';
import CellColorsCalculator from '../../cellColors/worker/cellColors.worker';
import type { CellStylesConfig, StyledItem } from '../types';
import { useCellStyles } from './useCellStyles';

type Props = { item: StyledItem; color: string; config?: CellStylesConfig };

const task: StyledItem = { type: 'task', isStart: true, isEnd: true, entity: { status: 2 } };
const timeOff: StyledItem = { type: 'timeoff', entity: { status: 2, full_day: 1 } };

const renderBox = (props: Props) =>
  renderHookForTest(({ item, color, config }: Props) => useCellStyles(item, color, config), props);

/**
 * The empty async `act` lets pending promises finish and applies the state updates they cause.
 */
const settle = () => act(async () => {});

test('a task stays hidden until its colours are there, later ones have them at once', async () => {
  const calculate = vi.spyOn(CellColorsCalculator.prototype, 'generateColors');
  const first = renderBox({ item: task, color: '3451b2' });
  const second = renderBox({ item: task, color: '3451b2' });
  expect(first.current).toEqual({ display: 'none' });
  await settle();
  expect(first.current).toMatchObject({ backgroundColor: '#3451b2' });
  // Both boxes asked before the colour was known and were answered by the same calculation.
  expect(second.current).toEqual(first.current);

  const third = renderBox({ item: task, color: '3451b2', config: { cursor: 'pointer' } });
  // The very first render already has the colours, because the initial state reads the cache.
  expect(third.answers[0]).toMatchObject({ backgroundColor: '#3451b2', cursor: 'pointer' });
  expect(calculate).toHaveBeenCalledOnce();
});

test('a new configuration shows at once, and an unchanged look renders no box again', async () => {
  const box = renderBox({ item: task, color: 'd23197', config: {} });
  await settle();
  const rendered = box.answers.length;
  box.rerender({ item: task, color: 'd23197', config: {} });
  // The new but equal `config` object makes the effect run again; `deepEqual` then stops it from
  // setting the state, so the one extra render is the rerender itself.
  expect(box.answers).toHaveLength(rendered + 1);
  box.rerender({ item: task, color: 'd23197', config: { isSelected: true } });
  expect(box.current.borderTop).toBe('1px solid #363d46');
});

test('a box that is gone or has another colour gets no late answer', async () => {
  const gone = renderBox({ item: task, color: '793aaf' });
  const recoloured = renderBox({ item: task, color: '793aaf' });
  gone.unmount();
  recoloured.rerender({ item: task, color: '067a6f' });
  await settle();
  expect(gone.current).toEqual({ display: 'none' });
  expect(recoloured.current.backgroundColor).toBe('#067a6f');
  // The cache is filled when a box shows its colours. Both requests for this colour were
  // cancelled, so nothing was stored.
  expect(cellColorsCache.get('793aaf')).toBeUndefined();
});

test('a calculation that failed is made again', async () => {
  vi.spyOn(logger, 'error').mockImplementation(() => {});
  const calculate = vi.spyOn(CellColorsCalculator.prototype, 'generateColors');
  calculate.mockRejectedValueOnce(new Error('out of memory'));
  const first = renderBox({ item: task, color: 'd24023' });
  await settle();
  const second = renderBox({ item: task, color: 'd24023' });
  await settle();
  // The box first shows the default colour. That changes its styles and with them `showColors`, so
  // the effect runs again, finds nothing in the cache and asks once more, this time with success.
  expect(first.answers.map((styles) => styles.backgroundColor)).toContain('#0095D8');
  expect(first.current.backgroundColor).toBe('#d24023');
  expect(second.current.backgroundColor).toBe('#d24023');
});

test('time off has its look from the start and changes it with its item only', () => {
  const config = { cursor: 'pointer', timeOffType: undefined };
  const box = renderBox({ item: timeOff, color: '', config });
  expect(box.answers[0]).toMatchObject({ borderTop: '1px solid transparent', cursor: 'pointer' });
  // A change of selection alone doesn't run the time off effect, which depends on the item and on
  // print mode.
  box.rerender({ item: timeOff, color: '', config: { isSelected: true } });
  expect(box.current.borderTop).toBe('1px solid transparent');
  // Items are compared by identity, so a copy with the same content counts as a new item and
  // brings in the selection.
  box.rerender({ item: { ...timeOff }, color: '', config: { isSelected: true } });
  expect(box.current.borderTop).toBe('1px solid #363d46');
});
