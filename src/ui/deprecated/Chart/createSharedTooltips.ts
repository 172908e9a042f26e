import {
  arrow,
  autoUpdate,
  computePosition,
  flip,
  offset,
  type Placement,
  shift,
} from '@floating-ui/dom';
import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { ARROW_HEIGHT, ARROW_SIZE, sharedTooltip, tooltipArrow } from './sharedTooltips.css';

/** What each mark tells; it becomes markup when the pointer comes to it. */
type Tooltips = ReadonlyMap<Element, ReactElement>;

type Settings = {
  /** In milliseconds, before showing and before hiding. */
  delay: number;
  placement: Placement;
  /** Between the mark and the tooltip's arrow, in pixels. */
  distance?: number;
  /** The pointer may move into the tooltip. */
  isInteractive?: boolean;
};

export type SharedTooltips = {
  /** Shows the mark's tooltip, as if the pointer had come to it. */
  enter: (mark: Element) => void;
  leave: () => void;
  destroy: () => void;
};

const hideOpen = new Set<() => void>();

export const hideAllTooltips = () => {
  for (const hide of [...hideOpen]) hide();
};

const OPPOSITE_SIDE = { top: 'bottom', right: 'left', bottom: 'top', left: 'right' } as const;

const createBox = (isInteractive: boolean) => {
  const box = document.createElement('div');
  box.className = sharedTooltip;
  box.setAttribute('role', 'tooltip');
  box.toggleAttribute('data-interactive', isInteractive);
  const content = document.createElement('div');
  const tip = document.createElement('div');
  tip.className = tooltipArrow;
  box.append(tip, content);
  return { box, content, tip };
};

/** One tooltip for many marks: it moves from one to the next. */
export const createSharedTooltips = (
  tooltips: Tooltips,
  { delay, placement: wanted, distance = 4, isInteractive = false }: Settings,
): SharedTooltips => {
  const { box, content, tip } = createBox(isInteractive);
  const listeners = new AbortController();
  const { signal } = listeners;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopFollowing = () => {};

  const place = async (mark: Element) => {
    const { x, y, placement, middlewareData } = await computePosition(mark, box, {
      placement: wanted,
      middleware: [
        offset(distance + ARROW_HEIGHT),
        flip(),
        shift({ padding: 5 }),
        arrow({ element: tip, padding: 8 }),
      ],
    });
    box.style.transform = `translate(${Math.round(x)}px, ${Math.round(y)}px)`;
    const side = placement.split('-')[0] as keyof typeof OPPOSITE_SIDE;
    const along = middlewareData.arrow;
    Object.assign(tip.style, {
      inset: 'auto',
      left: along?.x === undefined ? 'auto' : `${along.x}px`,
      top: along?.y === undefined ? 'auto' : `${along.y}px`,
      [OPPOSITE_SIDE[side]]: `${-ARROW_SIZE / 2}px`,
    });
  };

  const hide = () => {
    stopFollowing();
    hideOpen.delete(hide);
    box.remove();
  };
  const show = (mark: Element) => {
    stopFollowing();
    content.innerHTML = renderToStaticMarkup(tooltips.get(mark));
    // Attached anew it would fade in again.
    if (!box.isConnected) document.body.append(box);
    hideOpen.add(hide);
    stopFollowing = autoUpdate(mark, box, () => void place(mark));
  };

  const plan = (change: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(change, delay);
  };
  const enter = (mark: Element) => plan(() => show(mark));
  const leave = () => plan(hide);

  for (const mark of tooltips.keys()) {
    mark.addEventListener('pointerenter', () => enter(mark), { signal });
    mark.addEventListener('pointerleave', leave, { signal });
  }
  if (isInteractive) {
    box.addEventListener('pointerenter', () => clearTimeout(timer), { signal });
    box.addEventListener('pointerleave', leave, { signal });
  }

  return {
    enter,
    leave,
    destroy: () => {
      clearTimeout(timer);
      listeners.abort();
      hide();
    },
  };
};
