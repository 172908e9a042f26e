import { clearJWT } from '@/common/actions/jwt/actionCreators';
import type { PublishedStore } from '@/common/lib/pageStore/publishedStore';
import { resetAnalytics } from '@/libs/web/analytics/analytics';

/** Milliseconds in which the screens that read the store leave the window. */
const DELAY = 1000;

/** Empties the store after a sign-out: a while later, or at once when the next sign-in begins. */
export const createStoreReset = (dispatch: PublishedStore['dispatch']) => {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const finish = () => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    dispatch(clearJWT());
    resetAnalytics();
  };

  return {
    finish,
    start: () => {
      clearTimeout(timer);
      timer = setTimeout(finish, DELAY);
    },
  };
};
