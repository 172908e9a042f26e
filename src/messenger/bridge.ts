import { contextBridge, ipcRenderer } from 'electron';
import { MESSAGES, type PageBridge } from './messages';

const channels = new Set<string>(Object.values(MESSAGES));

const bridge: PageBridge = {
  send(channel, ...payload) {
    if (channels.has(channel)) ipcRenderer.send(channel, ...payload);
  },
  receive(channel, callback) {
    if (!channels.has(channel)) return;
    // The event carries the sender, which no page may get hold of.
    ipcRenderer.on(channel, (_event, ...payload) =>
      callback(...(payload as Parameters<typeof callback>)),
    );
  },
};

contextBridge.exposeInMainWorld('api', bridge);

// This runs before the page's own scripts, so no page ever sees an auxiliary click.
const swallow = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};
window.addEventListener('auxclick', swallow, true);
