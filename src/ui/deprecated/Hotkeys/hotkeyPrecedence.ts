type Listener = {
  /** The listener whose turn is also this one's: itself, or the newest when it was mounted. */
  level: Listener | undefined;
};

/** Those that silence the ones before them, the newest last. */
const ranked: Listener[] = [];

/** Takes the keys from all listeners mounted before, or shares them with the newest. */
export const joinHotkeys = (noOverride: boolean): Listener => {
  const listener: Listener = { level: ranked.at(-1) };
  if (!noOverride) {
    listener.level = listener;
    ranked.push(listener);
  }
  return listener;
};

export const leaveHotkeys = (listener: Listener) => {
  const index = ranked.indexOf(listener);
  if (index >= 0) ranked.splice(index, 1);
};

export const hasPrecedence = (listener: Listener) => listener.level === ranked.at(-1);
