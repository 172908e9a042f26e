import { createTimerAppStore } from '@/page/store';
import { createAuthStore } from '../authStore';
import { createAuthOperations } from '../createAuthOperations';

/** The sign-in of a freshly opened page, without its screens. */
export const startPage = () => {
  const auth = createAuthStore();
  const store = createTimerAppStore();
  return { auth, store, ...createAuthOperations(auth, store) };
};
