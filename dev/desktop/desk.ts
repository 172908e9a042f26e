import { EventEmitter } from 'node:events';
import type { Box, DeskState, DeskToProgram, ProgramToDesk } from './deskMessages';

type DeskEvents = { [T in DeskToProgram['type']]: [Extract<DeskToProgram, { type: T }>] };

/** The desk that a browser page draws: the program changes `state` and hears what a person does. */
class Desk extends EventEmitter<DeskEvents> {
  readonly state: DeskState = { tray: null, openMenu: null, windows: [], dialogs: [] };
  /** Until a page has told its own measures. */
  screen: Box = { x: 0, y: 28, width: 1280, height: 772 };
  icon: Box = { x: 1100, y: 0, width: 30, height: 28 };
  /** Set while a browser shows the desk. */
  sendToPage: ((message: ProgramToDesk) => void) | undefined;
  #isSending = false;

  constructor() {
    super();
    this.on('layout', ({ screen, icon }) => Object.assign(this, { screen, icon }));
  }

  /** Changes made in one go reach the page as one. */
  changed() {
    if (this.#isSending) return;
    this.#isSending = true;
    setImmediate(() => {
      this.#isSending = false;
      this.sendToPage?.({ type: 'state', state: this.state });
    });
  }
}

export const desk = new Desk();
