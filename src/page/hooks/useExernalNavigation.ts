import { useCallback } from 'react';
import { logEvent } from '@/libs/web/analytics/analytics';
import { NAVIGATION } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';

/** Gives the function that opens an address in the system's browser. */
export const useExernalNavigation = () => {
  const send = useMainMessenger();
  return useCallback(
    (to: string) => {
      send(NAVIGATION, to);
      logEvent('EXTERNAL_NAV', { url: to });
    },
    [send],
  );
};
