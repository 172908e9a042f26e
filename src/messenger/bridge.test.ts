// @vitest-environment happy-dom
import { EventEmitter } from 'node:events';
import { beforeAll, expect, it, vi } from 'vitest';
import type { PageBridge } from './messages';

const ipcRenderer = Object.assign(new EventEmitter(), { send: vi.fn() });
const exposed: Record<string, unknown> = {};

beforeAll(async () => {
  vi.doMock('electron', () => ({
    ipcRenderer,
    contextBridge: {
      exposeInMainWorld: (name: string, value: unknown) => {
        exposed[name] = value;
      },
    },
  }));
  await import('./bridge');
});

it('carries the channels of the table only, and never the sender', () => {
  const api = exposed.api as PageBridge;

  api.send('tray-time', '01:05');
  api.send('TRAY_TIME' as 'tray-time', '01:06');
  expect(ipcRenderer.send.mock.calls).toEqual([['tray-time', '01:05']]);

  const callback = vi.fn();
  api.receive('response:google-token', callback);
  api.receive('GOOGLE_TOKEN_RESPONSE' as 'response:google-token', callback);
  ipcRenderer.emit('response:google-token', { sender: {} }, 'token');
  ipcRenderer.emit('GOOGLE_TOKEN_RESPONSE', { sender: {} }, 'token');
  expect(callback.mock.calls).toEqual([['token']]);
});

it('keeps middle clicks from the page', () => {
  const hear = vi.fn();
  window.addEventListener('auxclick', hear, true);
  document.addEventListener('auxclick', hear);
  const click = new MouseEvent('auxclick', { button: 1, bubbles: true, cancelable: true });
  document.body.dispatchEvent(click);
  expect(hear).not.toHaveBeenCalled();
  expect(click.defaultPrevented).toBe(true);
});
