/*
 * Gives components a shared query cache that lives as long as the module and is emptied on
 * sign-out.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { emptyOnSignOut } from '../lib/request/sessionCaches';

const queryClient = new QueryClient({
  defaultOptions: {
    queries: { refetchOnWindowFocus: false, refetchOnMount: false, refetchOnReconnect: true },
  },
});
// Keeps one user's data from being shown to the next.
emptyOnSignOut(() => queryClient.clear());

/** Every place that is wrapped in it shares one cache. */
export const QueryProvider = ({ children }: { children?: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
