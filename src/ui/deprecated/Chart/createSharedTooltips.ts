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

/** What each mark tells; it becomes markup when the pointer comes to it. */
type Tooltips = ReadonlyMap<Element, ReactElement>;

type Settings = {
  /** In milliseconds, before showing and before hiding. */
  delay: number;
  placement: Placement;
  /** Between the mark and the tooltip's box, in pixels; the arrow stands in it. */
  distance?: number;
  /** The pointer may move into the tooltip. */
  isInteractive?: boolean;
  /** Looks of `TooltipThemeStyle`, with spaces between them. */
  theme?: string;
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

const createPart = (className: string, ...parts: Element[]) => {
  const part = document.createElement('div');
  part.className = className;
  part.append(...parts);
  return part;
};

const toPixels = (length?: number) => (length === undefined ? '' : `${length}px`);

/** One tooltip for many marks: it moves from one to the next. */
export const createSharedTooltips = (
  tooltips: Tooltips,
  { delay, placement: wanted, distance = 11, isInteractive = false, theme = '' }: Settings,
): SharedTooltips => {
  const tip = createPart('chart-tooltip-arrow');
  const content = createPart('chart-tooltip-content');
  const box = createPart(`chart-tooltip-box ${theme}`, tip, content);
  const root = createPart('chart-tooltip', box);
  root.setAttribute('role', 'tooltip');
  // It may lie over the mark beside the one that it tells of.
  root.style.pointerEvents = isInteractive ? 'auto' : 'none';
  Object.assign(box.dataset, { animation: 'fade', state: 'hidden' });
  const listeners = new AbortController();
  const { signal } = listeners;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopFollowing = () => {};

  const place = async (mark: Element) => {
    const { x, y, placement, middlewareData } = await computePosition(mark, root, {
      placement: wanted,
      middleware: [
        offset(distance),
        flip(),
        shift({ padding: 5 }),
        arrow({ element: tip, padding: 8 }),
      ],
    });
    root.style.transform = `translate(${Math.round(x)}px, ${Math.round(y)}px)`;
    tip.style.left = toPixels(middlewareData.arrow?.x);
    tip.style.top = toPixels(middlewareData.arrow?.y);
    Object.assign(box.dataset, { placement, state: 'visible' });
  };

  const hide = () => {
    stopFollowing();
    hideOpen.delete(hide);
    root.remove();
    box.dataset.state = 'hidden';
  };
  const show = (mark: Element) => {
    stopFollowing();
    content.innerHTML = renderToStaticMarkup(tooltips.get(mark));
    document.body.append(root);
    hideOpen.add(hide);
    stopFollowing = autoUpdate(mark, root, () => void place(mark));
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
  root.addEventListener('pointerenter', () => clearTimeout(timer), { signal });
  root.addEventListener('pointerleave', leave, { signal });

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
