import { useLayoutEffect } from 'react';

const EVENTS = ['mousedown', 'mouseup', 'click', 'dblclick'] as const;

/** Grows with whatever comes or goes. */
let numChanges = 0;
/** What the first press of a double click found. */
let first: { target?: EventTarget | null; numChanges?: number } = {};
let isOver = false;
let numChangesAtKey = 0;

const drop = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

const handleMouse = (event: MouseEvent) => {
  const { type, target, detail } = event;
  if (type === 'mousedown') {
    if (detail < 2) first = { target, numChanges };
    isOver = target !== first.target && numChanges !== first.numChanges;
  }
  // A key's click counts as none.
  if (isOver && detail > 1) drop(event);
};

/** The Enter that asks a question is often held a little too long, and would answer it. */
const handleKey = (event: KeyboardEvent) => {
  if (!event.repeat) numChangesAtKey = numChanges;
  else if (numChangesAtKey !== numChanges && /^(Enter| )$/.test(event.key)) drop(event);
};

// From the start: the first press comes before what it opens.
for (const name of EVENTS) globalThis.window?.addEventListener(name, handleMouse, true);
globalThis.window?.addEventListener('keydown', handleKey, true);

/**
 * For whatever lies over something else, or in its place, while it is open. A click that opens or
 * closes it brings something else under the pointer, for which the rest of a double click isn't
 * meant; nor is the rest of an Enter that is held down.
 */
export const useDoubleClickEnd = (isOpen = true): void => {
  useLayoutEffect(() => {
    if (!isOpen) return;
    const count = () => {
      numChanges += 1;
    };
    count();
    return count;
  }, [isOpen]);
};
