import { useState } from 'react';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { initializeFeatureFlags } from '@/libs/web/initializeFeatureFlags';
import { WithProviders } from './WithProviders';

/** Nothing is drawn before the flags can be read. */
export const Main = () => {
  const [isReady, setIsReady] = useState(false);
  useOnMount(() => {
    void initializeFeatureFlags().then(() => setIsReady(true));
  });
  return isReady && <WithProviders />;
};
