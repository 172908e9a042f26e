import { startTransition, useEffect, useState } from 'react';

const SOON_MS = 200;

/** One for the page: each of a day's many cards asks. */
let isThere = false;
const waiting = new Set<() => void>();

const endWaiting = () => {
  isThere = true;
  startTransition(() => {
    for (const draw of waiting) draw();
  });
};

/** False while the first screen comes up: what nobody can see yet isn't drawn before what they wait for. */
export const useIsAfterFirstPicture = (): boolean => {
  const [isAfter, setIsAfter] = useState(isThere);
  useEffect(() => {
    if (isAfter) return;
    const draw = () => setIsAfter(true);
    if (isThere) return draw();
    if (waiting.size === 0) setTimeout(endWaiting, SOON_MS);
    waiting.add(draw);
    return () => {
      waiting.delete(draw);
    };
  }, [isAfter]);
  return isAfter;
};
