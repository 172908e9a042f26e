const EVENTS = ['pointerdown', 'mousedown', 'mouseup', 'click', 'dblclick'] as const;
const CONTROLS = 'a, button, input, textarea, label, [role], [tabindex]';

const getControl = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest(CONTROLS) ?? target) : null;

/** The dialog as it is now: what a press removes no longer stands in it. */
const toPress = ({ target, clientX, clientY }: MouseEvent) => {
  const control = getControl(target);
  return { control, dialog: control?.closest('[aria-modal]'), clientX, clientY };
};

type Press = ReturnType<typeof toPress>;

/** Else the pointer has moved across an edge, to what is meant now. */
const isGone = ({ control, clientX, clientY }: Press) =>
  getControl(document.elementFromPoint(clientX, clientY)) !== control;

/** A list draws its buttons anew, or moves up the next one; another dialog's "OK" is another one. */
const isSame = ({ control, dialog }: Press, other?: Press) =>
  control?.getAttribute('class') === other?.control?.getAttribute('class') &&
  control?.innerHTML === other?.control?.innerHTML &&
  dialog === other?.dialog;

let pressed: Press | undefined;
let pressedBefore: Press | undefined;
let isStray = false;
let keyTarget: EventTarget | null = null;

const drop = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

const handleMouse = (event: MouseEvent) => {
  const { type, detail } = event;
  // Disabled buttons, too, get this one, which doesn't count clicks.
  if (type === 'pointerdown') [pressedBefore, pressed] = [pressed, toPress(event)];
  if (type === 'mousedown') {
    isStray =
      detail > 1 &&
      pressedBefore !== undefined &&
      isGone(pressedBefore) &&
      !isSame(pressedBefore, pressed);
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
