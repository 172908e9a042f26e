/*
 * Checks how the manager shares, cancels, repeats and survives calculations. A real calculation
 * runs behind a spy, so the tests can count the calls, make one fail and still compare true
 * colours. Answers come asynchronously, which is why each test that queues a request settles
 * before it looks at them.
 */
import { expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { CellColorsData } from '../cellColors/types';
import { generateColors } from '../cellColors/worker/cellColors';
import { CellStylesManager } from './CellStylesManager';

const task = { type: 'task', isStart: true, isEnd: true, entity: { status: 2 } };

const setUp = () => {
  const generate = vi.fn(async (color: string): Promise<CellColorsData> => generateColors(color));
  const manager = new CellStylesManager({ generateColors: generate });
  const answered: string[] = [];
  const ask = (color: string, name: string) =>
    manager.queueCellColorsCalculation(color, () => answered.push(name));
  return { generate, manager, answered, ask };
};

/**
 * A timer fires after the pending promise callbacks have run, so by then the queued calculations
 * have given their answers.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('one calculation answers all who wait for a colour, in their order', async () => {
  const { generate, answered, ask } = setUp();
  ask('0095d8', 'first');
  // Cancelling drops this one answer; the calculation goes on for the two others that share it.
  ask('0095d8', 'second').cancel();
  ask('0095d8', 'third');
  ask('ffffff', 'other colour');
  expect(answered).toEqual([]);
  await settle();
  expect(answered).toEqual(['first', 'third', 'other colour']);
  expect(generate).toHaveBeenCalledTimes(2);

  // The manager keeps no results: once a round is answered its entry is gone, and the same colour
  // is calculated a third time.
  ask('0095d8', 'later');
  await settle();
  expect(answered).toContain('later');
  expect(generate).toHaveBeenCalledTimes(3);
});

test('whoever asks from within an answer is answered too', async () => {
  const { manager, answered, ask } = setUp();
  // The nested request joins the list that is being walked through, and the loop reaches it before
  // it ends.
  manager.queueCellColorsCalculation('0095d8', () => ask('0095d8', 'nested'));
  await settle();
  expect(answered).toEqual(['nested']);
});

test('a callback that throws harms neither the others nor later requests', async () => {
  const logError = vi.spyOn(logger, 'error').mockImplementation(() => {});
  const { manager, answered, ask } = setUp();
  manager.queueCellColorsCalculation('0095d8', () => {
    throw new Error('gone');
  });
  ask('0095d8', 'next');
  await settle();
  // Were the entry of the first round left in the queue after the throw, this request would join a
  // finished list and wait forever.
  ask('0095d8', 'later');
  await settle();
  expect(answered).toEqual(['next', 'later']);
  expect(logError).toHaveBeenCalledOnce();
});

test('a failed calculation shows its boxes in the default colour and can be repeated', async () => {
  vi.spyOn(logger, 'error').mockImplementation(() => {});
  const { generate, manager } = setUp();
  // Fails the first call only, so the second `ask` reaches the real calculation.
  generate.mockRejectedValueOnce(new Error('no worker'));
  const colors: unknown[] = [];
  const ask = () =>
    manager.queueCellColorsCalculation('ffffff', (data) =>
      colors.push(manager.getCellStyles(data, task).backgroundColor),
    );
  ask();
  await settle();
  ask();
  await settle();
  expect(colors).toEqual(['#0095D8', '#ffffff']);
});

test.each(['', '##abc'])('a box of the colour %j takes the default colour', (color) => {
  const styles = new CellStylesManager().getCellStyles(generateColors(color), task);
  expect(styles).toMatchObject({ backgroundColor: '#0095D8', color: '#fafdff' });
  // The key is there even without a configured cursor, with undefined as its value.
  expect(styles).toHaveProperty('cursor', undefined);
});
