import { type ComponentType, useState } from 'react';
import { CarouselStep, type StepProps } from './CarouselStep';
import { StyledDot, StyledDotsContainer, StyledStepContainer } from './styles';

type CarouselProps = {
  steps?: readonly ComponentType<StepProps>[];
  /** An index; past the last step none is shown. */
  currentStep?: number;
  /** How many of the steps have a dot; else all. */
  dots?: number;
  /** The dots only tell where the user is. */
  disableManualNavigation?: boolean;
  /** "slide", or how the owner's own transition classes begin. */
  animation?: string;
  onStepChange?: (step: number) => void;
};

/** Shows one step at a time; which one is up to its owner. */
const Carousel = ({
  steps = [],
  currentStep = Number.POSITIVE_INFINITY,
  dots = steps.length,
  disableManualNavigation = false,
  animation,
  onStepChange,
}: CarouselProps) => {
  const [last, setLast] = useState({ step: currentStep, direction: 'left' });
  if (last.step !== currentStep) {
    setLast({ step: currentStep, direction: currentStep > last.step ? 'left' : 'right' });
  }
  const prefix = animation === 'slide' ? `step-${last.direction}` : animation || 'fade';
  const hasDots = dots > 1 && steps.length > 1 && currentStep < dots;

  return (
    <div>
      {hasDots && (
        <StyledDotsContainer>
          {steps.slice(0, dots).map((_, index) => (
            <StyledDot
              // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place
              key={index}
              type="button"
              aria-label={`Step ${index + 1}`}
              aria-current={index === currentStep ? 'step' : undefined}
              disabled={disableManualNavigation}
              onClick={() => onStepChange?.(index)}
            />
          ))}
        </StyledDotsContainer>
      )}
      <StyledStepContainer className={`step-${currentStep}`}>
        {steps.map((step, index) => (
          <CarouselStep
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            key={index}
            step={step}
            isCurrent={index === currentStep}
            transition={prefix}
            next={() => onStepChange?.(index + 1)}
          />
        ))}
      </StyledStepContainer>
    </div>
  );
};

export default Carousel;
