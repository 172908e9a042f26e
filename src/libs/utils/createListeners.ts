/** Who wants to hear of a change, each once. */
export const createListeners = <News = void>() => {
  const listeners = new Set<(news: News) => void>();
  return {
    /** Gives what ends it. */
    subscribe: (listener: (news: News) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: (news: News) => {
      for (const listener of listeners) listener(news);
    },
  };
};
