import { createContext, useContext } from 'react';

interface OnboardingContextValue {
  /** How many slides come before the wrapped screen. */
  steps: number;
  /** From 0 on; at `steps` the wrapped screen shows. */
  step: number;
  toPrev: () => void;
  toNext: () => void;
  finishOnboarding: () => void;
}

export const OnboardingContext = createContext<OnboardingContextValue | null>(null);

/** Null where no introduction shows. */
export const useOnboarding = () => useContext(OnboardingContext);
