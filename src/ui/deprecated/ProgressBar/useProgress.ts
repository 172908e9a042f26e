import { useEffect, useState } from 'react';

const STEP = 5;
const TICK_MS = 250;
/** As far as a bar gets without news of the work. */
const CEILING = 90;
const COMPLETE = 100;

const advance = (shown: number) => Math.max(shown, Math.min(shown + STEP, CEILING));

/** The percentage to show: never less than before, and rising by itself with `autotune`. */
export const useProgress = (value: number, autotune: boolean) => {
  const reported = Math.min(value, COMPLETE);
  const [isSimulated] = useState(autotune);
  const [shown, setShown] = useState(reported || (autotune ? STEP : 0));
  if (reported > shown) setShown(reported);

  const isComplete = shown >= COMPLETE;
  useEffect(() => {
    if (!isSimulated || isComplete) return;
    const timer = setInterval(() => setShown(advance), TICK_MS);
    return () => clearInterval(timer);
  }, [isSimulated, isComplete]);

  return shown;
};
