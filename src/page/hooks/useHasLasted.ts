import { useEffect, useState } from 'react';

/** Whether something has been so for as many milliseconds; `atFirst` tells it of the time before. */
export const useHasLasted = (isSo: boolean, duration: number, atFirst = false): boolean => {
  const [hasLasted, setHasLasted] = useState(atFirst);
  useEffect(() => {
    if (!isSo) return;
    const waiting = setTimeout(setHasLasted, duration, true);
    return () => {
      clearTimeout(waiting);
      setHasLasted(false);
    };
  }, [isSo, duration]);
  return isSo && hasLasted;
};
