/** Servers of this protocol give a sign of life every 25 seconds. */
const MAX_SILENCE = 90_000;
const CHECK_INTERVAL = 5000;

/**
 * Calls `onSilence` when a connection gives no more signs of life: the network has changed, or the
 * machine has slept, and nothing else may ever tell. Returns what ends the watch.
 */
export const watchSilence = (client: WebSocket, onSilence: () => void): (() => void) => {
  let lastSign = 0;
  let watch: ReturnType<typeof setInterval> | undefined;
  const check = () => {
    // By the clock, which goes on while the machine sleeps.
    if (Date.now() - lastSign > MAX_SILENCE) onSilence();
  };
  const onheartbeat = () => {
    lastSign = Date.now();
    watch ??= setInterval(check, CHECK_INTERVAL);
  };
  Object.assign(client, { onheartbeat });
  return () => {
    Object.assign(client, { onheartbeat: null });
    clearInterval(watch);
  };
};
