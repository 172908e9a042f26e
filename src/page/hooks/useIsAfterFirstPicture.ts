import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 200;

/** False while the screen comes up: what nobody can see yet isn't drawn before what they wait for. */
export const useIsAfterFirstPicture = (): boolean => {
  const [isAfter, setIsAfter] = useState(false);
  useEffect(() => {
    const waiting = setTimeout(() => startTransition(() => setIsAfter(true)), SOON_MS);
    return () => clearTimeout(waiting);
  }, []);
  return isAfter;
};
