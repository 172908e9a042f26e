import type {
  DeskDialog,
  DeskState,
  DeskToProgram,
  DeskWindow,
  ProgramToDesk,
} from '../deskMessages';

/** The close code that the server gives the tab that a newer one replaces. */
const REPLACED = 4001;

const find = <E extends Element>(selector: string, within: ParentNode = document) => {
  const element = within.querySelector<E>(selector);
  if (!element) throw new Error(`The desk has no ${selector}`);
  return element;
};

const make = <T extends keyof HTMLElementTagNameMap>(
  tag: T,
  properties: Partial<HTMLElementTagNameMap[T]> = {},
  ...children: (Node | string)[]
) => {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
};

const socket = new WebSocket(`ws://${location.host}/desk`);
const send = (message: DeskToProgram) => socket.send(JSON.stringify(message));

const icon = find<HTMLButtonElement>('#tray');
const menu = find<HTMLElement>('menu');
const desktop = find<HTMLElement>('main');
const notice = find<HTMLElement>('#notice');
const frames = new Map<number, HTMLElement>();
const dialogs = new Map<number, HTMLDialogElement>();

const tellLayout = () => {
  const { x, y, width, height } = icon.getBoundingClientRect();
  const top = icon.parentElement?.clientHeight ?? 0;
  const screen = { x: 0, y: top, width: innerWidth, height: innerHeight - top };
  send({ type: 'layout', screen, icon: { x, y, width, height } });
};

const drawTray = (tray: DeskState['tray']) => {
  icon.hidden = !tray;
  if (!tray) return;
  find<HTMLImageElement>('img', icon).src = tray.image;
  find('span', icon).textContent = tray.title;
  icon.title = tray.toolTip;
  tellLayout();
};

const drawMenu = (labels: string[] | null) => {
  menu.hidden = !labels;
  menu.replaceChildren(
    ...(labels ?? []).map((label, index) =>
      make('button', { type: 'button', onclick: () => send({ type: 'menu-click', index }) }, label),
    ),
  );
  const { left, bottom } = icon.getBoundingClientRect();
  menu.style.left = `${Math.min(left, innerWidth - menu.offsetWidth - 4)}px`;
  menu.style.top = `${bottom + 2}px`;
};

const makeWindow = ({ id, hasTitleBar }: DeskWindow) => {
  const frame = make('iframe');
  const section = make('section', {}, frame);
  if (hasTitleBar) {
    const close = make('button', { type: 'button', className: 'close', ariaLabel: 'Close' });
    close.onclick = () => send({ type: 'close-window', id });
    section.prepend(make('header', {}, close, make('span')));
  }
  frame.onload = () => {
    frame.title = frame.contentDocument?.title ?? '';
    const titleBar = section.querySelector('header span');
    if (titleBar) titleBar.textContent = frame.title;
  };
  desktop.append(section);
  frames.set(id, section);
  return section;
};

const drawWindow = (shown: DeskWindow) => {
  const section = frames.get(shown.id) ?? makeWindow(shown);
  const frame = find<HTMLIFrameElement>('iframe', section);
  const { x, y, width, height } = shown;
  Object.assign(section.style, {
    left: `${x}px`,
    top: `${y}px`,
    width: `${width}px`,
    height: `${height}px`,
    zIndex: shown.isFocused ? 1 : 0,
  });
  section.className = `${shown.isVisible ? '' : 'hidden'} ${shown.isTransparent ? 'transparent' : ''}`;
  if (shown.address && frame.dataset.address !== shown.address) {
    frame.dataset.address = shown.address;
    frame.src = shown.address;
  }
  if (shown.isFocused && document.activeElement !== frame) frame.focus();
};

const drawDialog = ({ id, title, message, detail, buttons }: DeskDialog) => {
  if (dialogs.has(id)) return;
  const answers = buttons.map((label, button) =>
    make('button', { onclick: () => send({ type: 'dialog-answer', id, button }) }, label),
  );
  const dialog = make('dialog', {}, make('h3', {}, title), make('p', {}, message));
  dialog.append(make('p', {}, detail), ...answers);
  dialog.oncancel = (event) => event.preventDefault();
  document.body.append(dialog);
  dialog.showModal();
  dialogs.set(id, dialog);
};

const removeGone = (shown: Map<number, HTMLElement>, wanted: { id: number }[]) => {
  for (const [id, element] of shown) {
    if (wanted.some((kept) => kept.id === id)) continue;
    element.remove();
    shown.delete(id);
  }
};

let drawnMenu = 'null';

const draw = (state: DeskState) => {
  drawTray(state.tray);
  if (JSON.stringify(state.openMenu) !== drawnMenu) drawMenu(state.openMenu);
  drawnMenu = JSON.stringify(state.openMenu);
  state.windows.forEach(drawWindow);
  removeGone(frames, state.windows);
  state.dialogs.forEach(drawDialog);
  removeGone(dialogs, state.dialogs);
};

const show = (...content: (Node | string)[]) => {
  notice.hidden = false;
  notice.replaceChildren(...content);
};

const openAddress = (address: string) => {
  const tab = window.open(address);
  if (tab) tab.opener = null;
  else show(make('a', { href: address, target: '_blank', rel: 'noreferrer' }, `Open ${address}`));
};

socket.onmessage = ({ data }) => {
  const message: ProgramToDesk = JSON.parse(data);
  if (message.type === 'state') draw(message.state);
  else if (message.type === 'open-address') openAddress(message.address);
  else show(message.text);
};
socket.onclose = ({ code }) => {
  draw({ tray: null, openMenu: null, windows: [], dialogs: [] });
  show(
    code === REPLACED
      ? 'The desk is open in another tab.'
      : 'The program has ended. Start it again, then reload this page.',
  );
};

window.addEventListener('resize', tellLayout);
icon.addEventListener('click', ({ metaKey }) => {
  tellLayout();
  send({ type: 'icon-click', isRightClick: false, metaKey });
});
icon.addEventListener('contextmenu', (event) => {
  event.preventDefault();
  tellLayout();
  send({ type: 'icon-click', isRightClick: true, metaKey: event.metaKey });
});
document.addEventListener('pointerdown', ({ target }) => {
  notice.hidden = true;
  // Whoever copies from the note is still busy with the window.
  const isOnDesk =
    target instanceof Element && !target.closest('#tray, #sign-in-note, menu, section, dialog');
  if (isOnDesk) send({ type: 'click-elsewhere' });
});
