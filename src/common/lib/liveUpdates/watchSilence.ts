import { tellOfOutage } from '../request/outages';

/** Servers of this protocol send a heartbeat every 25 seconds, if nothing else. */
const MAX_SILENCE = 90_000;
const CHECK_INTERVAL = 5000;

/**
 * Calls `onSilence` when an open connection gives no more signs of life: the network has changed, or
 * the machine has slept, and nothing else may ever tell.
 */
export const watchSilence = (onSilence: () => void) => {
  let lastSign = Date.now();
  const check = () => {
    // By the clock, which goes on while the machine sleeps.
    const silence = Date.now() - lastSign;
    if (silence <= MAX_SILENCE) return;
    // An outage, until the service answers: it isn't waited for a second time. Sleep takes longer.
    if (silence < MAX_SILENCE + 2 * CHECK_INTERVAL) tellOfOutage();
    onSilence();
  };
  const watch = setInterval(check, CHECK_INTERVAL);
  return {
    check,
    noteSign: () => {
      lastSign = Date.now();
    },
    end: () => clearInterval(watch),
  };
};
