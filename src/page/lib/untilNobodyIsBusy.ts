import { delay } from '@/common/lib/promise';
import { getOpenDialog } from '@/ui/helpers/getOpenDialog';
import { isInSight } from './isInSight';

/** Milliseconds after a key, a click or a move, in which another may follow that is meant for the same. */
const PAUSE = 800;
/** Milliseconds until it looks again. */
const MOMENT = 50;

/** Milliseconds without any act after which nobody sits before the window any more. */
const ABSENCE = 600_000;

let lastActAt = Number.NEGATIVE_INFINITY;
/** By the clock, which goes on through a sleep. */
let lastThereAt = Number.NEGATIVE_INFINITY;
let isPressing = false;

const noteAct = (event: Event) => {
  lastActAt = performance.now();
  lastThereAt = Date.now();
  if (event instanceof PointerEvent) isPressing = event.buttons > 0;
};

// Moves too: a window that is hidden during a press doesn't hear of its end.
for (const name of ['keydown', 'pointerdown', 'pointermove', 'pointerup', 'pointercancel'])
  window.addEventListener(name, noteAct, true);

export const isSomebodyThere = () => isInSight() && Date.now() < lastThereAt + ABSENCE;

const isInField = () =>
  document.hasFocus() &&
  document.activeElement?.matches('input, textarea, [contenteditable="true"]') === true;

const isSomebodyBusy = () =>
  isPressing ||
  isInField() ||
  getOpenDialog() !== undefined ||
  performance.now() < lastActAt + PAUSE;

/** For what comes by itself: it would take the keys and clicks of whoever is at work. */
export const untilNobodyIsBusy = async (): Promise<void> => {
  while (isSomebodyBusy()) await delay(MOMENT);
  // Of two that wait, the other one isn't to come over the first.
  lastActAt = performance.now();
};
