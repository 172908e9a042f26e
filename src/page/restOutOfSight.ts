import { listenToMain } from '@/messenger/listenToMain';
import { WINDOW_SIGHT } from '@/messenger/messages';

/**
 * The page of a hidden window is drawn as if it were seen. What moves without end stands still under
 * this mark, as each of its frames would cost processor time.
 */
listenToMain(WINDOW_SIGHT, (isInSight) =>
  document.documentElement.toggleAttribute('data-resting', !isInSight),
);
