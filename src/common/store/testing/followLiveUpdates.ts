import { vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Service } from '../../../../dev/service/startService';

type Update = object & { marker?: unknown };

/** Listens to the running stand-in of the service as a page does that has this access token. */
export const followLiveUpdates = async (
  service: Service,
  accessToken: string | null | undefined,
  apply: (update: object) => void,
) => {
  const arrivals = new Map<unknown, () => void>();
  const socket = new WebSocket(`${service.origin.replace('http', 'ws')}/_sockjs/websocket`);
  socket.on('message', (message) => {
    const { data }: { data: Update } = JSON.parse(message.toString());
    if (data.marker) arrivals.get(data.marker)?.();
    else apply(data);
  });
  await new Promise((resolve) => socket.on('open', resolve));
  const listeners = service.listenerCount();
  socket.send(JSON.stringify({ event: 'initConn', data: accessToken }));
  await vi.waitUntil(() => service.listenerCount() > listeners);

  return {
    /** Waits for every update that the service has sent so far. */
    catchUp: () =>
      new Promise<void>((resolve) => {
        const marker = Math.random();
        arrivals.set(marker, resolve);
        service.push({ update: { marker } });
      }),
    close: () => socket.terminate(),
  };
};
