/*
 * Shows message boxes as entries in the desk's state, each with a promise that resolves once the
 * page sends the pressed button's index.
 */
import type { MessageBoxOptions, MessageBoxReturnValue } from 'electron';
import { desk } from '../desk';
import type { BrowserWindow } from './BrowserWindow';

let lastId = 0;

export const dialog = {
  showMessageBox(
    parent: BrowserWindow,
    { title = '', message, detail = '', buttons = ['OK'] }: MessageBoxOptions,
  ) {
    const id = ++lastId;
    parent.blur();
    desk.state.dialogs.push({ id, title, message, detail, buttons });
    desk.changed();
    return new Promise<MessageBoxReturnValue>((resolve) => {
      const hearAnswer = (answer: { id: number; button: number }) => {
        // All open dialogs hear every answer, so each picks out its own by id.
        if (answer.id !== id) return;
        desk.off('dialog-answer', hearAnswer);
        desk.state.dialogs = desk.state.dialogs.filter((open) => open.id !== id);
        desk.changed();
        // The parent gets the focus back before the program learns the answer.
        parent.focus();
        resolve({ response: answer.button, checkboxChecked: false });
      };
      desk.on('dialog-answer', hearAnswer);
    });
  },
};
