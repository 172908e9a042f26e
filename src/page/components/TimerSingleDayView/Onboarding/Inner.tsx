import type { ReactNode } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { OnboardingContext } from './OnboardingContext';
import { strip } from './onboarding.css';
import { SLIDE_WIDTH } from './slideWidth';

/** The strip of slides, moved to the one that shows. */
export const Inner = ({ children }: { children: ReactNode }) => {
  const { step } = useSafeContext(OnboardingContext, 'OnboardingContext');
  const transform = step > 0 ? `translateX(-${step * SLIDE_WIDTH}px)` : undefined;
  return (
    <div className={strip} style={{ transform }}>
      {children}
    </div>
  );
};
