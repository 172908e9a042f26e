import { ZEP } from '../Colors';

/** Blue behind a white gap, so that it shows on every ground. */
export const focusRing = {
  outline: `2px solid ${ZEP.Lt.Emphasis.Primary}`,
  outlineOffset: 2,
  boxShadow: `0 0 0 2px ${ZEP.Lt.Emphasis.White}`,
};
