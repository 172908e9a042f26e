import { vi } from 'vitest';
import type { PageBridge } from '@/messenger/messages';

/** A bridge to a shell that keeps one stored sign-in; it answers a moment later, as the shell does. */
export const fakeShell = (initialText: string | null = null) => {
  const shell = {
    text: initialText,
    isLocked: false,
    sent: [] as string[],
    /** What a page hears on a channel. */
    say: (channel: string, ...payload: unknown[]) => {
      for (const callback of callbacks.get(channel) ?? []) callback(...payload);
    },
    read: () => JSON.parse(shell.text ?? 'null'),
  };
  const callbacks = new Map<string, ((...payload: unknown[]) => void)[]>();
  const bridge: PageBridge = {
    send: (channel, ...payload) => {
      shell.sent.push(channel);
      if (channel === 'replace:stored-sign-in') {
        shell.text = String(payload[0]);
        shell.isLocked = false;
      }
      if (channel === 'remove:stored-sign-in') shell.text = null;
      if (channel === 'request:stored-sign-in') {
        setTimeout(() => shell.say('response:stored-sign-in', shell.isLocked ? null : shell.text));
      }
    },
    receive: (channel, callback) => {
      callbacks.set(channel, [...(callbacks.get(channel) ?? []), callback as () => void]);
    },
  };
  vi.stubGlobal('api', bridge);
  return shell;
};
