import { layers } from './layers';

/*
 * A click that opens or closes a layer brings something else under the pointer, for which the rest
 * of a double click isn't meant.
 */

const EVENTS = ['mousedown', 'mouseup', 'click', 'dblclick'] as const;

const getTop = () => layers.at(-1)?.order;

/** What the first press of a double click found. */
let first: { target?: EventTarget | null; top?: number } = {};
let isOver = false;

const handleMouse = (event: MouseEvent) => {
  const { type, target, detail } = event;
  if (type === 'mousedown') {
    if (detail < 2) first = { target, top: getTop() };
    isOver = target !== first.target && getTop() !== first.top;
  }
  // A key's click counts as none.
  if (!isOver || detail < 2) return;
  event.preventDefault();
  event.stopImmediatePropagation();
};

// From the start: the first press comes before the first layer.
for (const name of EVENTS) globalThis.window?.addEventListener(name, handleMouse, true);
