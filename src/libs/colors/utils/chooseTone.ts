import type { ColorTone } from '../types';
import { getIsAPCALevelCompliant } from './apca/getIsApcaLevelCompliant';

export const getMagnitude = ({ contrastLc }: Pick<ColorTone, 'contrastLc'>) => Math.abs(contrastLc);

/** Goes through the tones and keeps one for as long as no candidate is better. */
export const chooseTone = (
  tones: readonly ColorTone[],
  keepsHeld: (held: ColorTone, candidate: ColorTone) => boolean,
): ColorTone | undefined =>
  tones.reduce<ColorTone | undefined>(
    (held, candidate) =>
      held && getIsAPCALevelCompliant(candidate.levelLc) && keepsHeld(held, candidate)
        ? held
        : candidate,
    undefined,
  );

/** For the mildest contrast, which ends on the last tone before the readable ones. */
export const isMilder = (held: ColorTone, candidate: ColorTone) =>
  getMagnitude(held) <= getMagnitude(candidate);
