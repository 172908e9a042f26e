/** Servers of this protocol give a sign of life every 25 seconds. */
const MAX_SILENCE = 90_000;
const CHECK_INTERVAL = 5000;

/**
 * Calls `onSilence` when an open connection gives no more signs of life: the network has changed, or
 * the machine has slept, and nothing else may ever tell. Returns what ends the watch.
 */
export const watchSilence = (client: WebSocket, onSilence: () => void): (() => void) => {
  let lastSign = Date.now();
  const onheartbeat = () => {
    lastSign = Date.now();
  };
  Object.assign(client, { onheartbeat });
  const watch = setInterval(() => {
    // By the clock, which goes on while the machine sleeps.
    if (Date.now() - lastSign > MAX_SILENCE) onSilence();
  }, CHECK_INTERVAL);
  return () => {
    Object.assign(client, { onheartbeat: null });
    clearInterval(watch);
  };
};
