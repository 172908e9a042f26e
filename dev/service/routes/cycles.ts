import type { SignedInRoute } from '../session';

/** No company takes over the cycles of an issue tracker. */
export const cyclesRoutes: SignedInRoute[] = [
  { method: 'GET', path: '/svc/integ/cycles/config', answer: () => undefined },
];
