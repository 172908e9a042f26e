import { useCallback, useRef, useState } from 'react';

/** Counts how often all commands that were handed to `follow` had ended, well or not. */
export const useSettledCommands = () => {
  const [settledCommands, setSettledCommands] = useState(0);
  const underWay = useRef(0);

  const follow = useCallback(async (command: Promise<unknown>) => {
    underWay.current += 1;
    try {
      await command;
    } finally {
      underWay.current -= 1;
      if (underWay.current === 0) setSettledCommands((count) => count + 1);
    }
  }, []);

  return { settledCommands, follow };
};
