import { Globals } from '@react-spring/web';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { useIsDayKnown, WeekLoadedContext } from '../../lib/missingLoads';
import { DayPager } from './DayPager';

beforeEach(() => Globals.assign({ skipAnimation: true }));

const press = vi.fn();
const DAY = 5000;

const Card = () => (
  <button type="button" onClick={press}>
    {useIsDayKnown() ? 'Known' : 'Unknown'}
  </button>
);

const Pager = () => {
  const [dayNum, showDay] = useState(DAY);
  return (
    <WeekLoadedContext value={dayNum === DAY}>
      <DayPager
        {...{ dayNum, showDay }}
        dayWidth={320}
        height={300}
        contents={[null, <Card key="card" />, null]}
        onClick={vi.fn()}
      />
      <input aria-label="Day" onChange={({ target }) => showDay(Number(target.value))} />
    </WeekLoadedContext>
  );
};

const isOnShow = (card: Element) => !card.matches('[inert] *');
const getCard = () =>
  screen.getAllByRole('button').find(isOnShow) ?? expect.unreachable('No day is on show');
/** What scrolls the day of a card. */
const getPanel = (card: Element) =>
  card.closest<HTMLElement>('[style*=left]') ?? expect.unreachable('The card lies on no day');
const getPlace = (card: Element) => Number.parseInt(getPanel(card).style.left, 10) / 320;

type Point = [dx: number, dy: number];

/** Moves the pressed mouse through the points, lets go at the last one, and clicks as a browser does. */
const drag = async (...points: Point[]) => {
  const card = getCard();
  const at = ([dx, dy]: Point, buttons = 1) => ({
    ...{ clientX: 100 + dx, clientY: 100 + dy, buttons, pointerId: 1, bubbles: true },
  });
  await act(async () => {
    fireEvent.pointerDown(card, at([0, 0]));
    for (const point of points) fireEvent.pointerMove(card, at(point));
    const wasLeft = fireEvent.pointerUp(card, at(points.at(-1) ?? [0, 0], 0));
    fireEvent.click(card);
    return wasLeft;
  });
};

const getShownDay = () => getPlace(getCard());

test.each<[string, Point[], number, boolean]>([
  ['41 px to the right', [[41, 0]], DAY - 1, false],
  ['41 px to the left', [[-41, 0]], DAY + 1, false],
  ['40 px', [[40, 0]], DAY, false],
  ['3 px', [[3, 0]], DAY, false],
  ['2 px', [[2, 0]], DAY, true],
  [
    'first down, then sideways',
    [
      [1, 3],
      [100, 3],
    ],
    DAY,
    false,
  ],
  ['down', [[0, 60]], DAY, true],
])('a drag of %s', async (_, points, day, isPress) => {
  renderInKit(<Pager />);
  await drag(...points);
  expect(getShownDay()).toBe(day);
  expect(press).toHaveBeenCalledTimes(isPress ? 1 : 0);
});

test('after a locked drag the next one leads on, and so does the one after that', async () => {
  renderInKit(<Pager />);
  await drag([0, 5], [200, 5]);
  await drag([50, 0]);
  await drag([50, 0]);
  expect(getShownDay()).toBe(DAY - 2);
});

const choose = (day: number) =>
  fireEvent.change(screen.getByLabelText('Day'), { target: { value: day } });

/** How far the strip has come, in days. */
const getOffset = () =>
  Number(getPanel(getCard()).parentElement?.style.transform.match(/-([\d.]+)px/)?.[1]) / 320;

test.each([DAY + 1, DAY - 14])(
  'the way to day %i leads from the last one, as it was, to the top of the new one',
  async (day) => {
    renderInKit(<Pager />);
    const panel = getPanel(await screen.findByRole('button'));
    Globals.assign({ skipAnimation: false });
    await drag([0, 60]);
    panel.scrollTop = 200;
    choose(day);
    expect(getShownDay()).toBe(day);
    expect(getPanel(getCard()).scrollTop).toBe(0);
    expect([panel.isConnected, panel.scrollTop]).toEqual([true, 200]);
    expect(panel.textContent).toBe('Known');
    expect(Math.abs(getPlace(panel) - day)).toBe(1);

    // From there, as elsewhere no day is drawn.
    await waitFor(() => expect(getOffset()).not.toBe(DAY));
    expect(Math.abs(getOffset() - day)).toBeLessThanOrEqual(1);
    await waitFor(() => expect(screen.getAllByRole('button')).toHaveLength(1), { timeout: 5000 });
  },
);

test('a far day that is left again while it slides in goes from where it is', async () => {
  renderInKit(<Pager />);
  await screen.findByRole('button');
  Globals.assign({ skipAnimation: false });
  choose(DAY - 14);
  await waitFor(() => expect(getOffset()).toBeLessThan(DAY - 13.2));
  const missing = getOffset() - (DAY - 14);
  choose(DAY);
  await waitFor(() => expect(getOffset()).toBeGreaterThan(DAY - 2));
  expect(getOffset()).toBeGreaterThanOrEqual(DAY - 1 + missing - 0.01);
});
