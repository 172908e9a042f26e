import type { FrameToProgram, ProgramToFrame } from '../deskMessages';

type Listener = (event: object, ...payload: unknown[]) => void;
type Unsent = FrameToProgram extends infer M
  ? M extends unknown
    ? Omit<M, 'from'>
    : never
  : never;

const windowId = location.pathname.split('/')[2];
const socket = new WebSocket(`ws://${location.host}/windows/${windowId}`);
const opened = new Promise((resolve) => socket.addEventListener('open', resolve));
const listeners = new Map<string, Listener[]>();
let isLeaving = false;

const send = async (message: Unsent) => {
  const sent = JSON.stringify({ ...message, from: location.href });
  await opened;
  socket.send(sent);
};

socket.addEventListener('message', ({ data }) => {
  const message: ProgramToFrame = JSON.parse(data);
  if (message.type === 'message') {
    for (const listener of listeners.get(message.channel) ?? []) listener({}, ...message.payload);
    return;
  }
  isLeaving = true;
  if (message.type === 'reload') location.reload();
  else location.href = message.to;
});

const electron = {
  contextBridge: {
    exposeInMainWorld: (name: string, api: unknown) => Object.assign(window, { [name]: api }),
  },
  ipcRenderer: {
    send: (channel: string, ...payload: unknown[]) => send({ type: 'message', channel, payload }),
    on: (channel: string, listener: Listener) =>
      listeners.set(channel, [...(listeners.get(channel) ?? []), listener]),
  },
};

type Bridge = (require: () => typeof electron, module: object, exports: object) => void;

/** Called by the line that the server writes below this script. */
export const runBridge = (bridge: Bridge) => {
  const module = { exports: {} };
  bridge(() => electron, module, module.exports);
};

// The program decides where a page may go, as the desktop runtime lets it.
navigation.addEventListener('navigate', (event) => {
  const staysHere = event.destination.sameDocument || event.navigationType === 'reload';
  if (isLeaving || staysHere || !event.cancelable) return;
  event.preventDefault();
  send({ type: 'navigate', to: event.destination.url });
});

window.open = (address) => {
  send({ type: 'open-window', address: new URL(address ?? '', location.href).href });
  return null;
};

document.addEventListener('click', (event) => {
  const link = event.target instanceof Element && event.target.closest('a[target=_blank]');
  if (!(link instanceof HTMLAnchorElement) || event.defaultPrevented) return;
  event.preventDefault();
  window.open(link.href);
});

window.addEventListener('load', () => send({ type: 'loaded' }));
window.addEventListener('pointerdown', () => send({ type: 'focus' }), true);

/** Such regions add up in the order of the document, whatever is drawn above the others. */
const isInDragRegion = ({ clientX, clientY }: MouseEvent) => {
  let isInside = false;
  for (const element of document.body.querySelectorAll('*')) {
    const style = getComputedStyle(element);
    const region = style.getPropertyValue('app-region');
    const isBox = style.display !== 'inline' && style.visibility === 'visible';
    if (region === 'none' || !isBox) continue;
    const { left, right, top, bottom } = element.getBoundingClientRect();
    const isHit = clientX >= left && clientX < right && clientY >= top && clientY < bottom;
    if (isHit) isInside = region === 'drag';
  }
  return isInside;
};

// The desktop runtime keeps presses there to itself: they move the window or open its menu.
let isPressKept = false;
const keepPress = (event: Event) => {
  if (event instanceof MouseEvent && event.type === 'pointerdown') {
    isPressKept = isInDragRegion(event);
  }
  if (!isPressKept || !event.isTrusted) return;
  event.preventDefault();
  event.stopImmediatePropagation();
};
const PRESS = ['pointerdown', 'mousedown', 'pointerup', 'mouseup', 'click', 'dblclick'];
for (const type of [...PRESS, 'contextmenu']) window.addEventListener(type, keepPress, true);
// Keys click too.
const forgetPress = () => {
  isPressKept = false;
};
window.addEventListener('keydown', forgetPress, true);

// A window that comes back has its focus where it was, if anywhere; a frame forgets that. Who leaves
// by the Tab key comes in again at the other end.
let lastFocused: EventTarget | null = null;
document.addEventListener('focusin', ({ target }) => {
  lastFocused = target;
});
document.addEventListener('focusout', () => {
  setTimeout(() => {
    const isLost = document.hasFocus() && document.activeElement === document.body;
    if (isLost) lastFocused = null;
  });
});
window.addEventListener('keydown', ({ key, defaultPrevented }) => {
  if (key === 'Tab' && !defaultPrevented) lastFocused = null;
});
window.addEventListener('focus', () => {
  const isForgotten = document.activeElement === document.body;
  if (isForgotten && lastFocused instanceof HTMLElement) lastFocused.focus();
});
