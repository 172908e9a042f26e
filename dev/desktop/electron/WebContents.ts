/*
 * Carries messages between the program and the page in a window's frame. The program's go out
 * through `sendToFrame`; the page's arrive in `hearFrame`, which turns them into `ipcMain`
 * messages or events of this object. Addresses are translated on the way, so the program sees real
 * ones and the frame gets those of the desk.
 */
import { EventEmitter } from 'node:events';
import type { WindowOpenHandlerResponse } from 'electron';
import { desk } from '../desk';
import type { FrameToProgram, ProgramToFrame } from '../deskMessages';
import { toDeskAddress, toRealAddress } from '../pageAddresses';
import { ipcMain } from './ipcMain';

export class WebContents extends EventEmitter {
  /** The browser that shows the desk asks for permissions itself, and has a cache of its own. */
  readonly session = { setPermissionRequestHandler() {}, async clearCache() {} };
  /** Set while a page is open in the window's frame. */
  sendToFrame: ((message: ProgramToFrame) => void) | undefined;
  #openHandler: ((details: { url: string }) => WindowOpenHandlerResponse) | undefined;

  constructor(readonly id: number) {
    super();
  }

  send(channel: string, ...payload: unknown[]) {
    // Without an open page the message is lost, not kept for later.
    this.sendToFrame?.({ type: 'message', channel, payload });
  }

  reloadIgnoringCache() {
    this.sendToFrame?.({ type: 'reload' });
  }

  setWindowOpenHandler(handler: (details: { url: string }) => WindowOpenHandlerResponse) {
    this.#openHandler = handler;
  }

  openDevTools() {
    desk.sendToPage?.({ type: 'notice', text: "Use this browser's own developer tools (F12)." });
  }

  isDevToolsFocused() {
    return false;
  }

  isDevToolsOpened() {
    return false;
  }

  hearFrame(message: FrameToProgram) {
    const url = toRealAddress(message.from);
    if (message.type === 'message') {
      // Listeners get the sending page's real address as `senderFrame.url`, and the payload spread
      // into arguments.
      ipcMain.emit(message.channel, { sender: this, senderFrame: { url } }, ...message.payload);
    } else if (message.type === 'navigate') {
      const to = toRealAddress(message.to);
      const event = Object.assign(new Event('will-navigate', { cancelable: true }), { url: to });
      this.emit('will-navigate', event, to);
      // The page has only asked; it moves when it is sent `navigate` back, so a listener that
      // prevents the event keeps it where it is.
      if (event.defaultPrevented) return;
      this.sendToFrame?.({ type: 'navigate', to: toDeskAddress(this.id, to) });
    } else if (message.type === 'open-window') {
      const answer = this.#openHandler?.({ url: toRealAddress(message.address) });
      // Only a refusal is supported: a missing handler throws just as `allow` does.
      if (answer?.action !== 'deny') throw new Error('dev/desktop opens no windows for a page');
    } else if (message.type === 'loaded') {
      this.emit('did-finish-load');
    } else {
      // What remains is `focus`, which the window that owns this object listens for.
      this.emit('focus');
    }
  }
}
