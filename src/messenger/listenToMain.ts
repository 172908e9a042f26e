import { MESSAGES, type PageBridge } from './messages';
import type { HeardKey, HeardPayload } from './shellBridge';

type Listener = (...payload: unknown[]) => void;

const channelsOfBridge = new WeakMap<PageBridge, Map<HeardKey, Set<Listener>>>();

const getListeners = (key: HeardKey) => {
  const { api } = globalThis;
  const channels = channelsOfBridge.get(api) ?? new Map<HeardKey, Set<Listener>>();
  channelsOfBridge.set(api, channels);
  const known = channels.get(key);
  if (known) return known;

  const listeners = new Set<Listener>();
  channels.set(key, listeners);
  api.receive(MESSAGES[key], (...payload) => {
    for (const listener of [...listeners]) listener(...payload);
  });
  return listeners;
};

/** A registration with the bridge lasts as long as the page, so each channel gets only one. */
export const listenToMain = <K extends HeardKey>(
  key: K,
  listener: (...payload: HeardPayload<K>) => void,
) => {
  const listeners = getListeners(key);
  listeners.add(listener as Listener);
  return () => {
    listeners.delete(listener as Listener);
  };
};
