import type { Frame } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { shareDesk } from './shareDesk';
import { fillWeeks, visitScreens } from './visitScreens';

const getDesk = shareDesk();

beforeAll(() => fillWeeks(getDesk()));

/** Spots at the top of the window, by whether they drag it, and whether a press there is meant. */
const readTop = (page: Frame) =>
  page.evaluate(() => {
    // As the platform does it: of the boxes at a spot the last in the page counts, not the topmost.
    const regions = [...document.querySelectorAll('*')].flatMap((element) => {
      const style = getComputedStyle(element);
      const region = style.getPropertyValue('app-region');
      const isBox = style.display !== 'inline' && style.visibility === 'visible';
      return isBox && region !== 'none' ? [{ region, box: element.getBoundingClientRect() }] : [];
    });
    const isDragging = (x: number, y: number) =>
      regions.findLast(
        ({ box }) => x >= box.left && x < box.right && y >= box.top && y < box.bottom,
      )?.region === 'drag';

    const isInLayer = (element: Element | null): boolean =>
      element !== null &&
      (getComputedStyle(element).position === 'fixed' || isInLayer(element.parentElement));
    const isMenuOpen = document.querySelector('[aria-haspopup][aria-expanded=true]') !== null;
    const isPressable = (element: Element) =>
      isMenuOpen ||
      isInLayer(element) ||
      element.closest('a, button, input, textarea') !== null ||
      getComputedStyle(element).cursor === 'pointer';

    const dragging: string[] = [];
    const lost = new Set<string>();
    for (let y = 2; y < 45; y += 4) {
      // Not in the window's round corners.
      for (let x = 14; x < innerWidth - 12; x += 4) {
        const element = document.elementFromPoint(x, y);
        if (!element || !isDragging(x, y)) continue;
        if (isPressable(element)) lost.add((element.cloneNode() as Element).outerHTML);
        else dragging.push(`${x}, ${y}`);
      }
    }
    return { dragging, lost: [...lost] };
  });

test('what can be pressed at the top of the window doesn’t drag it, and the rest does', async () => {
  const desk = getDesk();
  const lost: string[] = [];
  const draggable: string[] = [];
  await visitScreens(desk, async (screen) => {
    const top = await readTop(desk.windowPage);
    lost.push(...top.lost.map((element) => `${screen}: ${element}`));
    if (top.dragging.length > 0) draggable.push(screen);
  });
  expect(lost).toEqual([]);
  expect(draggable).toEqual([
    'sign-in',
    'introduction',
    'team picker',
    'day',
    'refused start',
    'running timer',
    'week strip',
    'empty day',
  ]);
});
