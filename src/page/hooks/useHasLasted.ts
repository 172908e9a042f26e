import { useEffect, useState } from 'react';

/** Whether something has been so for as many milliseconds. */
export const useHasLasted = (isSo: boolean, duration: number): boolean => {
  const [hasLasted, setHasLasted] = useState(false);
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
