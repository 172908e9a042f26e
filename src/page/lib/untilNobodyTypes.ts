import { delay } from '@/common/lib/promise';

/** Milliseconds after a key, in which another may follow that is meant for the same. */
const PAUSE = 800;

let lastKeyAt = Number.NEGATIVE_INFINITY;
document.addEventListener(
  'keydown',
  () => {
    lastKeyAt = performance.now();
  },
  true,
);
const getRestOfPause = () => Math.max(0, lastKeyAt + PAUSE - performance.now());

const isInField = () =>
  document.hasFocus() &&
  document.activeElement?.matches('input, textarea, [contenteditable="true"]') === true;

/** For questions that come by themselves: they would take the keys of whoever is typing. */
export const untilNobodyTypes = async (): Promise<void> => {
  while (isInField() || getRestOfPause() > 0) {
    if (isInField()) {
      await new Promise((resolve) => {
        document.addEventListener('focusout', resolve, { once: true });
      });
    }
    // The next field has the focus a moment later.
    await delay(getRestOfPause());
  }
};
