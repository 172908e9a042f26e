import type { PageBridge } from '@/messenger/messages';

const SIGN_IN = 'stored-sign-in';
type Listener = (payload: string | boolean | null) => void;
const listeners = new Map<string, Listener>();

/** Answers the window page as the shell would, and keeps its sign-in; it draws no tray. */
const api: PageBridge = {
  send(channel, ...[payload]) {
    if (channel === 'replace:stored-sign-in') localStorage.setItem(SIGN_IN, String(payload));
    if (channel === 'window-reload') location.reload();
    if (channel !== 'request:stored-sign-in') return;
    const answer = listeners.get('response:stored-sign-in');
    queueMicrotask(() => answer?.(localStorage.getItem(SIGN_IN)));
  },
  receive: (channel, callback) => listeners.set(channel, callback as Listener),
};
Object.assign(window, { api });
// The shell hides a window that loses the keyboard, and says so.
addEventListener('blur', () => listeners.get('window-sight')?.(false));
