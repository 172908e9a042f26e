import { listenToMain } from '@/messenger/listenToMain';
import { WINDOW_SIGHT } from '@/messenger/messages';

/** Milliseconds to read a notice in. */
const LONG_ENOUGH = 8000;

/** Ends once the window has been in sight, at a stretch, for as long as it takes to read a notice. */
export const untilSeen = () =>
  new Promise<void>((resolve) => {
    let reading: ReturnType<typeof setTimeout>;
    const follow = (isInSight: boolean) => {
      clearTimeout(reading);
      if (isInSight) reading = setTimeout(end, LONG_ENOUGH);
    };
    const stopListening = listenToMain(WINDOW_SIGHT, follow);
    const end = () => {
      stopListening();
      resolve();
    };
    follow(!document.documentElement.hasAttribute('data-resting'));
  });
