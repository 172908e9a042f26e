/** Who wants to hear of a change, each once. */
export const createListeners = () => {
  const listeners = new Set<() => void>();
  return {
    /** Gives what ends it. */
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: () => {
      for (const listener of listeners) listener();
    },
  };
};
