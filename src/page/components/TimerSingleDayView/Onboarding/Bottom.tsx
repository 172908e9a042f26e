import type { MouseEvent } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { Button } from '@/ui/deprecated/Button/Button';
import IconArrowRight from '@/ui/deprecated/Kestova/Icons/Icon/IconArrowRight';
import { OnboardingContext } from './OnboardingContext';
import { bar } from './onboarding.css';

const takePress = (event: MouseEvent<HTMLElement>) => {
  event.preventDefault();
  // The kit's buttons drop the focus. Whoever pressed a key needs it for the next slide.
  if (event.detail === 0) event.currentTarget.focus();
};

export const Bottom = () => {
  const { steps, step, toPrev, toNext, finishOnboarding } = useSafeContext(
    OnboardingContext,
    'OnboardingContext',
  );
  const isLast = step === steps - 1;

  const handlePrev = (event: MouseEvent<HTMLElement>) => {
    takePress(event);
    toPrev();
  };
  const handleNext = (event: MouseEvent<HTMLElement>) => {
    takePress(event);
    toNext();
    if (isLast) finishOnboarding();
  };

  return (
    <div className={bar}>
      <Button type="button" appearance="clear" disabled={step === 0} onClick={handlePrev}>
        Prev
      </Button>
      <Button type="button" appearance="clear" iconRight={IconArrowRight} onClick={handleNext}>
        {isLast ? 'Get started' : 'Next'}
      </Button>
    </div>
  );
};
