import { delay } from '@/common/lib/promise';

/** Milliseconds after a key, in which another may follow that is meant for the same. */
const PAUSE = 800;
/** Milliseconds until it looks again. */
const MOMENT = 50;

let lastKeyAt = Number.NEGATIVE_INFINITY;
let isPressing = false;

const followKeys = () => {
  lastKeyAt = performance.now();
};
const followPointer = ({ buttons }: PointerEvent) => {
  isPressing = buttons > 0;
};

window.addEventListener('keydown', followKeys, true);
// Moves too: a window that is hidden during a press doesn't hear of its end.
for (const name of ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const)
  window.addEventListener(name, followPointer, true);

const isInField = () =>
  document.hasFocus() &&
  document.activeElement?.matches('input, textarea, [contenteditable="true"]') === true;

/** For questions that come by themselves: they would take the keys of whoever types, or half a click. */
export const untilNobodyIsBusy = async (): Promise<void> => {
  while (isPressing || isInField() || performance.now() < lastKeyAt + PAUSE) await delay(MOMENT);
};
