const EVENTS = ['pointerdown', 'mousedown', 'mouseup', 'click', 'dblclick'] as const;
const CONTROLS = 'a, button, input, textarea, label, [role], [tabindex]';

const getControl = ({ target }: Event) =>
  target instanceof Element ? (target.closest(CONTROLS) ?? target) : null;

/** A list draws its buttons anew, or moves up the next one; another dialog's "OK" is another one. */
const isSame = (one: Element | null, other: Element | null) =>
  one === other ||
  (one?.getAttribute('class') === other?.getAttribute('class') &&
    one?.innerHTML === other?.innerHTML &&
    one?.closest('[aria-modal]') === other?.closest('[aria-modal]'));

let pressed: Element | null = null;
let pressedBefore: Element | null = null;
let isStray = false;
let keyTarget: EventTarget | null = null;

const drop = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

const handleMouse = (event: MouseEvent) => {
  const { type, detail } = event;
  // Disabled buttons, too, get this one, which doesn't count clicks.
  if (type === 'pointerdown') [pressedBefore, pressed] = [pressed, getControl(event)];
  if (type === 'mousedown') {
    isStray = detail > 1 && !isSame(pressed, pressedBefore);
    if (isStray) pressed = pressedBefore;
  }
  // A key's click counts as none.
  if (isStray && detail > 1) drop(event);
};

const handleKey = (event: KeyboardEvent) => {
  if (!event.repeat) keyTarget = event.target;
  else if (event.target !== keyTarget && /^(Enter| )$/.test(event.key)) drop(event);
};

// What a press opens or closes brings something else under the pointer, or into focus. The rest of
// a double click or of a held Enter isn't meant for that.
for (const name of EVENTS) globalThis.window?.addEventListener(name, handleMouse, true);
globalThis.window?.addEventListener('keydown', handleKey, true);
