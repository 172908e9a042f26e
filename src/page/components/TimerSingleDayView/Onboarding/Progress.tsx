import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { OnboardingContext } from './OnboardingContext';
import { dot, dots } from './onboarding.css';

export const Progress = () => {
  const { steps, step } = useSafeContext(OnboardingContext, 'OnboardingContext');
  return (
    <div className={dots} aria-hidden>
      {Array.from({ length: steps }, (_, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <i key={position} className={dot} data-current={position === step || undefined} />
      ))}
    </div>
  );
};
