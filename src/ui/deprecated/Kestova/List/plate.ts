import { Settings } from '../Animation';
import { ZEP } from '../Colors';

const { Duration, Easing } = Settings;

/** The coloured ground that grows in behind a row; the row has to be `plated`. */
export const plate = {
  content: '""',
  position: 'absolute',
  inset: 0,
  zIndex: -1,
  borderRadius: 6,
  opacity: 0,
  transform: 'scale(0.9)',
  transition: [
    `transform ${Duration.Normal} ${Easing.InOutCurve}`,
    `background-color ${Duration.Short} ${Easing.InOutCurve}`,
    `opacity ${Duration.Short} ${Easing.InOutCurve}`,
  ].join(),
} as const;

export const plated = { position: 'relative', isolation: 'isolate' } as const;

export const shownPlate = { opacity: 1, transform: 'none' } as const;

/** The pale plate alone doesn't show well enough where the keyboard is. */
export const focusedPlate = {
  ...shownPlate,
  boxShadow: `inset 0 0 0 2px ${ZEP.Lt.Emphasis.Primary}`,
} as const;

/** A check mark pops in where the choice is. */
export const hiddenMark = {
  opacity: 0,
  transform: 'scale(0)',
  transition: `${Duration.Short} ${Easing.InOutBounce}`,
  transitionProperty: 'opacity, transform',
} as const;
