import { EventEmitter } from 'node:events';
import { readFileSync } from 'node:fs';
import { packageFile, userDataFolder } from '../launchOptions';
import { openWindows } from './openWindows';

class App extends EventEmitter {
  readonly isPackaged = false;
  /** Taken before the program is loaded, because it asks without waiting. */
  hasInstanceLock = false;
  isQuitting = false;

  requestSingleInstanceLock() {
    return this.hasInstanceLock;
  }

  getVersion(): string {
    return JSON.parse(readFileSync(packageFile, 'utf8')).version;
  }

  getPath(name: 'userData') {
    if (name !== 'userData') throw new Error(`dev/desktop has no folder "${name}"`);
    return userDataFolder;
  }

  /** Links of the program's own scheme stay with the system. */
  setAsDefaultProtocolClient() {
    return false;
  }

  /** The desk has no taskbar. */
  setUserTasks() {
    return false;
  }

  hide() {
    for (const window of openWindows.values()) window.hide();
  }

  /** Windows come back one by one, as the program shows them. */
  show() {}

  /** The desk goes with the program: whoever has started it starts it again. */
  relaunch() {}

  quit() {
    const beforeQuit = new Event('before-quit', { cancelable: true });
    this.emit('before-quit', beforeQuit);
    if (beforeQuit.defaultPrevented) return;
    this.isQuitting = true;
    for (const window of openWindows.values()) window.close();
    const willQuit = new Event('will-quit', { cancelable: true });
    if (openWindows.size === 0) this.emit('will-quit', willQuit);
    if (openWindows.size > 0 || willQuit.defaultPrevented) {
      this.isQuitting = false;
      return;
    }
    process.exit(0);
  }
}

export const app = new App();
